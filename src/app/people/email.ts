import { isEmail } from '../text/validation.ts'

/** What is wrong with a typed address, or nothing. */
export const problemaDoEmail = (email: string) =>
  isEmail(email) ? '' : 'Informe o e-mail completo, como nome@exemplo.com.'
