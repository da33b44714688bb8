import { DependenteRec } from '../../../src/app/filing/dependants.ts'
import { formatMonth } from '../../../src/app/text/formats.ts'
import { FormatarCPF, FormatarValorMonetario } from '../../../src/app/text/masks.ts'
import { PARTICULAR } from '../../../src/areas/health-plan/month.ts'
import * as contract from '../../../src/areas/health-plan/older/contract.ts'
import older from '../../../src/areas/health-plan/older/request-kinds.ts'
import {
  formaDe,
  formasAdesao,
  modalidadeDa,
  SERVICO_PROPRIO,
} from '../../../src/areas/health-plan/older/ways-in.ts'
import kinds from '../../../src/areas/health-plan/request-kinds.ts'
import { planoPorExtenso } from '../../../src/areas/health-plan/rules.ts'
import { said } from '../../filing/said.ts'
import { asListItem, lastDraftOf, type Request, rulesFor, startOf, unfinishedOf } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { changeHealthPlan } from '../../people/health.ts'
import { healthOperators, operatorNamed, VIDA_PLENA } from '../../people/health-operators.ts'
import { dateOf, monthOf, nextPaid } from '../../people/pay-months.ts'
import { agencies, type Link, type Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { beneficioOf, dependentesOf, planOf, refuseMeanwhile, WITHOUT } from './benefit.ts'
import { join, mustBePayable } from './joining.ts'

/** The water institute stays with the older form. */
const hasOlder = (link?: Link) => link?.agency === agencies.ina
offer('SaudeSuplementar2', ({ link }) => !hasOlder(link))
offer('SaudeSuplementar', ({ link }) => hasOlder(link))

const asText = (amount: number) => FormatarValorMonetario(amount.toFixed(2))
function contractedBy(person: Person, registration?: string) {
  const { DadosPlanoAtual: plan, MensalidadeTitular, Dependentes } = beneficioOf(person, registration)
  return {
    Operadora: plan.NomeInstituicaoRessarc,
    Plano: planoPorExtenso(plan.PlanoNumeroANS, plan.PlanoNome),
    Mensalidade: asText(MensalidadeTitular),
    FormaAdesao: plan.Modalidade === PARTICULAR ? 1 : plan.NomeInstituicaoRessarc === SERVICO_PROPRIO ? 2 : 3,
    Assistidos: Dependentes.map(({ Cpf, Nome, Parentesco, DataNascimento, Mensalidade }, at) =>
      DependenteRec({
        Numero: String(at + 1),
        CPF: FormatarCPF(Cpf),
        Nome,
        Parentesco,
        DataNascimento,
        ValorMensalidade: asText(Mensalidade),
      }),
    ),
  }
}

answer(contract.GetDados, (_, session) => ({
  BeneficioSaude: beneficioOf(session.person, session.link?.registration),
  Plano: contractedBy(session.person, session.link?.registration),
  Solicitacoes: startOf(session, [...Object.keys(older), ...Object.keys(kinds)]),
}))
answer(contract.GetRascunhoAdesao, (_, session) => ({
  RequerimentoRascunho: lastDraftOf(session, 'QXADEPLSAU').RequerimentoRascunho,
  Solicitacoes: unfinishedOf(session, ['QXADEPLSAU']).map(asListItem),
}))
answer(contract.GetRascunhoAlteracao, (_, session) => ({
  RequerimentoRascunho: lastDraftOf(session, 'QXALTPLSAU').RequerimentoRascunho,
  Solicitacoes: unfinishedOf(session, ['QXALTPLSAU']).map(asListItem),
}))

const months = () => [0, 1, 2].map(later => dateOf(monthOf(nextPaid()) + later))
for (const load of [contract.GetDadosAdesao, contract.GetDadosAlteracao])
  answer(load, (_, { person, link }) => {
    if (load === contract.GetDadosAlteracao && !planOf(link?.registration)) refuse(WITHOUT)
    return {
      Plano: contractedBy(person, link?.registration),
      FormasAdesao: formasAdesao,
      Operadoras: healthOperators.map(({ name }) => name).filter(name => name !== SERVICO_PROPRIO),
      Meses: months(),
      Dependentes: dependentesOf(person),
    }
  })

answer(contract.GetDadosEncerrar, (_, { person, link }) => {
  if (!planOf(link?.registration)) refuse(WITHOUT)
  return { Plano: contractedBy(person, link?.registration) }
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
  (operatorNamed(said(request, 'OPEPLASAU')) ?? healthOperators.find(({ cnpj }) => cnpj === VIDA_PLENA)!)

rulesFor(['QXADEPLSAU', 'QXALTPLSAU'], {
  filed(request, person) {
    refuseMeanwhile(request, person)
    if (!formaDe(said(request, 'QXFORADEPLASAU')) || !said(request, 'PLASACONT').trim())
      refuse('Informe a forma de adesão e o plano.')
    mustBePayable(request, person)
  },
  granted(request) {
    const operator = operatorOf(request)
    const plan = operator.plans.find(isAsked(request))
    const start = months().find(month => formatMonth(month) === said(request, 'QXMESPLASAU'))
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
