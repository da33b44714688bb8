import { DadosCabecalhoServidorRec } from '../../../src/app/team/records.ts'
import { permit } from '../../frame/permissions.ts'
import { nameOf } from '../../people/cadastro.ts'
import { holderOf } from '../../people/colleagues.ts'
import { hasLeft } from '../../people/last-day.ts'
import type { Link, Person } from '../../people/people.ts'
import { belongs, inMonth, unitIn, unitsLedBy, type When } from '../../people/team.ts'
import { type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { monthsOf } from './months.ts'

/** Whose attendance is kept here. */
export const inPilot = (link: Link | undefined) =>
  link?.agency.acronym === 'MAP' && ['Ativo', 'Estagiário'].includes(link.status)

const CLOSED = 'A frequência deste vínculo ainda não é registrada por aqui.'
permit(
  [
    'FichaFrequencia',
    'MensagemFrequencia',
    'OcorrenciasPeriodoServidor',
    'OcorrenciaFrequencia',
    'InformarOcorrencia',
    'ListarOcorrencias',
    'CalendarioOcorrenciasAgrupadas',
    'ContaExtrato',
  ],
  ({ link }) => inPilot(link),
  CLOSED,
)
// Whoever has left may still look after the days until then, and works no more.
permit(
  ['RegistroPonto', 'Autorizacoes', 'IncluirAutorizacao'],
  ({ link }) => Boolean(link && inPilot(link) && !hasLeft(link)),
  ({ link }) => (inPilot(link) ? 'O seu vínculo terminou: não há mais ponto a registrar.' : CLOSED),
)

export interface Servant {
  person: Person
  link: Link
}
/**
 * On whose attendance a call works: the caller's own, under the link that it names or else the one in use; with "CHEFIA",
 * that of somebody whom the caller leads, led on the day that it is about, or led when they left. Whoever is to approve the
 * sheet of a month may look after all of its days, also those before the servant came.
 */
export function servantOf(
  { person, link }: Pick<Caller, 'person' | 'link'>,
  { Matricula = '', modoUso = '' },
  day = today(),
): Servant {
  if (modoUso === 'CHEFIA') {
    const servant = holderOf(Matricula)
    const isLed = (last: string) => servant && belongs(servant, unitsLedBy(link), person, '', last)
    return servant && (isLed(day) || isLed(`${day.slice(0, 7)}-31`))
      ? servant
      : refuse('Esta pessoa não faz parte da sua equipe.')
  }
  const own = Matricula ? person.links.find(({ registration }) => registration === Matricula) : link
  return own && inPilot(own) ? { person, link: own } : refuse(CLOSED)
}

/** The months whose sheets of a servant are the caller's to approve, oldest first. */
export const monthsLedBy = ({ person, link }: Pick<Caller, 'person' | 'link'>, servant: Servant) =>
  monthsOf(servant.link).filter(month => belongs(servant, unitsLedBy(link), person, ...inMonth(month)))

/** A servant with the unit in which they are, or were then. */
export const headerOf = ({ person, link }: Servant, ...when: When) =>
  DadosCabecalhoServidorRec({
    Nome: nameOf(person),
    Uorg: (unitIn(link, ...when) ?? link.unit).acronym,
    Cpf: person.cpf,
    Matricula: link.registration,
    IdOrgao: link.agency.code,
  })
