/*
 * Answers the two calls behind the bonus screen and sets the filing rules for two kinds of
 * request, the bonus itself and time recorded from elsewhere. The two kinds meet in GetDados,
 * where a granted time request is listed beside the person's own links. Granting a bonus adds a
 * retention to the link from the next paid month, and the bonus rule checks that same month before
 * it takes another request.
 */
import { monthsBetween } from '../../../src/app/text/days.ts'
import { Carregar, GetDados } from '../../../src/areas/retirement/bonus/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { asDraft, refuseSecond, requestsOf, rulesFor } from '../../filing/store.ts'
import { isRetained, retentions } from '../../people/allowances.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { linkFactsOf } from '../../people/link-facts.ts'
import { nextPaid } from '../../people/pay-months.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

const [BONUS, TIME] = ['QXABONOPERM', 'QXAVERBTEMPO']
const LEAST_AGE = 51

const monthsOf = (person: Person) => monthsBetween(cadastroOf(person).DataNascimento, today())

answer(Carregar, ({ CodigoRequerimentoInput }, { person }) => {
  const own = requestsOf(person)
  // IsCorrecao is true when the id asked for is one of these returned requests. The draft falls
  // back to the first returned one, or to what asDraft makes of undefined when nothing was
  // returned.
  const returned = own.filter(({ kind, state }) => kind === BONUS && state === 'DEVOLVIDO')
  const shown = returned.find(({ id }) => String(id) === CodigoRequerimentoInput)
  return {
    IsCorrecao: Boolean(shown),
    RequerimentoCorrecao: asDraft(shown ?? returned[0]).RequerimentoRascunho,
    TemPreparacao: own.some(({ kind, state }) => [BONUS, TIME].includes(kind) && state === 'EM_PREPARACAO'),
  }
})
answer(GetDados, (_, { person }) => ({
  Vinculos: [
    ...person.links.map(link => ({ Orgao: link.agency.name, Inicio: linkFactsOf(link).since, Averbado: '' })),
    ...requestsOf(person)
      .filter(({ kind, state }) => kind === TIME && state.startsWith('DEFERIDO'))
      .map(({ metadata, dispatches }) => ({
        Orgao: getValorItem(metadata, 'QXORGAOEXPED'),
        Inicio: '',
        Averbado: dispatches.findLast(each => each.tarefaExecutada === 'Análise')!.dataFim.slice(0, 10),
      })),
  ],
}))

rulesFor([BONUS], {
  filed(request, person) {
    // The limit is 51 * 12 = 612 months, so 611 is refused and 612 passes.
    if (monthsOf(person) < LEAST_AGE * 12)
      refuse('Você não possui os requisitos mínimos para solicitar o Abono Permanência.')
    if (!getValorItem(request.metadata, 'QXAUTUSOLICPREM')) refuse('Favor preencher os campos obrigatórios')
    refuseSecond(request, person)
    if (isRetained(request.link, nextPaid())) refuse('Você já recebe o abono de permanência.')
  },
  granted: ({ link }) => retentions.add(link, { since: nextPaid() }),
})
rulesFor([TIME], {
  filed({ metadata }) {
    // A text of blanks counts as empty. GetDados later shows this value as the Orgao of the
    // granted time.
    if (!getValorItem(metadata, 'QXORGAOEXPED').trim()) refuse('Informe o órgão emissor.')
  },
})
