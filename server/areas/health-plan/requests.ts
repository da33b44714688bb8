import { typedDate } from '../../../src/app/text/validation.ts'
import * as contract from '../../../src/areas/health-plan/contract.ts'
import kinds from '../../../src/areas/health-plan/request-kinds.ts'
import { comprovacaoDe, saidaDe } from '../../../src/areas/health-plan/rules.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { refuseSecond, rulesFor, startOf } from '../../filing/store.ts'
import { changeHealthPlan, healthPlans } from '../../people/health.ts'
import { nextPaid } from '../../people/pay-months.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { asPlanoAtual, beneficioOf, type Plan, planOf } from './benefit.ts'

answer(contract.GetDados, (_, session) => ({
  BeneficioSaude: beneficioOf(session.person, session.link?.registration),
  Solicitacoes: startOf(session, Object.keys(kinds)),
}))

const WITHOUT = 'Você não tem plano de saúde neste vínculo.'
for (const load of [
  contract.GetDadosEncerrar,
  contract.GetDadosEncerrarConvenio,
  contract.GetDadosEncerrarQuitacao,
  contract.GetDadosQuitacaoRessarcimento,
])
  answer(load, (_, { person, link }) => {
    if (!planOf(link?.registration)) refuse(WITHOUT)
    return { BeneficioSaude: beneficioOf(person, link?.registration) }
  })

/** The years that were paid and not yet proved: the last whole one first, or the one that a suspended plan waits for. */
function yearsOf(registration: string, { proved, suspended }: Plan) {
  if (suspended && !suspended.until) return [suspended.year]
  const since = healthPlans.of(registration)[0]!.since
  const [now, first] = [Number(today().slice(0, 4)), Number(since.slice(0, 4))]
  const past = Array.from({ length: Math.min(5, now - first) }, (_, ago) => String(now - 1 - ago))
  return [...past, String(now)].filter(year => !proved.includes(year))
}
for (const load of [
  contract.GetDadosQuitacaoCnpj,
  contract.GetDadosQuitacao,
  contract.GetDadosQuitacaoRegularizacao,
])
  answer(load, (_, { person, link: { registration = '' } = {} }) => {
    const plan = planOf(registration) ?? refuse(WITHOUT)
    return { BeneficioSaude: beneficioOf(person, registration), Anos: yearsOf(registration, plan) }
  })

rulesFor(['QXENCPLSAURES', 'QXENCPLSAUCNV', 'QXENCPLSAUQUI'], {
  filed(request, person) {
    refuseSecond(request, person)
    const plan = planOf(request.link) ?? refuse(WITHOUT)
    if (saidaDe(asPlanoAtual(plan)) !== request.kind)
      refuse('O seu plano mudou desde que você começou. Comece outra vez em “Plano de saúde”.')
    if (!typedDate(getValorItem(request.metadata, 'QXDTFIMPLASAU'))) refuse('Informe a data de encerramento.')
  },
  granted({ link, metadata, modified }) {
    const end = typedDate(getValorItem(metadata, 'QXDTFIMPLASAU')).slice(0, 7)
    changeHealthPlan(link, [nextPaid(modified.slice(0, 10)), end].sort()[1]!)
  },
})

rulesFor(['QXQUIPLSAUCNPJ', 'QXQUIPLSAU', 'QXREGPLSAU'], {
  filed(request, person) {
    refuseSecond(request, person)
    const plan = planOf(request.link) ?? refuse(WITHOUT)
    if (comprovacaoDe(asPlanoAtual(plan)) !== request.kind)
      refuse('O seu plano mudou desde que você começou. Comece outra vez em “Plano de saúde”.')
    if (!yearsOf(request.link, plan).includes(getValorItem(request.metadata, 'QXANOPLASAU')))
      refuse('Escolha um ano que ainda não foi comprovado.')
  },
  granted({ link, metadata, modified }) {
    const plan = planOf(link)
    if (!plan) return
    const proved = [...new Set([...plan.proved, getValorItem(metadata, 'QXANOPLASAU')])].sort()
    const { suspended } = plan
    const isOver = suspended && !suspended.until && proved.includes(suspended.year)
    const until = nextPaid(modified.slice(0, 10))
    healthPlans.change(link, { ...plan, proved, ...(isOver && { suspended: { ...suspended, until } }) })
  },
})
