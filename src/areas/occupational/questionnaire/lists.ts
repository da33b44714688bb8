import type { HistoricoOcupacionalRec } from './records.ts'
import {
  AcidenteTrabalhoItemRec,
  DoencaTrabalhoItemRec,
  EmpregoItemRec,
  OutraAtividadeRec,
} from './records.ts'

const tempo = (anos: number, meses: number) =>
  [anos && `${anos} ${anos === 1 ? 'ano' : 'anos'}`, meses && `${meses} ${meses === 1 ? 'mês' : 'meses'}`]
    .filter(Boolean)
    .join(' e ')

/** What part 1 lists: the question, what an entry is called, and how it reads. */
export const listas = {
  ListaDoencaTrabalho: {
    resposta: 'PossuiDoencaTrabalho',
    pergunta: 'Você já teve alguma doença causada pelo trabalho?',
    nome: 'doença',
    Rec: DoencaTrabalhoItemRec,
    titulo: ({ Cid }) => Cid.Descricao,
    texto: ({ Cif }) => Cif.descricaoCif,
  },
  ListOutrosEmprego: {
    resposta: 'PossuiOutroEmprego',
    pergunta: 'Você já trabalhou em outros lugares?',
    nome: 'emprego',
    Rec: EmpregoItemRec,
    titulo: ({ Atividade }) => Atividade,
    texto: ({ Local, TempoAnos, TempoMeses }) =>
      [Local.trim(), tempo(TempoAnos, TempoMeses)].filter(Boolean).join(', '),
  },
  ListaOutraAtividade: {
    resposta: 'PossuiOutraAtividade',
    pergunta: 'Você tem outra atividade além deste trabalho?',
    nome: 'atividade',
    Rec: OutraAtividadeRec,
    titulo: ({ Descricao }) => Descricao,
    texto: ({ HorasSemanais }) => (HorasSemanais ? `${HorasSemanais} h por semana` : ''),
  },
  ListaAcidenteTrabalho: {
    resposta: 'PossuiAcidenteTrabalho',
    pergunta: 'Você já sofreu algum acidente de trabalho?',
    nome: 'acidente',
    Rec: AcidenteTrabalhoItemRec,
    titulo: ({ Tipo }) => Tipo.descricao,
    texto: ({ Ano, Descricao }) => [Ano, Descricao].filter(Boolean).join(', '),
  },
} satisfies { [Nome in Lista]: Listed<HistoricoOcupacionalRec[Nome][number]> }

export type Lista =
  'ListaDoencaTrabalho' | 'ListOutrosEmprego' | 'ListaOutraAtividade' | 'ListaAcidenteTrabalho'
interface Listed<Item> {
  resposta: `Possui${'DoencaTrabalho' | 'OutroEmprego' | 'OutraAtividade' | 'AcidenteTrabalho'}`
  pergunta: string
  nome: string
  Rec(): Item
  titulo(item: Item): string
  texto(item: Item): string
}
/** Any of them, for whoever treats all alike. */
// biome-ignore lint/suspicious/noExplicitAny: each has entries of its own kind
export type AnyListed = Listed<any>
