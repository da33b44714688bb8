import { ParcelaFeriasItemRec } from '../../records/people/vacation.ts'
import { Bool, DateOnly, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** An instalment as it stands, with what was chosen for paying back its salary advance. */
export const ParcelaDeGravacaoAuxRec = record({
  ...ParcelaFeriasItemRec.fields,
  QtdeParcelasDesconto: LongInteger,
})
export type ParcelaDeGravacaoAuxRec = Value<typeof ParcelaDeGravacaoAuxRec>

/** The plan of one vacation year, and what holds for changing it. */
export const FeriasProgramarRestRec = record({
  GrMatricula: Text,
  Ano: LongInteger,
  Mensagem: Text,
  Parcelas: list(ParcelaDeGravacaoAuxRec),
  /** The days that the year gives, and how many of them the cash allowance takes; 0 where there is none. */
  NumeroDias: LongInteger,
  NumeroDiasAbono: LongInteger,
  Adiantamento13Permitido: Bool,
  MaximoParcelas: LongInteger,
  /** In how many payslips a salary advance may be paid back at most. */
  MaximoParcelasDesconto: LongInteger,
  /** The first and the last possible day of these vacations. */
  PrimeiroDia: DateOnly,
  UltimoDia: DateOnly,
})
export type FeriasProgramarRestRec = Value<typeof FeriasProgramarRestRec>

export const ParcelaFeriasGravarProgramacaoRec = record({
  NumeroParcela: Text,
  /** "dd/MM/yyyy" */
  DataInicio: Text,
  NumeroDias: LongInteger,
  AdiantamentoSalarial: Bool,
  Adiantamento13: Bool,
  AbonoPecuniario: Bool,
  QtdeParcelasDesconto: LongInteger,
})
export type ParcelaFeriasGravarProgramacaoRec = Value<typeof ParcelaFeriasGravarProgramacaoRec>

/** What one instalment's block asks for: its instalment, or nothing where it can't be changed. */
export const SolicitacaoProgramacaoFeriasRec = record({ Parcelas: list(ParcelaFeriasGravarProgramacaoRec) })
export type SolicitacaoProgramacaoFeriasRec = Value<typeof SolicitacaoProgramacaoFeriasRec>

/** The year's whole plan, without the instalments that can't be changed. */
export const PutProgramarFeriasRestRequestRec = record({
  GrMatricula: Text,
  Ano: LongInteger,
  Parcelas: list(ParcelaFeriasGravarProgramacaoRec),
})
export type PutProgramarFeriasRestRequestRec = Value<typeof PutProgramarFeriasRestRequestRec>
