import { DependenteRec } from '../../../app/filing/dependants.ts'
import { exact, Integer, list, record, Text, type Value } from '../../../runtime/record.ts'

/** One of the ways into a plan. */
export const FormaAdesaoRec = exact({ Codigo: Integer, Descricao: Text })
export type FormaAdesaoRec = Value<typeof FormaAdesaoRec>

/** The contracted plan with whom it covers. */
export const GetListarPlanoSaudeEAssistidosRestResponseRec = record({
  Operadora: Text,
  Plano: Text,
  Mensalidade: Text,
  FormaAdesao: Integer,
  Assistidos: list(DependenteRec),
})
export type GetListarPlanoSaudeEAssistidosRestResponseRec = Value<
  typeof GetListarPlanoSaudeEAssistidosRestResponseRec
>
