import { MensagenItemRec } from '../../../records/messages.ts'
import { Decimal, Integer, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'

/** A level of a factor's scale: as many stars as its value. */
export const EscalaFatorNovoADItemRec = record({ Id: LongInteger, Valor: Integer, Nome: Text })
export type EscalaFatorNovoADItemRec = Value<typeof EscalaFatorNovoADItemRec>
export const EscalaItemRec = record({ Descricao: Text, Valor: Text })

/** A factor of a result, as the server formats it. */
export const ListaFatoreItemRec = record({
  Id: Text,
  Descricao: Text,
  Nota: Text,
  Peso: Text,
  PesoNota: Text,
})
export type ListaFatoreItemRec = Value<typeof ListaFatoreItemRec>

/** A band of the scale by which results are read. */
export const ListaEscalaItemRec = record({
  Descricao: Text,
  Alcance: Text,
  Intervalo: Text,
  Peso: Text,
  IdFator: LongInteger,
})
export type ListaEscalaItemRec = Value<typeof ListaEscalaItemRec>
export const GetAvaliacaoDFatoresEscalaRec = record({
  Orientacao: Text,
  FormaCalculo: Text,
  ListaEscalas: list(ListaEscalaItemRec),
})
/** What a factor is about, and what it counts. */
export const AvaliacaoDesempenhoFatorItemRec = record({
  Id: LongInteger,
  Nome: Text,
  Descricao: Text,
  Peso: Integer,
})
export type AvaliacaoDesempenhoFatorItemRec = Value<typeof AvaliacaoDesempenhoFatorItemRec>

const grade = { idAvaliacaoFator: LongInteger, notaFator: Decimal, justificativaFator: Text }
/** A factor's grade as it is sent. */
export const AvaliacoesFatoresDtoRec = record(grade)
export type AvaliacoesFatoresDtoRec = Value<typeof AvaliacoesFatoresDtoRec>
export const PutAvaliacoesFatoresDtoRec = record(
  { ListaAvaliacaoFatoresDto: list(AvaliacoesFatoresDtoRec) },
  { ListaAvaliacaoFatoresDto: 'listaAvaliacaoFatores' },
)
/** A factor that somebody grades; without a grade its note is 0. */
export const AvaliacoesFatoresDtoItemRec = record({ ...grade, Nome: Text, Descricao: Text })
export type AvaliacoesFatoresDtoItemRec = Value<typeof AvaliacoesFatoresDtoItemRec>

/** Somebody's evaluation, with the factors in which the person who asks grades them. */
export const AvaliacoesParesComFatoresRec = record({
  IdAvaliacao: LongInteger,
  Nome: Text,
  Uorg: Text,
  AvaliacaoFatorDto: list(AvaliacoesFatoresDtoItemRec),
})
export type AvaliacoesParesComFatoresRec = Value<typeof AvaliacoesParesComFatoresRec>
/** An evaluation as it is sent: what was graded, and nothing else. */
export const PutAvaliacaoDesempenhoSalvaAutoAvaliacaoRestRequesRec = record({
  IdAvaliacao: LongInteger,
  AvaliacaoFatorDto: list(AvaliacoesFatoresDtoItemRec),
})

/** What servant and leader have written to each other on a goal. */
export const RelatometaRec = record({ Id: Text, Mensagens: list(MensagenItemRec) })
export type RelatometaRec = Value<typeof RelatometaRec>
