import type { requestFields } from '../../../filing/fields.ts'
import type { RequestInHand } from '../../../filing/step.ts'
import type { Valor } from '../fields.ts'

/** What each form gets: its own part of the correction to fill in, and what the record holds. */
export interface FormularioProps {
  dados: ReturnType<typeof requestFields>
  atual: Valor
  /** By code, once the person has tried to save. */
  erros: Record<string, string>
  request: RequestInHand
}
