import { added, moduleAction } from '../../runtime/contract.ts'
import { exact, list, Text, type Value } from '../../runtime/record.ts'

/** Something that opens by itself, and what it is about this time: a day, a message, a poll, or nothing. */
export const AberturaRec = exact({ Nome: Text, Sobre: Text })
export type AberturaRec = Value<typeof AberturaRec>

/** All that the server has for the person to see now. What they have closed since goes along, and doesn't come back. */
export const GetAberturas = added(
  moduleAction('GetAberturas', { Fechadas: list(AberturaRec) }, { Aberturas: list(AberturaRec) }),
)
