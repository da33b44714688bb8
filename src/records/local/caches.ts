import { table } from '../../runtime/database.ts'
import { DateTime, exact, Integer, LongInteger, Passed, Text, type Value } from '../../runtime/record.ts'

/** A registration's margins for payroll loans, as the server sent them. */
export const LocalMargens = table('LocalMargens', {
  Id: LongInteger,
  GrMatricula: Text,
  Margens: Passed,
  LastSync: DateTime,
})
/** What a person answered to the convocation for a periodic exam. */
export const ControleExamePeriodicoLocalRec = exact({
  CPF: Text,
  DataUltimoContinuarDepois: DateTime,
  RespostaConvocacao: Integer,
  IdExame: Integer,
})
export type ControleExamePeriodicoLocalRec = Value<typeof ControleExamePeriodicoLocalRec>

export const LocalControleConvocacaoExame = table('LocalControleConvocacaoExame', {
  Id: LongInteger,
  GrMatricula: Text,
  ...ControleExamePeriodicoLocalRec.fields,
})
/** Answers to survey questions that have not been sent yet. */
export const LocalPesquisaPerguntas = table(
  'LocalPesquisaPerguntas',
  { hashPergunta: Text, resposta: Text },
  { key: 'given' },
)
