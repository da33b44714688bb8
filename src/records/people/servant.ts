import { Bool, Decimal, LongInteger, list, Passed, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoNomeRec } from '../requests/lookups.ts'
import { EnderecoRec } from '../requests/places.ts'
import { DadosBasicoServidorRec } from './basics.ts'
import { EmailRec, ServidorContatoRec } from './contact.ts'
import { CodigoMensagemSimplesRec } from './errors.ts'
import { DocumentacaoServidorRec, ServidorDocumentacaoRec } from './papers.ts'

// A servant's registration; each section has a file of its own.

export { EnderecoRec as EnderecoServidorRec, EnderecoRec as ServidorEnderecoRec }

/** Whether the payroll system keeps the registration: the identity document then has other fields. */
export const DadosControleRec = record({ vinculadoBelmarcad: Bool })
export type DadosControleRec = Value<typeof DadosControleRec>

export const GetServidorRestResponseRec = record({
  DadosBasicos: DadosBasicoServidorRec,
  Documentacao: DocumentacaoServidorRec,
  Endereco: EnderecoRec,
  Email: EmailRec,
  DadosContato: ServidorContatoRec,
  DadosControle: DadosControleRec,
})
export type GetServidorRestResponseRec = Value<typeof GetServidorRestResponseRec>

export const PostAtualizarDadosPessoaisServidorRec = record({ dadosBasicos: DadosBasicoServidorRec })
export type PostAtualizarDadosPessoaisServidorRec = Value<typeof PostAtualizarDadosPessoaisServidorRec>

/** The older way, which writes all sections at once. */
export const PutServidorRequestOldRec = record({
  ...PostAtualizarDadosPessoaisServidorRec.fields,
  documentacao: ServidorDocumentacaoRec,
  endereco: EnderecoRec,
  email: EmailRec,
  contato: ServidorContatoRec,
})
export type PutServidorRequestOldRec = Value<typeof PutServidorRequestOldRec>

export const ServidorRec = record({
  Cpf: Text,
  Matricula: LongInteger,
  Nome: Text,
  Orgao: Text,
  /** `ListaUorgItemRec`. */
  Uorg: Passed,
})
export type ServidorRec = Value<typeof ServidorRec>

export const SimularPagamentoServidorRestRec = record({ ...CodigoMensagemSimplesRec.fields, Valor: Decimal })
export type SimularPagamentoServidorRestRec = Value<typeof SimularPagamentoServidorRestRec>

// A servant in the payroll system.

export const GetBelmarDadosServidorResponseRec = record({
  Cpf: Text,
  Matricula: LongInteger,
  Nome: Text,
  Cargo: CodigoNomeRec,
  Orgao: CodigoNomeRec,
  Uorg: CodigoNomeRec,
  /** ISO dates. */
  DataIngresso: Text,
  DataNascimento: Text,
})
export type GetBelmarDadosServidorResponseRec = Value<typeof GetBelmarDadosServidorResponseRec>

export const GetBelmarChefesServidorResponseRec = record({ Chefes: list(ServidorRec) })
export type GetBelmarChefesServidorResponseRec = Value<typeof GetBelmarChefesServidorResponseRec>

export const GetBelmarTitulacaoFormacoesServidorRec = record({
  Titulacao: CodigoNomeRec,
  Formacoes: list(CodigoNomeRec),
})
export type GetBelmarTitulacaoFormacoesServidorRec = Value<typeof GetBelmarTitulacaoFormacoesServidorRec>
