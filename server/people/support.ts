import { permit } from '../frame/permissions.ts'

/** Screens for the support staff alone; `supportOnly` sends others home. */
export const forSupport = (...screens: string[]) =>
  permit(screens, ({ person }) => Boolean(person.support), 'Esta tela é só para a equipe de suporte.')
