import { record, Text, type Value } from '../../runtime/record.ts'

export const BancoRec = record({ Codigo: Text, Nome: Text, Cnpj: Text })
export type BancoRec = Value<typeof BancoRec>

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

/** Where pay is credited, and where everything else is, if that is another account. */
export const GetDadosBancariosServidorResponseRec = record({
  ContaSalario: ContaBancariaRec,
  ContaOutros: ContaBancariaRec,
})
export type GetDadosBancariosServidorResponseRec = Value<typeof GetDadosBancariosServidorResponseRec>
export { GetDadosBancariosServidorResponseRec as GetDadosBancariosPensionistaResponseRec }
