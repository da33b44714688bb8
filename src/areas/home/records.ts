import { AutoatendimentoRec } from '../../records/people/home.ts'
import { DateTime, exact, LongInteger, Text, type Value } from '../../runtime/record.ts'

/** A self-service or a kind of request as the homes and the list of all services show it. */
export const EntradaRec = exact({
  Autoatendimento: AutoatendimentoRec,
  Nome: Text,
  /** The icon's SVG: the home stays small however many services there are. */
  Icone: Text,
  Grupo: Text,
  /** `novo`, `suspenso` or `badge-prova-vida-pendente`, or nothing. */
  Marca: Text,
})
export type EntradaRec = Value<typeof EntradaRec>

/** One of the person's requests, with the address that shows it. */
export const RequerimentoNaHomeRec = exact({
  Codigo: LongInteger,
  Nome: Text,
  Icone: Text,
  Situacao: Text,
  Data: DateTime,
  Endereco: Text,
})
