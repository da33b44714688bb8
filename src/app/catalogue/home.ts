import { client } from '../client.ts'
import type { Kind } from './catalogue.ts'

/** Each kind of user has a home of its own. */
export const homePath = () =>
  client.IsExServidor
    ? '/mirtal/HomeExServidor'
    : client.UsuarioExterno
      ? '/mirtal/HomeUsuarioExterno'
      : '/mirtal/Home'

/** What somebody is under the link in use, whatever else they are. */
export const linkKind = () =>
  client.IsPensionista
    ? 'pensionista'
    : client.IsServidorAposentado
      ? 'aposentado'
      : client.IsEstagiario
        ? 'estagiario'
        : 'servidor'
export const userKind = (): Kind =>
  client.IsExServidor ? 'exServidor' : client.UsuarioExterno ? 'externo' : linkKind()
