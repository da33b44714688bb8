import { formatDate } from '../../../src/app/text/formats.ts'
import { isEmail } from '../../../src/app/text/validation.ts'
import {
  GetDadosFuncionaisFetch,
  GetEvento2,
  GetPessoaFetch,
  PostParticipante,
} from '../../../src/areas/help/check-in/contract.ts'
import { cadastroOf, nameOf } from '../../people/cadastro.ts'
import { functionalOf } from '../../people/functional.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { inDays, isoDateTime, now, today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

const event = (code: string, name: string, place: string, day: string, hours = ['08:00', '18:00']) => ({
  code,
  name,
  place,
  day,
  start: `${day}T${hours[0]}:00`,
  end: `${day}T${hours[1]}:00`,
})
/** One is today, whenever that is, one is over, and one is still to come. */
const events = () => [
  event('ENCONTRO', 'Encontro de Gestão de Pessoas', 'Auditório do Bloco C, Esplanada', today()),
  event('INOVACAO', 'Semana da Inovação', 'Fundação Escola Nacional', inDays(-6)),
  event('CARREIRAS', 'Fórum de Carreiras', 'Centro de Convenções', inDays(20), ['14:00', '17:30']),
]
const eventOf = (code: string) => events().find(event => event.code === code.trim().toUpperCase())

interface Participant {
  cpf: string
  name: string
  email: string
  agency: string
  hidesAgency: boolean
  hidesEmail: boolean
  at: string
}
/** By the event's code and day. */
const participants = collection<Participant>('participante')
const listOf = ({ code, day }: ReturnType<typeof event>) => `${code} ${day}`
export const participantsOf = (code: string) => participants.of(listOf(eventOf(code)!))
const isIn = (of: ReturnType<typeof event>, { person }: Caller) =>
  participants.of(listOf(of)).some(({ cpf }) => cpf === person.cpf)

answer(GetEvento2, ({ codigo }, caller) => {
  const found = eventOf(codigo)
  return {
    EventoResponse: found && {
      Codigo: found.code,
      Nome: found.name,
      Local: found.place,
      DataInicio: found.start,
      DataFim: found.end,
      PresencaConfirmada: isIn(found, caller),
    },
  }
})

// Who has no link has no registration either, and comes all the same.
const isServant = ({ link }: Caller) => Boolean(link) && link?.status !== 'Pensionista'
answer(GetPessoaFetch, (_, caller) =>
  isServant(caller) ? { DadosServidorFetch: registrationOf(caller.person, caller.link).ServidorFetch } : {},
)
answer(GetDadosFuncionaisFetch, (_, { person, link }) =>
  link ? { DadosFuncionaisFetch: functionalOf(person, link) } : {},
)

const LONGEST = 200
/** What the administration knows counts as it stands there; what it lacks, people tell. */
function participantOf(typed: { name: string; email: string; agency: string }, caller: Caller) {
  const { person, link } = caller
  const own = isServant(caller)
    ? { name: nameOf(person), email: cadastroOf(person).EmailInstitucional }
    : undefined
  return {
    name: own?.name || typed.name.trim(),
    email: own?.email || typed.email.trim(),
    agency: link?.agency.name || typed.agency.trim(),
  }
}
function problemOf({ name, email, agency }: ReturnType<typeof participantOf>) {
  if (!name) return 'Informe o seu nome.'
  if (!isEmail(email)) return 'Informe um e-mail válido.'
  return [name, email, agency].some(text => text.length > LONGEST)
    ? `Use até ${LONGEST} letras em cada campo.`
    : ''
}

answer(PostParticipante, ({ Request: { CodigoEvento, Participante: sent } }, caller) => {
  const found = eventOf(CodigoEvento)
  if (!found) return refuse('Não há evento com este código.')
  if (isIn(found, caller)) refuse('Você já fez o check-in neste evento.')
  if (found.day < today()) refuse(`O evento terminou em ${formatDate(found.day)}.`)
  if (found.day > today()) refuse(`O check-in abre no dia do evento, ${formatDate(found.day)}.`)
  const participant = participantOf(
    { name: sent.NomeParticipante, email: sent.Email, agency: sent.EmpresaOrgao },
    caller,
  )
  const problem = problemOf(participant)
  if (problem) refuse(problem)
  participants.add(listOf(found), {
    ...participant,
    cpf: caller.person.cpf,
    hidesAgency: sent.OcultarEmpresaOrgao === 'true',
    hidesEmail: sent.OcultarEmail === 'true',
    at: isoDateTime(now()),
  })
  return {}
})
