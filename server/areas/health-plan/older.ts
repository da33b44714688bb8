import { monthsAfter } from '../../../src/app/text/days.ts'
import { formatMonth } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/health-plan/older/contract.ts'
import { formaDe, modalidadeDa } from '../../../src/areas/health-plan/older/ways-in.ts'
import { planoPorExtenso } from '../../../src/areas/health-plan/rules.ts'
import { plain } from '../../../src/kit/search.ts'
import { said } from '../../filing/said.ts'
import { asListItem, lastDraftOf, type Request, rulesFor, unfinishedOf } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { changeHealthPlan } from '../../people/health.ts'
import { type HealthOperator, healthOperators, VIDA_PLENA } from '../../people/health-operators.ts'
import { nextPaid } from '../../people/pay-months.ts'
import { agencies, type Link } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { planOf, refuseMeanwhile, WITHOUT } from './benefit.ts'
import { join, mustBePayable, mustGoOn } from './joining.ts'

/** The water institute stays with the older form. */
const hasOlder = (link?: Link) => link?.agency === agencies.ina
offer('SaudeSuplementar2', ({ link }) => !hasOlder(link))
offer('SaudeSuplementar', ({ link }) => hasOlder(link))

answer(contract.GetRascunhoAdesao, (_, session) => ({
  RequerimentoRascunho: lastDraftOf(session, 'QXADEPLSAU').RequerimentoRascunho,
  Solicitacoes: unfinishedOf(session, ['QXADEPLSAU']).map(asListItem),
}))
answer(contract.GetRascunhoAlteracao, (_, session) => ({
  RequerimentoRascunho: lastDraftOf(session, 'QXALTPLSAU').RequerimentoRascunho,
  Solicitacoes: unfinishedOf(session, ['QXALTPLSAU']).map(asListItem),
}))

answer(contract.GetDadosAdesao, () => ({}))
for (const load of [contract.GetDadosAlteracao, contract.GetDadosEncerrar])
  answer(load, (_, { link }) => {
    if (!planOf(link?.registration)) refuse(WITHOUT)
    return {}
  })

const isAsked = (request: Request) => (plan: { number: string; name: string }) =>
  planoPorExtenso(plan.number, plan.name) === said(request, 'PLASACONT')
/**
 * Without an operator it is the one with which the agency has its agreement. A change names none: what somebody contracts may
 * be another one's plan by now.
 */
const operatorOf = (request: Request) =>
  (formaDe(said(request, 'QXFORADEPLASAU')) === 1 &&
    healthOperators.find(({ plans }) => plans.some(isAsked(request)))) ||
  operatorCalled(said(request, 'OPEPLASAU').trim())
/** People write its name themselves. */
const operatorCalled = (name: string): Pick<HealthOperator, 'name' | 'cnpj' | 'ans' | 'plans'> =>
  name
    ? (healthOperators.find(each => plain(each.name) === plain(name)) ?? {
        name,
        cnpj: '',
        ans: '',
        plans: [],
      })
    : healthOperators.find(({ cnpj }) => cnpj === VIDA_PLENA)!

/** This month and those after it. */
const coming = () => [0, 1, 2, 3].map(later => monthsAfter(today(), later))
rulesFor(['QXADEPLSAU', 'QXALTPLSAU'], {
  filed(request, person) {
    refuseMeanwhile(request, person)
    if (!formaDe(said(request, 'QXFORADEPLASAU')) || !said(request, 'PLASACONT').trim())
      refuse('Informe a forma de adesão e o plano.')
    if (request.kind === 'QXALTPLSAU') mustGoOn(request)
    mustBePayable(request, person, modalidadeDa(formaDe(said(request, 'QXFORADEPLASAU'))))
  },
  granted(request) {
    const operator = operatorOf(request)
    const plan = operator.plans.find(isAsked(request))
    const start = coming().find(month => formatMonth(month) === said(request, 'QXMESPLASAU'))
    join(request, modalidadeDa(formaDe(said(request, 'QXFORADEPLASAU'))), operator, plan, start ?? '')
  },
})
rulesFor(['QXENCPLSAU'], {
  filed(request, person) {
    refuseMeanwhile(request, person)
    if (!planOf(request.link)) refuse(WITHOUT)
  },
  granted: ({ link }) => changeHealthPlan(link, nextPaid()),
})
