import { endOfMonth } from '../../../src/app/text/days.ts'
import * as steps from '../../../src/areas/home/first-steps/contract.ts'
import * as trials from '../../../src/areas/home/trials/contract.ts'
import { closedBy, closeFor, insists, openingOf, opens, reopenFor } from '../../frame/openings.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { inbox, writeTo } from '../../people/inbox.ts'
import { hasLeft } from '../../people/last-day.ts'
import { byName, type Person } from '../../people/people.ts'
import { needsProof } from '../../people/proof-of-life.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { answer, app, type Caller, refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

type Who = Pick<Caller, 'person' | 'link'>

const blocking = ({ cpf }: Person) => inbox.of(cpf).find(({ blocks, read }) => blocks && !read)
insists('mensagem', ({ person }) => {
  const message = blocking(person)
  return message ? String(message.id) : false
})
answer(steps.VerificaBloqueioMensagem, (_, { person }) => {
  const { id: IdMensagem = 0 } = blocking(person) ?? {}
  return { EfetuarBloqueio: IdMensagem > 0, IdMensagem }
})

/** Whoever was born on 29 February celebrates a day earlier in the other years. */
function isAnniversary(date: string, day = today()) {
  const own = day.slice(0, 4) + date.slice(4)
  return date < own && day === [own, endOfMonth(own)].sort()[0]
}

/** Whoever lives on a benefit isn't asked how their work is. Nor is a pension's first day one to celebrate: somebody died. */
const mayWork = ({ link }: Who) => !needsProof(link)

/** Nobody is congratulated twice on one day: the first that holds is the day's. */
const greetings: [name: string, holds: (who: Who) => boolean | undefined][] = [
  ['aniversario', ({ person }) => isAnniversary(person.birth)],
  ['anos-de-servico', who => mayWork(who) && who.link?.active && isAnniversary(who.link.since)],
  ['dia-da-mulher', ({ person }) => isDay('03-08') && whoIs(person.cpf)?.sex === 'Feminino'],
  ['dia-do-servidor', ({ link }) => isDay('10-28') && link?.active && link.status !== 'Pensionista'],
  ['aniversario-mirtal', () => isDay('05-10')],
]
const isDay = (day: string) => today().endsWith(day)
for (const [name] of greetings)
  opens(name, who => greetings.find(([, holds]) => holds(who))?.[0] === name && today())

/** For a week, whoever didn't open the app on their birthday is congratulated after it. */
const WEEK = 7
function missedBirthday({ person }: Who) {
  const days = Array.from({ length: WEEK }, (_, ago) => inDays(-ago - 1))
  const birthday = days.find(day => isAnniversary(person.birth, day))
  return birthday && !closedBy(person, 'aniversario').includes(birthday) ? birthday : undefined
}
opens('aniversario-do-ano', who => missedBirthday(who)?.slice(0, 4) ?? false)
answer(steps.ExibirBanner, ({ AnoAniversario }, who) => ({
  Exibir: openingOf('aniversario-do-ano', who) === String(AnoAniversario),
}))

for (const [operation, name] of [
  [steps.GravarUltimaExibicaoAniversarioUsuario, 'aniversario'],
  [steps.GravarUltimaExibicaoAniversarioServicoPublico, 'anos-de-servico'],
] as const)
  answer(operation, ({ DataAniversario }, { person }) => {
    if (!/^\d{4}-\d\d-\d\d$/.test(DataAniversario)) refuse('A data do aniversário não é válida.')
    closeFor(person, name, DataAniversario)
    return {}
  })

const getsPay = ({ link }: Who) => Boolean(link) && link!.status !== 'Estagiário' && !hasLeft(link!)
/** The yearly adjustment shows in the payslip of May. */
opens('reajuste-salarial', who => getsPay(who) && today().slice(5, 7) === '05' && today().slice(0, 4))

opens('tour', ({ link }) => Boolean(link) && !hasLeft(link!) && '')

const POLL = {
  Codigo: 12,
  Pergunta: 'Como você prefere receber os avisos da gestão de pessoas?',
  Opcoes: [
    { Codigo: 1, Descricao: 'No aplicativo' },
    { Codigo: 2, Descricao: 'Por e-mail' },
    { Codigo: 3, Descricao: 'Dos dois jeitos' },
  ],
}
const votes = collection<{ poll: number; option: number }>('enquete')
const hasAnswered = ({ cpf }: Person) => votes.of(cpf).some(({ poll }) => poll === POLL.Codigo)
opens('enquete', ({ person }) => !hasAnswered(person) && String(POLL.Codigo))
answer(steps.GetEnquete, () => ({ Enquete: POLL }))
answer(steps.PutEnquete, ({ Enquete: { codigoEnquete, opcaoSelecionada } }, { person }) => {
  const isOption = POLL.Opcoes.some(({ Codigo }) => Codigo === opcaoSelecionada)
  if (codigoEnquete !== POLL.Codigo || !isOption) refuse('Esta pergunta já foi encerrada.')
  if (!hasAnswered(person)) votes.add(person.cpf, { poll: codigoEnquete, option: opcaoSelecionada })
  return {}
})

opens('raca-cor', ({ person }) => !cadastroOf(person).CorRaca.Codigo && '')

/** Pages of others, which the local server stands in for. */
const outside = (name: string) => `/local/pagina/${name}`
opens('pesquisa-assedio', who => mayWork(who) && '')
answer(steps.RecuperaSitePropertiesPopupAssedioDiscriminacao, () => ({
  ExternalURL: outside('pesquisa-assedio'),
}))
opens('pesquisa-vozes', who => mayWork(who) && outside('pesquisa-vozes'))
const voices = collection<{ response: unknown }>('pesquisa-vozes')
answer(steps.AtualizarPesquisaVozes, ({ ExibirBannerPesquisaVozes: response }, { person }) => {
  voices.add(person.cpf, { response })
  return {}
})
opens('votacao', () => outside('votacao'))

opens('dispositivo', ({ link }) => Boolean(link) && '')

answer(trials.GetDadosAniversario, (_, { person }) => ({
  DataAniversario: person.birth,
  UltimaExibicao: closedBy(person, 'aniversario').sort().at(-1),
}))
// Whose greeting it is tells the session.
answer(trials.AlterarUltimaExibicao, ({ IsExcluir, NovaData }, { person }) => {
  if (!IsExcluir && !NovaData) refuse('Informe a nova data.')
  reopenFor(person, 'aniversario')
  if (!IsExcluir) closeFor(person, 'aniversario', NovaData)
  return {}
})

/** `{ name, subject, text }` sends a sample person a message that they have to read before they go on. */
app.post('/local/blocking-message', async context => {
  const { name, subject, text } = await context.req.json()
  const person = byName(name)
  return person ? context.json(writeTo(person, { subject, text, blocks: true })) : context.json({}, 404)
})
