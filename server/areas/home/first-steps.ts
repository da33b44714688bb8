import { isAnniversary } from '../../../src/app/text/days.ts'
import * as steps from '../../../src/areas/home/first-steps/contract.ts'
import * as trials from '../../../src/areas/home/trials/contract.ts'
import { inbox, writeTo } from '../../people/inbox.ts'
import { byName, type Person, people } from '../../people/people.ts'
import { needsProof } from '../../people/proof-of-life.ts'
import { answer, app, type Caller, refuse } from '../../runtime/answer.ts'
import { inDays } from '../../runtime/clock.ts'
import { collection, seed } from '../../runtime/store.ts'

const blocking = ({ cpf }: Person) => inbox.of(cpf).find(({ blocks, read }) => blocks && !read)
answer(steps.VerificaBloqueioMensagem, (_, { person }) => {
  const { id: IdMensagem = 0 } = blocking(person) ?? {}
  return { EfetuarBloqueio: IdMensagem > 0, IdMensagem }
})

/** When somebody was congratulated last, on their birthday and on their years of service. */
const displays = collection<{ of: 'birth' | 'service'; day: string }>('aniversario-exibido')
const displayOf = ({ cpf }: Person, of = 'birth') => displays.of(cpf).find(display => display.of === of)
function changeDisplay(person: Person, of: 'birth' | 'service', day: string) {
  if (day && !/^\d{4}-\d\d-\d\d$/.test(day)) refuse('A data do aniversário não é válida.')
  const { id } = displayOf(person, of) ?? {}
  if (id) displays.delete(id)
  if (day) displays.add(person.cpf, { of, day })
  return {}
}
answer(steps.GravarUltimaExibicaoAniversarioUsuario, ({ DataAniversario }, { person }) =>
  changeDisplay(person, 'birth', DataAniversario),
)
answer(steps.GravarUltimaExibicaoAniversarioServicoPublico, ({ DataAniversario }, { person }) =>
  changeDisplay(person, 'service', DataAniversario),
)

/** Whoever didn't open the app on their birthday is congratulated within a week. */
const DAYS = 8
answer(steps.ExibirBanner, ({ AnoAniversario }, { person }) => {
  const days = Array.from({ length: DAYS }, (_, ago) => inDays(-ago))
  const birthday = days.find(day => isAnniversary(person.birth, day))
  const last = displayOf(person)?.day ?? ''
  return { Exibir: Boolean(birthday?.startsWith(String(AnoAniversario))) && last < birthday! }
})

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
answer(steps.GetEnquete, (_, { person }) => (hasAnswered(person) ? {} : { Enquete: POLL }))
answer(steps.PutEnquete, ({ Enquete: { codigoEnquete, opcaoSelecionada } }, { person }) => {
  const isOption = POLL.Opcoes.some(({ Codigo }) => Codigo === opcaoSelecionada)
  if (codigoEnquete !== POLL.Codigo || !isOption) refuse('Esta pergunta já foi encerrada.')
  if (!hasAnswered(person)) votes.add(person.cpf, { poll: codigoEnquete, option: opcaoSelecionada })
  return {}
})

/** A page of others, which the local server stands in for. */
answer(steps.RecuperaSitePropertiesPopupAssedioDiscriminacao, () => ({
  ExternalURL: '/local/pagina/pesquisa-assedio',
}))

const voices = collection<{ response: unknown }>('pesquisa-vozes')
/** Whoever lives on a benefit isn't asked how their work is. */
export const isAskedForVoices = ({ person, link }: Pick<Caller, 'person' | 'link'>) =>
  !needsProof(link) && !voices.of(person.cpf).length
answer(steps.AtualizarPesquisaVozes, ({ ExibirBannerPesquisaVozes: response }, { person }) => {
  voices.add(person.cpf, { response })
  return {}
})

/** The sample people have answered long ago. One begins just now. */
const NEWCOMER = 'Rafael'
seed('pesquisas', () => {
  for (const { cpf } of people.filter(({ name }) => !name.startsWith(NEWCOMER))) {
    votes.add(cpf, { poll: POLL.Codigo, option: 1 })
    voices.add(cpf, { response: {} })
  }
})

answer(trials.GetDadosAniversario, (_, { person }) => ({
  DataAniversario: person.birth,
  UltimaExibicao: displayOf(person)?.day,
}))
// Whose greeting it is tells the session.
answer(trials.AlterarUltimaExibicao, ({ IsExcluir, NovaData }, { person }) => {
  if (!IsExcluir && !NovaData) refuse('Informe a nova data.')
  return changeDisplay(person, 'birth', IsExcluir ? '' : NovaData)
})

/** `{ name, subject, text }` sends a sample person a message that they have to read before they go on. */
app.post('/local/blocking-message', async context => {
  const { name, subject, text } = await context.req.json()
  const person = byName(name)
  return person ? context.json(writeTo(person, { subject, text, blocks: true })) : context.json({}, 404)
})
