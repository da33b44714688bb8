import { formatDate } from '../../../src/app/text/formats.ts'
import { Carregar, GetObterMesAnoPagamento } from '../../../src/areas/allowances/meal/contract.ts'
import { isEmCurso, limitesDaOpcao } from '../../../src/areas/allowances/meal/option.ts'
import { dateOf } from '../../filing/said.ts'
import { draftsOf, type Request, requestsOf, rulesFor, situations } from '../../filing/store.ts'
import { mealAllowances, mealAmount } from '../../people/allowances.ts'
import { nextPaid } from '../../people/pay-months.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'

const KIND = 'QXAUXALI'

const lastOption = (registration: string) => mealAllowances.of(registration).at(-1)
const asOption = (registration: string) => {
  const { since = '', until = '' } = lastOption(registration) ?? {}
  return { InicioOpcao: since, FimOpcao: until }
}

/** There is one request at a time under each link. */
const waitingOf = (person: Person, registration = '') =>
  requestsOf(person).find(
    ({ kind, link, state }) =>
      kind === KIND && link === registration && ['EM_ANALISE', 'DEVOLVIDO'].includes(state),
  )

answer(Carregar, (_, { person, link }) => {
  const waits = waitingOf(person, link?.registration)
  return {
    Consulta: {
      ...asOption(link?.registration ?? ''),
      CodigoRequerimento: waits ? String(waits.id) : '',
      SituacaoRequerimento: waits ? situations[waits.state] : '',
    },
    Simulacao: { Codigo: '', Mensagem: '', Valor: mealAmount(nextPaid()) },
    CodigoRascunho: draftsOf({ person, link }, [KIND])[0]?.id ?? 0,
  }
})
answer(GetObterMesAnoPagamento, () => {
  const [Ano, Mes] = nextPaid().split('-').map(Number)
  return { Response: { Codigo: '', Mensagem: '', MesAno: { Ano: Ano!, Mes: Mes! } } }
})

const datesOf = (request: Request) => ({
  start: dateOf(request, 'DTINIALI'),
  end: dateOf(request, 'DTFIMALI'),
})
rulesFor([KIND], {
  filed(request, person) {
    const { start, end } = datesOf(request)
    const option = asOption(request.link)
    const day = isEmCurso(option) ? end : start
    const { min, max } = limitesDaOpcao(option, nextPaid())
    if (day < min || day > max) refuse(`Informe uma data de ${formatDate(min)} a ${formatDate(max)}.`)
    const other = waitingOf(person, request.link)
    if (other && other.id !== request.id) refuse('A sua solicitação anterior ainda não foi decidida.')
  },
  granted(request) {
    const { start, end } = datesOf(request)
    const last = lastOption(request.link)
    // Of the two dates, only the one that was looked at when it was filed counts.
    if (last && !last.until) mealAllowances.change(request.link, { ...last, until: end })
    else mealAllowances.add(request.link, { since: start })
  },
})
