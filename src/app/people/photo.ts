import { computed, shallowRef } from 'vue'
import { online } from '../../device/network.ts'
import { guardarVariavel, lerVariavel } from '../../records/local/app.ts'
import type { PostFotoPerfilRestRec } from '../../records/people/photo.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { today } from '../text/formats.ts'
import { CarregarFoto, CarregarFotoExServidor } from './photo-contract.ts'

const KEPT = 'FotoPerfil'
const known = shallowRef({ cpf: '', src: '' })

/** The photo of whoever is signed in, as an image's address; empty while they have none. */
export const fotoPerfil = computed(() => (known.value.cpf === client.UserCPF ? known.value.src : ''))

const srcOf = ({ BytesImagem, MimeType }: PostFotoPerfilRestRec) =>
  BytesImagem && `data:${MimeType};base64,${BytesImagem}`

/** Shows a photo wherever one's own photo stands, and keeps it for the times without a network. */
export async function mostrarFoto(foto: PostFotoPerfilRestRec) {
  const src = srcOf(foto)
  known.value = { cpf: client.UserCPF, src }
  await guardarVariavel(KEPT, `${today()} ${src}`)
}

export const carregarFoto = () => (client.IsExServidor ? CarregarFotoExServidor : CarregarFoto)

/** Has the photo known: from this device at once, and once a day from the server, where another device may have changed it. */
export async function lerFoto() {
  const cpf = client.UserCPF
  const [day, src = ''] = (await lerVariavel(KEPT)).split(' ')
  if (cpf !== client.UserCPF) return
  if (known.value.cpf !== cpf) known.value = { cpf, src }
  if (day === today() || !online.value) return
  const reply = await callServer(carregarFoto()).catch(() => undefined)
  if (reply && cpf === client.UserCPF) await mostrarFoto(reply.FotoPerfil)
}
