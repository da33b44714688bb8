import { isClaim, type Request, requestsOf } from '../../filing/store.ts'
import { permit } from '../../frame/permissions.ts'
import { hasLeft } from '../../people/last-day.ts'
import type { Link, Person } from '../../people/people.ts'

interface Who {
  person: Person
  link?: Link
}

export const REFUSAL = 'O auxílio-moradia é para servidores em atividade e ex-servidores.'
export const hasHousing = ({ person, link }: Who) =>
  Boolean(link && ((link.status === 'Ativo' && !hasLeft(link)) || person.formerServant))
permit(['MoradiaHome', 'MoradiaHomeExServidor'], hasHousing, REFUSAL)

/** The benefit that the person receives under this link. */
export const benefitOf = ({ person, link }: Who) =>
  requestsOf(person).find(
    request =>
      request.kind === 'AUX' && request.link === link?.registration && request.state.startsWith('DEFERIDO'),
  )

/** The day on which it was granted, whatever has changed about the request since. */
export const grantedOn = ({ dispatches, modified }: Request) =>
  (dispatches.findLast(({ tarefaExecutada }) => tarefaExecutada === 'Análise')?.dataInicio ?? modified).slice(
    0,
    10,
  )

/** The day on which the person got the benefit that they receive under this link. */
export function grantedTo(who: Who) {
  const benefit = benefitOf(who)
  return benefit && grantedOn(benefit)
}

/** One benefit at a time, under whichever link: a second one would pay for the same home. */
const claimOf = ({ person }: Who) =>
  requestsOf(person).find(request => request.kind === 'AUX' && isClaim(request))

/** The kinds of request that somebody may begin now. */
export function servicesFor(who: Who) {
  if (who.person.formerServant) return ['RCM']
  if (benefitOf(who)) return ['IMV', 'MIA', 'RCM']
  return claimOf(who) ? ['IMV'] : ['AUX', 'IMV']
}

/** Why somebody can't begin a request of this kind; nothing when they can. */
export function objectionTo(kind: string, who: Who) {
  if (servicesFor(who).includes(kind)) return
  if (kind === 'AUX')
    return claimOf(who)?.state === 'EM_ANALISE'
      ? 'A sua solicitação de auxílio-moradia ainda está em análise.'
      : 'Você já recebe o auxílio-moradia.'
  if (claimOf(who)?.state.startsWith('DEFERIDO'))
    return 'O seu auxílio-moradia é de outro vínculo. Use aquele vínculo para pedir isto.'
  return 'Isto fica disponível quando o seu auxílio-moradia for concedido.'
}
