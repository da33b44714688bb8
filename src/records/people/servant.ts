import { Bool, Decimal, LongInteger, Passed, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoDescricaoSimplesRec } from '../requests/lookups.ts'
import { EnderecoRec, EstadoRec, EstadoSimplesRec } from '../requests/places.ts'
import { CodigoMensagemSimplesRec } from './errors.ts'

// A servant's registration data, section by section. Dates are texts, as people type them.

export { CodigoDescricaoSimplesRec as NacionalidadeRec, EnderecoRec as EnderecoServidorRec }

export const NaturalidadeRec = record({ Estado: Text, Municipio: Text, Formatado: Text })
export type NaturalidadeRec = Value<typeof NaturalidadeRec>

export const DadosBasicoServidorRec = record({
  NomeMae: Text,
  NomePai: Text,
  Nacionalidade: CodigoDescricaoSimplesRec,
  Naturalidade: NaturalidadeRec,
  Sexo: Text,
  DataNascimento: Text,
  AnoChegadaBrasil: Text,
  PaisOrigem: CodigoDescricaoSimplesRec,
  nascidoExterior: Bool,
  UfNascimento: EstadoSimplesRec,
  DeficienciaFisica: CodigoDescricaoSimplesRec,
})
export type DadosBasicoServidorRec = Value<typeof DadosBasicoServidorRec>

export const TituloEleitorRec = record({
  Numero: Text,
  Uf: EstadoRec,
  Zona: Text,
  Secao: Text,
  DataEmissao: Text,
})
export type TituloEleitorRec = Value<typeof TituloEleitorRec>

export const documentoIdentificacaoRec = record({
  numero: Text,
  orgao: Text,
  uf: EstadoRec,
  dataExpedicao: Text,
})
export type documentoIdentificacaoRec = Value<typeof documentoIdentificacaoRec>

export const DocumentacaoServidorRec = record({
  TituloEleitor: TituloEleitorRec,
  documentoIdentificacao: documentoIdentificacaoRec,
  PisPasep: Text,
})
export type DocumentacaoServidorRec = Value<typeof DocumentacaoServidorRec>

export const EmailRec = record({ Pessoal: Text, Institucional: Text, InstitucionalOpcional: Bool })
export type EmailRec = Value<typeof EmailRec>

export const TelefoneRec = record({ Ddd: Text, Numero: Text, Ddi: Text, Formatado: Text })
export type TelefoneRec = Value<typeof TelefoneRec>

export const ServidorContatoRec = record({ TelefoneCelular: TelefoneRec, TelefoneFixo: TelefoneRec })
export type ServidorContatoRec = Value<typeof ServidorContatoRec>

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

// Records of the people service and the payroll system that the app only passes on.
export {
  Passed as DadosBasicoRec,
  Passed as GetBelmarChefesServidorResponseRec,
  Passed as GetBelmarDadosServidorResponseRec,
  Passed as GetBelmarTitulacaoFormacoesServidorRec,
  Passed as PutServidorRequestOldRec,
  Passed as ServidorBasicoRec,
} from '../../runtime/record.ts'
