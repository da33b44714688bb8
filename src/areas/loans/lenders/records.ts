import { Bool, Decimal, exact, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'
import { ContratoConsignacaoRequestRec } from '../records.ts'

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
export const PostConsignacaoAutorizacaoJsonRec = record({
  Consignatario: record({ Cnpj: LongInteger, Sigla: Text, Nome: Text }),
  Contratos: list(ContratoConsignacaoRequestRec),
})
