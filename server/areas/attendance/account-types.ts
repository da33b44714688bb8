import type {
  HabilitacaoContaServidorPostRec,
  TipoContaRec,
} from '../../../src/areas/attendance/leader/accounts/contract.ts'
import type { Link } from '../../people/people.ts'
import { collection } from '../../runtime/store.ts'
import { occurrenceKinds } from './occurrence-kinds.ts'

const BANK = 1
export const RECESS = 2
const moves = [
  { Codigo: 'C', Descricao: 'Crédito' },
  { Codigo: 'D', Descricao: 'Débito' },
]
const everybody = { Regime: 'Todos', Jornada: 'Todas', SaldoMinimo: '-40:00', SaldoMaximo: '80:00' }
/** The accounts that a leader can open and close for somebody. */
export const accountTypes: TipoContaRec[] = [
  {
    Id: BANK,
    Nome: 'Banco de horas',
    Descricao: 'Horas além da jornada viram folga depois. Sem ajuste da chefia, está sempre aberto.',
    DisponivelPara: [{ ...everybody, SaldoInicial: '00:00' }],
    Ocorrencias: occurrenceKinds.filter(({ effect }) => effect !== 'excuse'),
    Operacoes: moves,
  },
  {
    Id: RECESS,
    Nome: 'Recesso de fim de ano',
    Descricao: 'Os dias de recesso, a compensar em horas.',
    DisponivelPara: [{ ...everybody, SaldoInicial: '-16:00' }],
    Ocorrencias: [],
    Operacoes: moves,
  },
]

/** What leaders have set, by registration; `since` is when they first did. */
export const enablings = collection<HabilitacaoContaServidorPostRec & { since: string }>('conta habilitada')
export const enablingOf = ({ registration }: Link, type: number) =>
  enablings.of(registration).find(({ IdTipoConta }) => IdTipoConta === type)

/** Whether the hour bank takes a credit or a debit for a date. */
export function bankTakes(link: Link, date: string, effect: 'use' | 'save') {
  const set = enablingOf(link, BANK)
  if (!set) return true
  const [start, end] =
    effect === 'save'
      ? [set.DataInicioCredito, set.DataFimCredito]
      : [set.DataInicioDebito, set.DataFimDebito]
  return set.Habilitada && start <= date && date <= end
}
