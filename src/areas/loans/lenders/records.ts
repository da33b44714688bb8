import { Bool, Decimal, exact, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'
import {
  ConsignacaoItemRec,
  ConsignatarioRec,
  ContratoConsignacaoListaItemRec,
  ContratoConsignacaoRequestRec,
} from '../records.ts'

export const TipoConsigncacaoItemRec = record({
  Codigo: Text,
  Descricao: Text,
  /** Formatted text that shows once the type is chosen. */
  MensagemAtencao: Text,
  Portabilidade: Bool,
})
/** The type by which a lender takes over contracts that run with others. */
export const PORTABILIDADE = '3'

export const GetConsignatarioListarResponseRec = record({ Cnpj: LongInteger, Nome: Text, Sigla: Text })

export const ContratoPortabilidadeDisponiveisRec = exact({
  Cnpj: LongInteger,
  NomeConsignatario: Text,
  Numero: Text,
  ValorParcela: Decimal,
  ParcelasRestantes: LongInteger,
  IsSelecionado: Bool,
})
export type ContratoPortabilidadeDisponiveisRec = Value<typeof ContratoPortabilidadeDisponiveisRec>

/** Whom the person authorises, and the contracts that are to move there. */
export const PostConsignacaoAutorizacaoRequestRec = record({
  Consignatario: ConsignatarioRec,
  Contratos: list(ContratoConsignacaoListaItemRec),
})
/** A lender as it is posted. */
export const ConsignatarioPostRec = record({ Cnpj: LongInteger, Sigla: Text, Nome: Text })
export const PostConsignacaoAutorizacaoJsonRec = record({
  Consignatario: ConsignatarioPostRec,
  Contratos: list(ContratoConsignacaoRequestRec),
})
/** What has come of it. */
export const ConsignatarioAutorizacaoRec = record(
  { Erro: Bool, ErroMsg: Text, EmailParcial: Text, Consignacoes: list(ConsignacaoItemRec) },
  { EmailParcial: 'EmailParcial' },
)
