import { LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoNomeRec } from '../requests/lookups.ts'

export const BancoRec = record({ Codigo: Text, Nome: Text, Cnpj: Text })
export type BancoRec = Value<typeof BancoRec>

/** A bank's branch; its check digit may be an X. */
export const AgenciaRec = record({ Codigo: Text, Nome: Text, Dv: Text, Uf: Text })
export type AgenciaRec = Value<typeof AgenciaRec>

export const AgenciaResponseRec = record({ content: list(AgenciaRec) })
export type AgenciaResponseRec = Value<typeof AgenciaResponseRec>

/** The types of account that a bank has. */
export const GetListarTiposContaRec = record({
  Codigo: Text,
  Mensagem: Text,
  QtdeFilhos: LongInteger,
  TipoConta: list(CodigoNomeRec),
})
export type GetListarTiposContaRec = Value<typeof GetListarTiposContaRec>

/** An account; branch and account number with their check digits, which may be an X. */
export const ContaBancariaRec = record({
  Banco: BancoRec,
  Agencia: Text,
  Conta: Text,
  TipoConta: Text,
  /** Since when it is used, as an ISO date. */
  DataOpcao: Text,
})
export type ContaBancariaRec = Value<typeof ContaBancariaRec>

/** The account in which pay is credited, as the consultation of functional data shows it. */
export const ContaPagamentoRec = record({
  BancoAgencia: Text,
  NumeroConta: Text,
  TipoConta: Text,
  DataOpcao: Text,
})
export type ContaPagamentoRec = Value<typeof ContaPagamentoRec>

/** Where pay is credited, and where everything else is, if that is another account. */
export const GetDadosBancariosServidorResponseRec = record({
  ContaSalario: ContaBancariaRec,
  ContaOutros: ContaBancariaRec,
  /** What has been granted and begins on a day to come. */
  ProximaContaSalario: ContaBancariaRec,
  ProximaContaOutros: ContaBancariaRec,
})
export type GetDadosBancariosServidorResponseRec = Value<typeof GetDadosBancariosServidorResponseRec>
