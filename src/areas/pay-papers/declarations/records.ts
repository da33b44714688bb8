import { oneOf } from '../../../records/words.ts'
import { Bool, DateTime, exact, LongInteger, record, Text, type Value } from '../../../runtime/record.ts'

/** One kind of declaration, and for whom it is. Interns are offered what active servants are. */
export const DecTipRec = exact(
  {
    /** One of them is whichever the person says. */
    Nome: oneOf('Outro Tipo'),
    IsSelected: Bool,
    IsAtivo: Bool,
    IsAposentado: Bool,
    IsPensionista: Bool,
    IsExServidor: Bool,
  },
  { Nome: 'nome' },
)
export type DecTipRec = Value<typeof DecTipRec>

// A declaration is asked for as any other request is.
/** A declaration that was issued. */
export const DeclaracaoDataRec = record({
  Id: LongInteger,
  Nome: Text,
  Orgao: Text,
  DataEmissao: DateTime,
  CodigoRequerimento: LongInteger,
})
export type DeclaracaoDataRec = Value<typeof DeclaracaoDataRec>
