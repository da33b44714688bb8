import { Binary, exact, record, Text, type Value } from '../../../runtime/record.ts'

export const BeneficiarioPARec = exact({ CPF: Text, Nome: Text })
/** Who draws the benefit, with a document that says so. */
export const strBeneficiarioPARec = exact({ Matricula: Text, CPF: Text, Nome: Text, PDF: Binary })
export { UnidadeFuncionalRec as UnidadePagadoraRec } from '../../../records/people/functional.ts'

/** A retirement or a pension; for a pension also from whom it comes. */
export const BeneficioRec = record({
  Descricao: Text,
  Inicio: Text,
  /** What it brings a month, before deductions. */
  Valor: Text,
  Instituidor: BeneficiarioPARec,
})
/** What the general regime pays besides. */
export const BeneficioINSSRec = record({ Numero: Text, Especie: Text, Valor: Text })
export type BeneficioRec = Value<typeof BeneficioRec>
