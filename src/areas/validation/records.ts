import { Bool, DateOnly, exact, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

/** One of the person's employment links, as the validation sees it. */
export const VinculoValidacaoCadastralRec = exact({
  GrMatricula: Text,
  Matricula: Text,
  SiglaOrgao: Text,
  SiglaUorg: Text,
  BloqueioTotal: Bool,
})
export type VinculoValidacaoCadastralRec = Value<typeof VinculoValidacaoCadastralRec>

/** A period in which everybody confirms their data, with its first and last day. */
export const CicloValidacaoRec = exact({
  Id: LongInteger,
  Nome: Text,
  DataInicio: DateOnly,
  DataFim: DateOnly,
})
export type CicloValidacaoRec = Value<typeof CicloValidacaoRec>

/** What the administration answers to a declaration of benefits. */
export const ManterAcumuloBeneficioResponseRec = record({
  codigo: Text,
  mensagem: Text,
  /** "S" or "N", as it is kept. */
  paItInAcumuloBenefServRet: Text,
})
export type ManterAcumuloBeneficioResponseRec = Value<typeof ManterAcumuloBeneficioResponseRec>
