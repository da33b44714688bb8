import * as contract from '../../../src/areas/team/members/contract.ts'
import { GetServidoresGestorRestRec } from '../../../src/areas/team/records.ts'
import { curriculumPaper } from '../../papers/curriculum.ts'
import { daysAwayOf } from '../../people/absences.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { programmeTypes } from '../../people/programme.ts'
import { inView, teamOf, unitIn } from '../../people/team.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { asMember, asParticipant, asPeriod, byMember } from './members.ts'
import { absenceIn, periodOf, presenceIn, withAbsences } from './presence.ts'

answer(contract.GetServidores, ({ Codigo, ...asked }, caller) => {
  const period = asked.Mes && asked.Ano ? periodOf(asked) : ([today()] as const)
  const team = withAbsences(inView(caller, ...period).team.toSorted(byMember))
  const own = new Set(withFormer(caller).map(({ link }) => link))
  return {
    Response: GetServidoresGestorRestRec({
      DataCarga: today(),
      Lista: team
        .filter(({ away }) => !Codigo || presenceIn(away, ...period) === Codigo)
        .map(({ away, ...member }) => {
          // Where the question is about other days, it is those that are of interest.
          const absence = absenceIn(away, ...period)
          return {
            ...asMember(member, away),
            SiglaUorg: unitIn(member.link, ...period)!.acronym,
            ...(absence && { Afastamento: asPeriod(absence) }),
            SaiuDaEquipe: !own.has(member.link),
          }
        }),
      TotalPaginas: 1,
    }),
  }
})

/** Whom a leader can look up: the team, and those who were in it when they left. */
const withFormer = (caller: Caller) => teamOf(caller, '', today())

const A_YEAR = 365
answer(contract.GetServidor, ({ Matricula }, caller) => {
  const { person, link } =
    withFormer(caller).find(({ link }) => link.registration === Matricula) ??
    refuse('Esta pessoa não faz parte da sua equipe.')
  const facts = cadastroOf(person)
  return {
    Servidor: asParticipant({ person, link }),
    Email: facts.EmailInstitucional,
    Telefone: facts.TelefoneCelular.Formatado,
    DataIngresso: link.since,
    TiposProgramaGestao: programmeTypes,
    Periodos: daysAwayOf(link)
      .filter(({ start, end }) => end >= inDays(-A_YEAR) && start <= inDays(A_YEAR))
      .sort((one, other) => other.start.localeCompare(one.start))
      .map(asPeriod),
  }
})

answer(contract.BaixarCurriculo, async ({ cpf }, caller) => {
  const found = withFormer(caller).find(({ person }) => person.cpf === cpf)
  const { person } = found ?? refuse('Esta pessoa não faz parte da sua equipe.')
  return { response: await curriculumPaper(person) }
})
