import { readRows } from '../../../src/app/filing/rows.ts'
import { latestOf } from '../../../src/app/text/days.ts'
import { isoMonth } from '../../../src/app/text/formats.ts'
import { UnMaskCPF } from '../../../src/app/text/masks.ts'
import * as contract from '../../../src/areas/health-plan/contract.ts'
import { isPlanoCompleto, mensalidadesDe } from '../../../src/areas/health-plan/joining.ts'
import { CONVENIO, type Modalidade, mesDoPlano, PARTICULAR } from '../../../src/areas/health-plan/month.ts'
import { dependentes } from '../../../src/areas/health-plan/request-rows.ts'
import { totals } from '../../../src/records/people/payslip.ts'
import { dateOf, said } from '../../filing/said.ts'
import { type Request, rulesFor } from '../../filing/store.ts'
import { dependants } from '../../people/family.ts'
import { changeHealthPlan, healthCostOf, healthPlanOf, healthPlans } from '../../people/health.ts'
import { type HealthOperator, operatorByAns, operatorByCnpj } from '../../people/health-operators.ts'
import { nextPaid } from '../../people/pay-months.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { lastPayOf } from '../pay/payroll.ts'
import { isModality, planOf, refuseMeanwhile } from './benefit.ts'

/** What each modality brings, for whoever chooses between them. */
const about: Record<string, string> = {
  [PARTICULAR]: 'A mensalidade é descontada do seu pagamento, e uma parte volta com ele.',
  [CONVENIO]: 'A mensalidade é descontada do seu pagamento. Nada volta.',
}
answer(contract.GetDadosPasso1, ({ TipoDocumento }, { link }) => {
  const codigo = TipoDocumento || planOf(link?.registration)?.modality || ''
  return { Habilitacao: { codigo, mensagem: '', textoApto: about[codigo] ?? '' } }
})

const asOperadora = ({ ans, cnpj, name, plans }: HealthOperator) => ({
  NumeroANS: ans,
  Cnpj: cnpj,
  Nome: name,
  Planos: plans.map(({ number, name }) => ({ Numero: number, Nome: name })),
})
answer(contract.BuscaOperadora, ({ NumeroANS, Cnpj, NaoIntegradaANS }) => {
  const found = NumeroANS ? operatorByAns(NumeroANS) : operatorByCnpj(Cnpj)
  if (!found)
    return refuse(
      `Não encontramos este ${NumeroANS ? 'número' : 'CNPJ'}. Confira no cartão ou no boleto do plano.`,
    )
  if (NaoIntegradaANS && found.ans)
    refuse(`${found.name} é registrada na ANS, com o número ${found.ans}. Desmarque a opção acima.`)
  if (!NaoIntegradaANS && !found.ans) refuse(`${found.name} não é registrada na ANS. Marque a opção acima.`)
  return { Operadora: asOperadora(found) }
})

answer(contract.GetDadosPasso2, () => ({}))
answer(contract.GetDadosConvenioPasso2, () => ({}))

const operatorOf = (request: Request) => operatorByCnpj(said(request, 'QXCNPJOPE'))

rulesFor([PARTICULAR, CONVENIO], {
  filed(request, person) {
    refuseMeanwhile(request, person)
    const operator = operatorOf(request)
    const number = said(request, 'QXNUMPLASAU')
    const isListed = !operator?.ans || operator.plans.some(plan => plan.number === number)
    if (!operator || !isListed || !isPlanoCompleto(request.metadata, today()))
      refuse('Confira a operadora, o plano e a data de início.')
    if (said(request, 'QXTPSOLPLASAU') === 'Alteração') mustGoOn(request)
    mustBePayable(request, person, request.kind as Modalidade)
  },
  granted(request) {
    const operator = operatorOf(request)
    const number = said(request, 'QXNUMPLASAU')
    const plan = operator?.plans.find(plan => plan.number === number)
    if (operator && isModality(request.kind)) join(request, request.kind, operator, plan)
  },
})

/** Nobody changes a plan that they have left since: what they said of it then would bring it back. */
export function mustGoOn({ link }: Request) {
  const plan = planOf(link)
  if (!plan || plan.until)
    refuse('Você já saiu deste plano. Para ter outro, comece um novo pedido em “Plano de saúde”.')
}

/** Whether what somebody is paid bears what the plan costs them, in place of the one that they have. */
function isBorne({ link: registration, metadata }: Request, person: Person, modality: Modalidade) {
  const link = person.links.find(each => each.registration === registration)
  const pay = link && lastPayOf(link)
  if (!pay) return true
  const month = isoMonth(pay.Ano, pay.Mes)
  const { price, refund } = healthCostOf(healthPlanOf(registration, month), month)
  return mesDoPlano(modality, mensalidadesDe(metadata)).Custo <= totals(pay).liquido + price - refund
}

/** Everybody in the plan is the person's dependant, once, and its holder pays something that their pay bears. */
export function mustBePayable(request: Request, person: Person, modality: Modalidade) {
  const { metadata } = request
  const [holder] = mensalidadesDe(metadata)
  if (!holder) refuse('Informe a sua mensalidade.')
  const family = readRows(metadata, dependentes)
  if (!family.every(({ Mensalidade }) => Mensalidade)) refuse('Informe a mensalidade de cada dependente.')
  const cpfs = family.map(({ Cpf }) => UnMaskCPF(Cpf))
  const known = dependants.of(person.cpf).map(({ cpf }) => cpf)
  if (new Set(cpfs).size < cpfs.length || cpfs.some(cpf => !known.includes(cpf)))
    refuse('Confira os dependentes: só entra no plano quem está no seu cadastro.')
  if (!isBorne(request, person, modality))
    refuse('O plano custaria mais do que você recebe. Confira as mensalidades.')
}

/** What was asked for holds with the next payroll, or from its own start on. */
export function join(
  request: Request,
  modality: Modalidade,
  operator: Pick<HealthOperator, 'name' | 'cnpj' | 'ans'>,
  { number, name } = { number: '', name: said(request, 'PLASACONT') },
  start = dateOf(request, 'QXDTINIPLASAU').slice(0, 7),
) {
  const [fee = 0, ...fees] = mensalidadesDe(request.metadata)
  const before = planOf(request.link)
  const asked = readRows(request.metadata, dependentes).map(({ Cpf }) => UnMaskCPF(Cpf))
  const sent = request.dispatches.findLast(({ tarefaExecutada }) => tarefaExecutada === 'Recebimento')
  // Nobody could say anything of a child who was born into the plan while this waited.
  const born = before?.dependants.filter(
    ({ cpf, entered = '' }) => entered > (sent?.dataInicio ?? '') && !asked.includes(cpf),
  )
  changeHealthPlan(request.link, latestOf(nextPaid(), start), {
    modality,
    operator: operator.name,
    cnpj: operator.cnpj,
    ans: operator.ans,
    number,
    name,
    fee,
    dependants: [...asked.map((cpf, at) => ({ cpf, fee: fees[at]! })), ...(born ?? [])],
    // Whoever changes a suspended plan still has to prove what they paid.
    suspended: modality === PARTICULAR ? before?.suspended : undefined,
    proved: healthPlans.of(request.link).at(-1)?.proved ?? [],
  })
}
