import { latestOf } from '../../../src/app/text/days.ts'
import { digitsOf } from '../../../src/app/text/text.ts'
import * as contract from '../../../src/areas/health-plan/contract.ts'
import { comprovacaoDe, saidaDe } from '../../../src/areas/health-plan/rules.ts'
import { emAnalise, sobreOPlano } from '../../../src/areas/health-plan/under-way.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { dateOf } from '../../filing/said.ts'
import { refuseSecond, rulesFor, startOf } from '../../filing/store.ts'
import { waits } from '../../frame/waiting.ts'
import { changeHealthPlan, healthPlans } from '../../people/health.ts'
import { nextPaid } from '../../people/pay-months.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { asPlanoAtual, beneficioOf, planOf, refuseMeanwhile, toProve, WITHOUT } from './benefit.ts'

// Each link has one of the two.
for (const screen of ['SaudeSuplementar2', 'SaudeSuplementar'])
  waits(screen, caller => {
    const registration = caller.link?.registration ?? ''
    const isProving = () => emAnalise(startOf(caller, sobreOPlano), registration).comprovacao
    return beneficioOf(caller.person, registration).MotivoSuspensao && !isProving() ? 1 : 0
  })
answer(contract.GetDados, (_, session) => ({
  BeneficioSaude: beneficioOf(session.person, session.link?.registration),
  Solicitacoes: startOf(session, sobreOPlano),
}))

/** Each kind of plan has one way out, and one to prove what was paid. These are the years that are proved so. */
function yearsFor(kind: string, registration = '') {
  const plan = planOf(registration) ?? refuse(WITHOUT)
  const current = asPlanoAtual(plan)
  const years = toProve(registration, plan).filter(({ Plano }) => comprovacaoDe(Plano) === kind)
  if (!years.length && ![saidaDe(current), comprovacaoDe(current)].includes(kind))
    refuse('O plano deste vínculo pede outro formulário. Comece outra vez em “Plano de saúde”.')
  return years
}
answer(contract.GetDadosQuitacaoRessarcimento, (_, { link }) => {
  if (!planOf(link?.registration)) refuse(WITHOUT)
  return {}
})
// Who changes the link at the first step hears there that the other plan is of another kind.
for (const [load, kind] of [
  [contract.GetDadosEncerrar, 'QXENCPLSAURES'],
  [contract.GetDadosEncerrarConvenio, 'QXENCPLSAUCNV'],
  [contract.GetDadosEncerrarQuitacao, 'QXENCPLSAUQUI'],
  [contract.GetDadosQuitacaoCnpj, 'QXQUIPLSAUCNPJ'],
  [contract.GetDadosQuitacao, 'QXQUIPLSAU'],
  [contract.GetDadosQuitacaoRegularizacao, 'QXREGPLSAU'],
] as const)
  answer(load, (_, { link }) => {
    yearsFor(kind, link?.registration)
    return {}
  })

rulesFor(['QXENCPLSAURES', 'QXENCPLSAUCNV', 'QXENCPLSAUQUI'], {
  filed(request, person) {
    refuseMeanwhile(request, person)
    yearsFor(request.kind, request.link)
    if (!dateOf(request, 'QXDTFIMPLASAU')) refuse('Informe a data de encerramento.')
  },
  granted(request) {
    const end = nextPaid(dateOf(request, 'QXDTFIMPLASAU'))
    changeHealthPlan(request.link, latestOf(nextPaid(), end))
  },
})

rulesFor(['QXQUIPLSAUCNPJ', 'QXQUIPLSAU', 'QXREGPLSAU'], {
  filed(request, person) {
    refuseSecond(request, person)
    const year = getValorItem(request.metadata, 'QXANOPLASAU')
    const paid =
      yearsFor(request.kind, request.link).find(({ Ano }) => Ano === year) ??
      refuse('Escolha um ano que ainda não foi comprovado.')
    const cnpj = getValorItem(request.metadata, 'QXCNPJOPE')
    if (request.kind === 'QXQUIPLSAUCNPJ' && digitsOf(cnpj) !== paid.Plano.Cnpj)
      refuse('Confira o CNPJ da instituição.')
  },
  granted({ link, metadata }) {
    const year = getValorItem(metadata, 'QXANOPLASAU')
    const until = nextPaid()
    // Also of the plan that still runs while the next one, granted already, has yet to begin.
    for (const plan of healthPlans.of(link)) {
      const { suspended } = plan
      const isOver = suspended && !suspended.until && suspended.year === year
      const proved = [...new Set([...plan.proved, year])].sort()
      healthPlans.change(link, { ...plan, proved, ...(isOver && { suspended: { ...suspended, until } }) })
    }
  },
})
