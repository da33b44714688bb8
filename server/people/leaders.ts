import { permit } from '../frame/permissions.ts'

/** Opens screens and blocks only to whoever heads a unit under the link in use. */
export const forLeaders = (...screens: string[]) =>
  permit(screens, ({ link }) => Boolean(link?.heads.length), 'Este serviço é para quem chefia uma equipe.')
// By this one the app tells leaders from others.
forLeaders('HeaderLider')
