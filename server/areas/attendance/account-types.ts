import type {
  HabilitacaoContaServidorPostRec,
  TipoContaRec,
} from '../../../src/areas/attendance/leader/accounts/contract.ts'
import type { Link } from '../../people/people.ts'
import { today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'
import { BANK, occurrenceKinds, RECESS, type Transfer } from './occurrence-kinds.ts'

const moves = [
  { Codigo: 'C', Descricao: 'Crédito' },
  { Codigo: 'D', Descricao: 'Débito' },
]
const movementsOf = (account: number) =>
  occurrenceKinds.filter(kind => kind.effect !== 'excuse' && kind.account === account)
const everybody = { Regime: 'Todos', Jornada: 'Todas', SaldoInicial: '00:00' }
/** The accounts that a leader can open and close for somebody. */
export const accountTypes: TipoContaRec[] = [
  {
    Id: BANK,
    Nome: 'Banco de horas',
    Descricao: 'Horas além da jornada viram folga depois. Sem ajuste da chefia, está sempre aberto.',
    DisponivelPara: [{ ...everybody, SaldoMinimo: '00:00', SaldoMaximo: '80:00' }],
    Ocorrencias: movementsOf(BANK),
    Operacoes: moves,
  },
  {
    Id: RECESS,
    Nome: 'Recesso de fim de ano',
    Descricao: 'Até dois dias de folga no fim do ano, compensados com horas além da jornada.',
    DisponivelPara: [{ ...everybody, SaldoMinimo: '-16:00', SaldoMaximo: '16:00' }],
    Ocorrencias: movementsOf(RECESS),
    Operacoes: moves,
  },
]

/** What leaders have set, by registration and in its order, each from a day on. */
export const enablings = collection<HabilitacaoContaServidorPostRec & { since: string }>('conta habilitada')
/** What holds for an account on a day. */
export const enablingOf = ({ registration }: Link, type: number, day = today()) =>
  enablings.of(registration).findLast(({ IdTipoConta, since }) => IdTipoConta === type && since <= day)

/** Whether an account takes a credit or a debit for a date, as it was set on a day. Only the hour bank is open by itself. */
export function takes(link: Link, { account, effect }: Transfer, date: string, day?: string) {
  const set = enablingOf(link, account, day)
  if (!set) return account === BANK
  const [start, end] =
    effect === 'save'
      ? [set.DataInicioCredito, set.DataFimCredito]
      : [set.DataInicioDebito, set.DataFimDebito]
  return set.Habilitada && start <= date && date <= end
}
