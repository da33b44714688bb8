import { oneOf } from '../../records/words.ts'
import { Bool, Decimal, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** Names one contract: by its lender's CNPJ and its own number. */
export const ContratoConsignacaoRequestRec = record({ Cnpj: LongInteger, Numero: Text })
export type ContratoConsignacaoRequestRec = Value<typeof ContratoConsignacaoRequestRec>
export { ContratoConsignacaoRequestRec as ConsignacaoItemRec }

/** Who lends, or takes another amount from the pay. */
export const ConsignatarioRec = record({ Cnpj: LongInteger, Sigla: Text, Nome: Text, Codigo: LongInteger })
export type ConsignatarioRec = Value<typeof ConsignatarioRec>

export const ParcelaItemRec = record({
  /** "2025/03" */
  Mes: Text,
  Valor: Text,
  Numero: Text,
  Situacao: oneOf('Descontada', 'Excluída'),
  MotivoExclusao: Text,
})
export type ParcelaItemRec = Value<typeof ParcelaItemRec>

/** A contract as the statements hold it: a loan, or another deduction, which has no last instalment. */
export const ContratoItemRec = record({
  Cnpj: LongInteger,
  NomeConsignatario: Text,
  Numero: Text,
  Rubrica: Text,
  ValorRubrica: Text,
  /** What it has come to by now, such as "31 de 72 parcelas pagas". */
  Andamento: Text,
  IsAtivo: Bool,
  Parcelas: list(ParcelaItemRec),
})
export type ContratoItemRec = Value<typeof ContratoItemRec>
export const ConsignacaoExtratoRestRec = record({ Contratos: list(ContratoItemRec) })

/** One authorisation to take amounts from the pay. */
export const ConsignatariosAutorizadosListaItemRec = record({
  Id: LongInteger,
  Consignatario: ConsignatarioRec,
  /** What a lender may do by it. */
  Tipo: Text,
  /** ISO dates. */
  DataAutorizacao: Text,
  DataCancelamento: Text,
})
export type ConsignatariosAutorizadosListaItemRec = Value<typeof ConsignatariosAutorizadosListaItemRec>

export const PostConsignacaoCancelamentoRequestRec = record({ Id: LongInteger })
export const PostConsignacaoRestabelecimentoRequestRec = record({ Id: LongInteger })

/** A loan that waits for its servant to agree. */
const contrato = {
  Cnpj: LongInteger,
  NomeConsignatario: Text,
  Numero: Text,
  ValorParcela: Decimal,
  QuantidadeParcelas: Integer,
  ValorTotal: Decimal,
  /** The date of the first discount, as people read it. */
  DataInicio: Text,
  /** The first discount comes later than usual. */
  EmCarencia: Bool,
}
export const ContratoConsignacaoListaItemRec = record(contrato)
export type ContratoConsignacaoListaItemRec = Value<typeof ContratoConsignacaoListaItemRec>
export const GetConsignacaoContratoRestResponseRec = record({ Lista: list(ContratoConsignacaoListaItemRec) })
export const GetConsignacaoContratoDetalheRestResponseRec = record({
  ...contrato,
  ValorLiberado: Decimal,
  DataContrato: Text,
  /** What could still be committed each month without it. */
  MargemDisponivel: Decimal,
})
