import { formatDate } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/team/members/contract.ts'
import { GetServidoresGestorRestRec } from '../../../src/areas/team/records.ts'
import { startPaper } from '../../papers/paper.ts'
import { daysAwayOf } from '../../people/absences.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { functionsOf, postsOf } from '../../people/functional.ts'
import { participationOf, programmeTypes } from '../../people/programme.ts'
import { inView, teamOf } from '../../people/team.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { asMember, asPeriod, byMember } from './members.ts'
import { periodOf, presenceIn, withAbsences } from './presence.ts'

answer(contract.GetServidores, ({ Codigo, ...asked }, caller) => {
  const period = asked.Mes && asked.Ano ? periodOf(asked) : ([today()] as const)
  const team = withAbsences(inView(caller).team.toSorted(byMember))
  return {
    Response: GetServidoresGestorRestRec({
      DataCarga: today(),
      Lista: team
        .filter(({ away }) => !Codigo || presenceIn(away, ...period) === Codigo)
        .map(({ away, ...member }) => {
          // Where the question is about other days, it is those that are of interest.
          const absence = away.find(({ start, end }) => start <= (period[1] ?? period[0]) && period[0] <= end)
          return { ...asMember(member, away), ...(absence && { Afastamento: asPeriod(absence) }) }
        }),
      TotalPaginas: 1,
    }),
  }
})

const A_YEAR = 365
answer(contract.GetServidor, ({ Matricula }, caller) => {
  const { person, link } =
    teamOf(caller).find(({ link }) => link.registration === Matricula) ??
    refuse('Esta pessoa não faz parte da sua equipe.')
  const facts = cadastroOf(person)
  const modality = participationOf(link)?.modality
  return {
    Servidor: asMember({ person, link }),
    Email: facts.EmailInstitucional,
    Telefone: facts.TelefoneCelular.Formatado,
    DataIngresso: link.since,
    ProgramaGestao: programmeTypes.find(
      ({ CodigoTipoModalidadePgd }) => CodigoTipoModalidadePgd === modality,
    ),
    Periodos: daysAwayOf(link)
      .filter(({ start, end }) => end >= inDays(-A_YEAR) && start <= inDays(A_YEAR))
      .sort((one, other) => other.start.localeCompare(one.start))
      .map(asPeriod),
  }
})

answer(contract.GetCurriculoPDF, async ({ cpf }, caller) => {
  const found = teamOf(caller).filter(({ person }) => person.cpf === cpf)
  const [{ person, link } = refuse('Esta pessoa não faz parte da sua equipe.')] = found
  const facts = cadastroOf(person)
  const paper = await startPaper({ agency: link.agency.name, title: 'Currículo', about: person.name })
  let y = paper.facts([
    ['Nome', person.name, 'E-mail', facts.EmailInstitucional],
    ['Cargo', link.post, 'Unidade', link.unit.acronym],
    ['Escolaridade', facts.Escolaridade.Descricao, 'Titulação', facts.Titulacao.Descricao || 'Não informada'],
  ])
  const section = (title: string, lines: string[]) => {
    if (!lines.length) return
    paper.text(title, paper.left, y - 10, { size: 12, bold: true })
    y -= 32
    for (const line of lines)
      y = paper.paragraph(line, paper.left, y, paper.right - paper.left, { size: 10.5 }) - 4
    y -= 10
  }
  const years = (start: string, end: string) => `${formatDate(start)} a ${end ? formatDate(end) : 'hoje'}`
  section(
    'Funções',
    functionsOf(link).map(({ role, start, end }) => `${role.Denominacao}, ${years(start, end)}`),
  )
  section(
    'Cargos',
    postsOf(link).map(({ Descricao, DataInicio, DataFim }) => `${Descricao}, ${years(DataInicio, DataFim)}`),
  )
  return { response: await paper.save() }
})
