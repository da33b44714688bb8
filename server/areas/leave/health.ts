import { latestOf } from '../../../src/app/text/days.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import { type Crianca, PLANO_DE_SAUDE, temBeneficio } from '../../../src/areas/leave/birth/rules.ts'
import { said } from '../../filing/said.ts'
import { filledIn } from '../../filing/samples.ts'
import {
  addRequest,
  conclude,
  dispatch,
  type Request,
  requestsOf,
  updateRequest,
} from '../../filing/store.ts'
import { changeHealthPlan, latestHealthPlanOf } from '../../people/health.ts'
import { escaped } from '../../people/inbox.ts'
import { nextPaid } from '../../people/pay-months.ts'
import type { Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { today } from '../../runtime/clock.ts'
import { together } from '../../runtime/store.ts'
import { isAbout } from './leaves.ts'

/** The plan of whoever asks for a leave, into which a child may come with it, unless it is about to end. */
export function planOf({ link }: Request) {
  const plan = latestHealthPlanOf(link, today().slice(0, 7))
  return plan?.until ? undefined : plan
}

/** The requests by which children come into the health plan go with the leave that asks for them. */
const requestsWith = (leave: Request, person: Person) =>
  requestsOf(person).filter(
    request => request.kind === 'QXCADCON' && request.state === 'EM_ANALISE' && isAbout(request, leave),
  )

/** Files one for each child, or none. A leave that is sent again after a correction brings its own anew. */
export const askForHealthPlan = (leave: Request, children: Crianca[], person: Person) =>
  together(() => {
    dropHealthPlan(leave, person, `a licença nº ${leave.id} foi enviada outra vez`)
    const plan = planOf(leave)
    for (const child of children.filter(child => temBeneficio(child, PLANO_DE_SAUDE)))
      addRequest(person, {
        kind: 'QXCADCON',
        link: leave.link,
        state: 'EM_ANALISE',
        metadata: filledIn({
          QXCODREQLIC: String(leave.id),
          NODEPSAU: child.Nome,
          CPFDEPEN: child.Cpf,
          PAREPLASAU: child.Parentesco,
          DTNASDEPEN: formatDate(child.Nascimento),
          OPEPLASAU: plan?.operator ?? '',
          PLASACONT: plan?.name ?? '',
        }),
        attachments: leave.attachments.filter(({ document }) => String(document) === child.Termo),
        dispatches: [dispatch('Solicitação recebida.', 'Recebimento')],
      })
  })

/** Whether a child's request for the health plan still waits: it can be given up by itself. */
export const isInPlan = (leave: Request, person: Person, { Cpf }: Crianca) =>
  requestsWith(leave, person).some(request => said(request, 'CPFDEPEN') === Cpf)

const outcomes = { DEFERIDO: 'deferida', INDEFERIDO: 'indeferida' }
/** They are granted or refused as the leave is. */
export function decideHealthPlan(leave: Request, person: Person, state: keyof typeof outcomes) {
  const asked = requestsWith(leave, person)
  if (state === 'DEFERIDO') bringIn(leave, asked)
  const how = outcomes[state]
  for (const request of asked) {
    const inclusion = `A inclusão de ${escaped(said(request, 'NODEPSAU'))} no plano de saúde foi <strong>${how}</strong>`
    conclude(request, state, `<p>${inclusion}, como a licença nº ${leave.id}, com a qual foi pedida.</p>`)
  }
}

/** Without their leave, nothing is left to decide. */
export function dropHealthPlan(
  leave: Request,
  person: Person,
  why = `a licença nº ${leave.id} foi cancelada`,
) {
  const text = `<p>Cancelada, porque ${why}.</p>`
  for (const request of requestsWith(leave, person))
    updateRequest(request, {
      state: 'CANCELADO',
      dispatches: [...request.dispatches, dispatch(text, 'Cancelamento')],
    })
}

/** A child pays what the youngest in the plan pay. */
function bringIn(leave: Request, asked: Request[]) {
  const { link, modified } = leave
  const plan = planOf(leave)
  const cpfs = asked
    .map(request => whoIs(said(request, 'CPFDEPEN'))?.cpf ?? '')
    .filter(cpf => cpf && !plan?.dependants.some(each => each.cpf === cpf))
  if (!plan || !cpfs.length) return
  const fee = Math.min(plan.fee, ...plan.dependants.map(({ fee }) => fee))
  const first = latestOf(nextPaid(), plan.since.slice(0, 7))
  const children = cpfs.map(cpf => ({ cpf, fee, entered: modified }))
  changeHealthPlan(link, first, { ...plan, dependants: [...plan.dependants, ...children] })
}
