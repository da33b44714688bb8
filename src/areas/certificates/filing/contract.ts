import { DateTimeNow } from '../../../app/module.ts'
import { TelefoneRec } from '../../../records/people/contact.ts'
import { EnderecoRec } from '../../../records/requests/places.ts'
import { type Outputs, own, reply, type Screen, screen } from '../../../runtime/contract.ts'
import { Binary, LongInteger, list, Text } from '../../../runtime/record.ts'
import { GetArquivo } from '../actions.ts'
import {
  AtestadoOcrRec,
  CidRec,
  ComprovanteIncapacidadeLocomocaoRec,
  ConselhoRec,
  EspecieAtestadoRec,
  GetAtestadoV4RestResponseRec,
  PostAtestadosRestRequestRec,
  PostAtestadosRestResponseRec,
  PutAtestadoRestRequestRec,
  UrlRec,
} from '../records.ts'

/** Between screens a certificate's id travels enciphered; the text "0" is a new one. */
const id = { IdAtestado: Text }

export const AtestadoIncluirPasso1 = screen('Atestados.AtestadoIncluirPasso1', { idAtestado: Text })
export const AtestadoIncluirPasso2 = screen('Atestados.AtestadoIncluirPasso2', {})
export const AtestadoIncluirPasso3 = screen('Atestados.AtestadoIncluirPasso3', {})
export const AtestadoIncluirPasso4 = screen('Atestados.AtestadoIncluirPasso4', {})

export const steps = [
  [AtestadoIncluirPasso1, 'Foto do atestado'],
  [AtestadoIncluirPasso2, 'Dados do atestado'],
  [AtestadoIncluirPasso3, 'Onde encontrar você'],
  [AtestadoIncluirPasso4, 'Conferir e enviar'],
] as const satisfies (readonly [Screen, string])[]

/** Each step deciphers the id at its own address; the first one has it among its inputs. */
const decrypted = ['CarregarIdAtestadoDecrypt', { Id: LongInteger }] as const
export const CarregarIdNoPasso1 = AtestadoIncluirPasso1.dataAction(...decrypted)
export const CarregarIdAtestadoDecrypt = [
  AtestadoIncluirPasso2,
  AtestadoIncluirPasso3,
  AtestadoIncluirPasso4,
].map(step => step.dataAction(...decrypted, { values: id }))

/** Takes the certificate's file, and reads what it says. */
export const PostArquivoAtestado = AtestadoIncluirPasso1.serverAction(
  'PostArquivoAtestado',
  { Arquivo: Binary, NomeArquivo: Text, ContentType: Text, IdAtestado: LongInteger, TokenJWT: Text },
  { ...reply, Url: UrlRec, Ocr: AtestadoOcrRec },
)
export const VerArquivo = AtestadoIncluirPasso1.uses(GetArquivo)

export const CarregarPasso2 = AtestadoIncluirPasso2.dataAction('Carregar', {
  ...reply,
  Conselhos: list(ConselhoRec),
  Especies: list(EspecieAtestadoRec),
})
export const Agora = AtestadoIncluirPasso2.uses(DateTimeNow)
export const CarregarAtestadoAlterar = AtestadoIncluirPasso2.dataAction(
  'CarregarAtestadoAlterar',
  { ...reply, responseAtestado: GetAtestadoV4RestResponseRec },
  { values: id },
)
export const CarregarCID = AtestadoIncluirPasso2.dataAction(
  'CarregarCID',
  { ...reply, CID: CidRec },
  { values: { Cid: Text } },
)

/** Where the person lives and can be called, as the administration knows it. */
const carregarPasso3 = AtestadoIncluirPasso3.dataAction('Carregar', {
  ...reply,
  // Both are found in the person's registration, too.
  Endereco: own(EnderecoRec),
  Telefones: own(list(TelefoneRec)),
})
export const CarregarPasso3 = Object.assign(carregarPasso3, {
  async complete({ Endereco, Telefones }: Outputs<typeof carregarPasso3>) {
    if (!Endereco.Cep && !Telefones.length)
      return (await import('./from-registration.ts')).contatoDoCadastro()
  },
})
/** The proof that the server has of an incapacity to move about. */
export const CarregarComprovante = AtestadoIncluirPasso3.dataAction(
  'CarregarAtestadoAlterar',
  { ...reply, IncapacidLocomocaoArquivoOut: Binary, IncapacidLocomocaoExtensaoOut: Text },
  { values: id },
)

export const GetDescricaoCid = AtestadoIncluirPasso4.serverAction(
  'GetDescricaoCid',
  { cid: Text, TokenJWT: Text },
  { ...reply, response: CidRec },
)
const sent = { ...reply, response: PostAtestadosRestResponseRec }
const proof = {
  GrMatricula: Text,
  ComprovanteIncapacidadeLocomocao: ComprovanteIncapacidadeLocomocaoRec,
  TokenJWT: Text,
}
export const EnviarAtestado = AtestadoIncluirPasso4.serverAction(
  'EnviarAtestado',
  { Request: PostAtestadosRestRequestRec, ...proof },
  sent,
)
/** Corrects a certificate that came back, or one whose analysis hasn't begun. */
export const AlterarAtestado = AtestadoIncluirPasso4.serverAction(
  'AlterarAtestado',
  { Id: LongInteger, Request: PutAtestadoRestRequestRec, ...proof },
  sent,
)
