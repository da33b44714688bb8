import {
  GruposDaEquipe,
  ListaItemServidoresGestorRec,
  PeriodoAfastamentoRec,
  ServidorValidacaoRec,
} from '../../../src/areas/team/records.ts'
import { type Away, daysAwayOf } from '../../people/absences.ts'
import { nameOf } from '../../people/cadastro.ts'
import type { Link, Person } from '../../people/people.ts'
import { participationOf } from '../../people/programme.ts'
import { situationOf } from '../../people/validation.ts'
import { today } from '../../runtime/clock.ts'
import { absenceIn, presenceIn } from './presence.ts'

export interface Member {
  person: Person
  link: Link
}
export const byMember = ({ person: one }: Member, { person: other }: Member) =>
  nameOf(one).localeCompare(nameOf(other), 'pt-BR')

export const asPeriod = ({ start, end, reason }: Away) =>
  PeriodoAfastamentoRec({ Inicio: start, Fim: end, Motivo: reason })

export function asMember({ person, link }: Member, away = daysAwayOf(link)) {
  const absence = absenceIn(away, today())
  return ListaItemServidoresGestorRec({
    Nome: nameOf(person),
    Cpf: person.cpf,
    Matricula: link.registration,
    SiglaUorg: link.unit.acronym,
    Cargo: link.post,
    Funcao: link.role,
    CodigoPresenca: presenceIn(away, today()),
    Afastamento: absence && asPeriod(absence),
    StatusValidacao: situationOf(link),
  })
}

/** A member, with how they take part in the management programme. */
export function asParticipant(member: Member) {
  const participation = participationOf(member.link)
  return ServidorValidacaoRec({
    ...asMember(member),
    IndicadorProgramaGestao: participation ? (participation.modality ? 'S' : 'N') : '',
    CodigoTipoProgramaGestao: participation?.modality,
  })
}

/** The team as the screens list it on which a leader ticks people. */
export function inGroups(team: Member[]) {
  const groups = GruposDaEquipe()
  for (const member of team.toSorted(byMember)) {
    const { heads, unit } = member.link
    const group = heads.length ? 'ResponseChefes' : unit.informal ? 'ServidoresUorg_Informal' : 'Servidores'
    groups[group].push(asParticipant(member))
  }
  return groups
}
