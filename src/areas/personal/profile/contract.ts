import { screen } from '../../../runtime/contract.ts'

/** Who is signed in, with their photo. */
export const MeuPerfil = screen('MeuPerfil.MeuPerfil', {})
/** The profile of former servants. */
export const MeuPerfilExServidor = screen('MeuPerfilExServidor.MeuPerfilExServidor', {})
