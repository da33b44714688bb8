import { type Caller, refuse } from '../../runtime/answer.ts'

/** The link of whoever is an intern now. */
export const linkOf = ({ link }: Pick<Caller, 'link'>) =>
  link ?? refuse('Você não tem um estágio em andamento.')
