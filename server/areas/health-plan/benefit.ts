import { latestOf } from '../../../src/app/text/days.ts'
import { mesDoPlano, modalidades, PARTICULAR } from '../../../src/areas/health-plan/month.ts'
import {
  GetBeneficioSaudeSuplementarResponseRec,
  PlanoAtualRec,
} from '../../../src/areas/health-plan/records.ts'
import { mudamOPlano } from '../../../src/areas/health-plan/under-way.ts'
import { pendingOf, type Request } from '../../filing/store.ts'
import { dependants } from '../../people/family.ts'
import { healthCostOf, healthPlans, latestHealthPlanOf } from '../../people/health.ts'
import { nextPaid } from '../../people/pay-months.ts'
import type { Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

/** The plan on which requests build: the one that was granted last, also when it only begins. */
export const planOf = (registration = '') => latestHealthPlanOf(registration, today().slice(0, 7))
type Plan = NonNullable<ReturnType<typeof planOf>>
const isSuspended = ({ suspended }: Plan) => Boolean(suspended && !suspended.until)

/** What somebody paid in a year, the last plan first. An agreement is settled by the pay: there is nothing to prove of it. */
const paidIn = (registration: string, year: string) =>
  healthPlans
    .of(registration)
    .filter(
      ({ modality, since, until = '9999' }) =>
        modality === PARTICULAR &&
        since.slice(0, 7) <= until &&
        since.slice(0, 4) <= year &&
        year <= until.slice(0, 4),
    )
    .reverse()
/**
 * The whole years that were paid and not yet proved, the last one first, or the one that a suspended plan waits for; each
 * with the plan that was paid.
 */
export function toProve(registration: string, plan: Plan) {
  const asked = (year: string, [paid = plan, ...earlier]: Plan[]) => ({
    Ano: year,
    Plano: { ...asPlanoAtual(paid), Situacao: asPlanoAtual(plan).Situacao },
    OutrasOperadoras: [...new Set(earlier.map(({ operator }) => operator))].filter(
      operator => operator !== paid.operator,
    ),
  })
  if (isSuspended(plan)) return [asked(plan.suspended!.year, paidIn(registration, plan.suspended!.year))]
  const now = Number(today().slice(0, 4))
  return [1, 2, 3, 4, 5]
    .map(ago => String(now - ago))
    .filter(year => !plan.proved.includes(year))
    .flatMap(year => {
      const paid = paidIn(registration, year)
      return paid.length ? [asked(year, paid)] : []
    })
}

export const asPlanoAtual = (plan: Plan) =>
  PlanoAtualRec({
    Modalidade: plan.modality,
    Situacao: isSuspended(plan) ? 'S' : 'A',
    NumeroANS: plan.ans,
    Cnpj: plan.cnpj,
    NomeInstituicaoRessarc: plan.operator,
    NaoIntegradaANS: !plan.ans,
    PlanoNumeroANS: plan.number,
    PlanoNome: plan.name,
  })

export function beneficioOf(person: Person, registration?: string) {
  const plan = planOf(registration)
  if (!plan) return GetBeneficioSaudeSuplementarResponseRec()
  const first = plan.since.slice(0, 7)
  const fees = [plan.fee, ...plan.dependants.map(({ fee }) => fee)]
  const { Mensalidade } = mesDoPlano(plan.modality, fees)
  const month = latestOf(first, nextPaid())
  const Ressarcimento = isSuspended(plan) ? 0 : healthCostOf(withoutPause(plan), month).refund
  const family = dependants.of(person.cpf)
  const PlanosAComprovar = toProve(registration!, plan)
  return GetBeneficioSaudeSuplementarResponseRec({
    SituacaoPlano: asPlanoAtual(plan).Situacao,
    DadosPlanoAtual: asPlanoAtual(plan),
    MensalidadeTitular: plan.fee,
    Dependentes: plan.dependants.map(({ cpf, fee }) => {
      const known = family.find(each => each.cpf === cpf)
      const { name = '', birth = '' } = known ?? whoIs(cpf) ?? {}
      return {
        Cpf: cpf,
        Nome: name,
        Parentesco: known?.kinship ?? '',
        DataNascimento: birth,
        Mensalidade: fee,
      }
    }),
    Mensalidade,
    Ressarcimento,
    Custo: Math.round((Mensalidade - Ressarcimento) * 100) / 100,
    Inicio: first,
    IsFuturo: first >= nextPaid(),
    Fim: plan.until,
    MotivoSuspensao: isSuspended(plan)
      ? `Você ainda não comprovou o que pagou em ${plan.suspended!.year}. Até comprovar, nada volta com o seu pagamento.`
      : '',
    AnosComprovados: plan.proved,
    AnosAComprovar: PlanosAComprovar.map(({ Ano }) => Ano),
    PlanosAComprovar,
  })
}
/** What comes back once the pause is over counts for a month that may come before it ends. */
const withoutPause = (plan: Plan) => ({ ...plan, suspended: undefined })

export const WITHOUT = 'Você não tem plano de saúde neste vínculo.'

/** Nobody asks for a second change while one is being decided: whichever came last would undo the other. */
export function refuseMeanwhile({ link }: Request, person: Person) {
  const [other] = mudamOPlano.flatMap(kind => pendingOf(person, kind, link))
  if (other)
    refuse(`A solicitação nº ${other.id} sobre o seu plano está em análise. Espere por ela ou desista dela.`)
}

export const isModality = (text: string): text is keyof typeof modalidades => Object.hasOwn(modalidades, text)
