import {
  CarregarFoto,
  CarregarFotoExServidor,
  GravarFotoPerfil,
} from '../../src/app/people/photo-contract.ts'
import { GetFotoPerfilRestRec, type PostFotoPerfilRestRec } from '../../src/records/people/photo.ts'
import { formatOf } from '../filing/documents.ts'
import { answer, answerAction, refuse } from '../runtime/answer.ts'
import { now } from '../runtime/clock.ts'
import { collection, together } from '../runtime/store.ts'
import type { Person } from './people.ts'

/** By CPF: the photo that a person has sent. */
const photos = collection<PostFotoPerfilRestRec & { DtAtualizacao: number }>('foto-perfil')

/** Whoever has sent none has the default one, which the app draws itself. */
function photoOf({ cpf }: Person) {
  const photo = photos.of(cpf)[0]
  return GetFotoPerfilRestRec({ ...photo, Cpf: Number(cpf), Padrao: !photo })
}

for (const operation of [CarregarFoto, CarregarFotoExServidor])
  answer(operation, (_, { person }) => ({ FotoPerfil: photoOf(person) }))

const MOST_KILOBYTES = 500

answerAction(GravarFotoPerfil, ({ Request: { BytesImagem, MimeType } }, { person }) => {
  const bytes = Buffer.from(BytesImagem, 'base64')
  if (!/^image\/(jpeg|png)$/.test(MimeType) || MimeType !== `image/${formatOf(bytes)}`)
    refuse('Envie uma foto em JPG ou PNG.')
  if (bytes.length > MOST_KILOBYTES * 1024) refuse(`A foto deve ter até ${MOST_KILOBYTES} KB.`)
  together(() => {
    for (const { id } of photos.of(person.cpf)) photos.delete(id)
    photos.add(person.cpf, { BytesImagem, MimeType, DtAtualizacao: now().getTime() })
  })
  return {}
})
