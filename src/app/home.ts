import { client } from './client.ts'

/** Each kind of user has a home of its own. */
export const homePath = () =>
  client.IsExServidor
    ? '/mirtal/HomeExServidor'
    : client.UsuarioExterno
      ? '/mirtal/HomeUsuarioExterno'
      : '/mirtal/Home'
