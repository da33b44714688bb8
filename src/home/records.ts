import { AutoatendimentoRec } from '../records/people/home.ts'
import {
  Bool,
  DateOnly,
  DateTime,
  Decimal,
  exact,
  Integer,
  LongInteger,
  record,
  Text,
  type Value,
} from '../runtime/record.ts'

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

/** What an external user's home tells of their curriculum. */
export const CurriculoResumoRec = record({
  Formacao: Text,
  AreaAtuacao: Text,
  DataAtualizacao: DateOnly,
})

/** The advance for those who live or work where an emergency was declared. */
export const AdiantamentoRec = record({
  Titulo: Text,
  Explicacao: Text,
  TemDireito: Bool,
  Motivo: Text,
  Valor: Decimal,
  QuantidadeParcelas: Integer,
  ValorParcela: Decimal,
  PrimeiroDesconto: DateOnly,
})
