import { GetFotoPerfilRestRec, PostFotoPerfilRestRec } from '../../records/people/photo.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

const load = { FotoPerfil: GetFotoPerfilRestRec }
export const FotoPerfilCadastro = screen('MeuPerfil.FotoPerfilCadastro', {})
export const CarregarFoto = FotoPerfilCadastro.dataAction('DataAction', load)
/** The photo of former servants. */
export const FotoPerfilCadastroExServidor = screen('MeuPerfilExServidor.FotoPerfilCadastroExServidor', {})
export const CarregarFotoExServidor = FotoPerfilCadastroExServidor.dataAction('DataAction', load)

export const GravarFotoPerfil = action(
  'GravarFotoPerfil',
  { TokenJWT: Text, Request: PostFotoPerfilRestRec },
  reply,
)
