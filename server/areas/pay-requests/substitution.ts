import { readRows, toFields } from '../../../src/app/filing/rows.ts'
import { daysBetween, inYears } from '../../../src/app/text/days.ts'
import { formatPeriod } from '../../../src/app/text/formats.ts'
import * as substitution from '../../../src/areas/pay-requests/substitution/contract.ts'
import {
  arePaidOnce,
  erroDoPeriodo,
  OUTRO,
  overlap,
} from '../../../src/areas/pay-requests/substitution/periods.ts'
import { periodos } from '../../../src/areas/pay-requests/substitution/request-kinds.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import {
  asDraft,
  claimsOf,
  codeInHand,
  findOpen,
  isClaim,
  linkIn,
  type Request,
  requestsOf,
  rulesFor,
  startOf,
  unfinishedOf,
} from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { payOnce, withNextPay } from '../../people/allowances.ts'
import { servedUntil } from '../../people/link-facts.ts'
import type { Link, Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

const KIND = 'QXPAGSUB'

/** After five years, nothing can be claimed any more. */
offer('PagamentoSubstituicao', ({ link }) => !link || inYears(servedUntil(link), 5) >= today())

answer(substitution.GetDadosInicio, (_, session) => {
  const [open] = unfinishedOf(session, [KIND])
  return {
    RascunhoCodigo: String(open?.id ?? ''),
    TemPreparacao: open?.state === 'EM_PREPARACAO',
    Solicitacoes: startOf(session, [KIND]),
  }
})

/** What a post pays in a month. */
const payOf: Record<string, number> = {
  'FCE 1.07': 1420,
  'FCE 1.10': 2180,
  'FCE 1.13': 4210,
  'FCE 1.15': 5690,
  'CCE 1.10': 3630,
  'CCE 1.13': 7020,
  'CCE 1.15': 9480,
  'CCE 1.17': 12170,
}
const difference = 'Diferença entre a remuneração do cargo e a minha'
const share = 'Minha remuneração e 60% do cargo em comissão'
const whole = 'Remuneração integral do cargo em comissão'
const posts = Object.keys(payOf).map(Nome => ({
  Nome,
  OpcoesRemuneracao: Nome.startsWith('FCE') ? [difference] : [share, whole],
}))
answer(substitution.GetDadosCargos, () => ({ CargosComissao: posts }))

const reason = (textoResumido: string, textoOriginal: string, textoExplicativo: string) => ({
  textoOriginal,
  textoResumido,
  textoExplicativo,
})
const reasons = [
  reason('Férias', 'Férias do titular', 'Vale cada dia das férias, também de uma parcela só.'),
  reason(
    'Licença ou afastamento',
    'Licença ou afastamento legal do titular',
    'Licenças para tratar da saúde, maternidade, paternidade, capacitação e outras previstas em lei.',
  ),
  reason(
    'Viagem a serviço',
    'Afastamento do titular da sede, a serviço',
    'Só quando a viagem impediu o titular de exercer o cargo.',
  ),
  reason(
    'Cargo vago',
    'Vacância do cargo até a posse do novo titular',
    'Vale do dia da exoneração até a véspera da posse de quem assumiu.',
  ),
  reason(OUTRO, OUTRO, 'Diga qual foi. A gestão de pessoas pode pedir um comprovante.'),
]
const periodsOf = ({ metadata }: Request) => readRows(metadata, periodos).map(row => toFields(periodos, row))
const limitsOf = (person: Person, link?: Link) => ({
  PrimeiroDia: link?.since ?? '',
  UltimoDia: link ? servedUntil(link) : today(),
  PeriodosPedidos: requestsOf(person)
    .filter(request => request.kind === KIND && isClaim(request))
    .flatMap(request => periodsOf(request).map(period => ({ CodigoRequerimento: request.id, ...period }))),
})
answer(substitution.GetDadosMotivos, (_, caller) => ({
  ...asDraft(findOpen(caller.person, codeInHand(substitution.GetDadosMotivos, caller))),
  MotivoSubstituicaoOpcoes: reasons,
  ...limitsOf(caller.person, caller.link),
}))

/** One person at a time stands in for somebody. */
function refuseOther(request: Request, holder: string) {
  const others = claimsOf(KIND)
    .filter(({ cpf, metadata }) => {
      const its = getValorItem(metadata, 'QXCPFTITSUB').replace(/\D/g, '')
      return cpf !== request.cpf && its === holder && !getValorItem(metadata, 'QXCARVAGSUB')
    })
    .flatMap(periodsOf)
  const taken = others.find(other => periodsOf(request).some(period => overlap(period, other)))
  if (taken)
    refuse(
      `Outra pessoa já pediu o pagamento por substituir este titular de ${formatPeriod(taken.DataInicio, taken.DataFim)}.`,
    )
}
rulesFor([KIND], {
  filed(request, person) {
    const said = (code: string) => getValorItem(request.metadata, code)
    const post = posts.find(({ Nome }) => Nome === said('QXCARCOMSUB'))
    if (!post?.OpcoesRemuneracao.includes(said('QXOPREMSUB'))) refuse('Confira o cargo e a remuneração.')
    const holder = whoIs(said('QXCPFTITSUB'))
    if (!said('QXCARVAGSUB') && (!holder || holder.cpf === person.cpf)) refuse('Informe o titular do cargo.')
    const periods = periodsOf(request)
    const limits = limitsOf(person, linkIn(request))
    const wrong = periods.map((_, at) => erroDoPeriodo(periods, at, limits)).find(Boolean)
    if (wrong) refuse(wrong)
    if (!arePaidOnce(periods, limits)) refuse('Confira os períodos: só contam dias que você já trabalhou.')
    if (holder && !said('QXCARVAGSUB')) refuseOther(request, holder.cpf)
  },
  next: withNextPay,
  granted(request) {
    const said = (code: string) => getValorItem(request.metadata, code)
    const days = periodsOf(request).reduce(
      (sum, { DataInicio, DataFim }) => sum + daysBetween(DataInicio, DataFim) + 1,
      0,
    )
    const monthly = payOf[said('QXCARCOMSUB')]! * (said('QXOPREMSUB') === share ? 0.6 : 1)
    const amount = (monthly * days) / 30
    payOnce(request.link, 'Pagamento de substituição', { amount, taxed: true })
  },
})
