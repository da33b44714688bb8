import { mesDoPlano, modalidades } from '../../../src/areas/health-plan/month.ts'
import {
  GetBeneficioSaudeSuplementarResponseRec,
  ListaRegistroDependenteItemRec,
  PlanoAtualRec,
} from '../../../src/areas/health-plan/records.ts'
import { dependants } from '../../people/family.ts'
import { healthCostOf, latestHealthPlanOf } from '../../people/health.ts'
import { nextPaid } from '../../people/pay-months.ts'
import type { Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { today } from '../../runtime/clock.ts'

/** The plan on which requests build: the one that was granted last, also when it only begins. */
export const planOf = (registration = '') => latestHealthPlanOf(registration, today().slice(0, 7))
export type Plan = NonNullable<ReturnType<typeof planOf>>
export const isSuspended = ({ suspended }: Plan) => Boolean(suspended && !suspended.until)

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
  const month = [first, nextPaid()].sort()[1]!
  const Ressarcimento = isSuspended(plan) ? 0 : healthCostOf(withoutPause(plan), month).refund
  const family = dependants.of(person.cpf)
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
      ? `O pagamento de ${plan.suspended!.year} não foi comprovado. Até lá, nada volta com o seu pagamento.`
      : '',
    AnoPendente: isSuspended(plan) ? plan.suspended!.year : '',
    AnosComprovados: plan.proved,
  })
}
/** What comes back once the pause is over counts for a month that may come before it ends. */
const withoutPause = (plan: Plan) => ({ ...plan, suspended: undefined })

export const dependentesOf = (person: Person) =>
  dependants.of(person.cpf).map(({ cpf, name, birth, kinship }) =>
    ListaRegistroDependenteItemRec({
      DaNasc: birth.replaceAll('-', ''),
      Nome: name,
      NuCPF: cpf,
      Parentesco: kinship,
    }),
  )

export const isModality = (text: string): text is keyof typeof modalidades => Object.hasOwn(modalidades, text)
