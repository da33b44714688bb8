import { formatMonth } from '../../../../src/app/text/formats.ts'
import * as contract from '../../../../src/areas/attendance/leader/reopening/contract.ts'
import { holderOf } from '../../../people/colleagues.ts'
import type { Link } from '../../../people/people.ts'
import { belongs, inMonth, unitsLedBy } from '../../../people/team.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { isoDateTime, now } from '../../../runtime/clock.ts'
import type { Kept } from '../../../runtime/store.ts'
import { monthsOf, situationOf } from '../months.ts'
import { headerOf, type Servant } from '../who.ts'
import { MOST_MONTHS, type Reopening, reopenings } from './reopenings.ts'
import { servantIn } from './who.ts'

const asReply = (servant: Servant, { id, month, reason, state }: Kept<Reopening>) =>
  contract.GetFrequenciaReaberturafichaResponseRec({
    Id: id,
    Servidor: headerOf(servant),
    Competencia: month,
    Motivo: reason,
    SituacaoSolicitacao: state,
    Despacho: state === 'INDEFERIDO' ? `Fichas de mais de ${MOST_MONTHS} meses não são reabertas.` : '',
  })

function mustBeClosed(link: Link, month: string) {
  if (!monthsOf(link).includes(month)) refuse('Esta ficha não existe.')
  if (situationOf(link, month) !== 'HOM') refuse(`A ficha de ${formatMonth(month)} já está aberta.`)
}

/** What is open about a sheet: a draft, or a request that nobody has decided yet. */
const openFor = (registration: string, month: string) =>
  reopenings
    .of(registration)
    .find(reopening => reopening.month === month && ['RASCUNHO', 'EM_ANALISE'].includes(reopening.state))

answer(contract.GetDadosSolicitar, ({ Matricula, Competencia }, caller) => {
  const servant = servantIn(caller, Matricula, Competencia)
  mustBeClosed(servant.link, Competencia)
  const found = openFor(servant.link.registration, Competencia)
  return {
    IsRascunho: found?.state === 'RASCUNHO',
    IsSolicitacaoEmAndamento: found?.state === 'EM_ANALISE',
    Response: found ? [asReply(servant, found)] : [],
  }
})

/** Keeps a draft for a sheet; there is one at the most, and none beside a request that is under way. */
function keepDraft(caller: Caller, Matricula: string, month: string, reason: string) {
  const { link } = servantIn(caller, Matricula, month)
  mustBeClosed(link, month)
  const { registration } = link
  const found = openFor(registration, month)
  if (found?.state === 'EM_ANALISE') refuse('Já há um pedido de reabertura em análise para esta ficha.')
  return found
    ? reopenings.change(registration, { ...found, reason })
    : reopenings.add(registration, { registration, month, reason, state: 'RASCUNHO', asked: '' })
}
function send(draft: Kept<Reopening>) {
  if (!draft.reason.trim()) refuse('Escreva o motivo da reabertura.')
  reopenings.change(draft.registration, { ...draft, state: 'EM_ANALISE', asked: isoDateTime(now()) })
  return {}
}

answer(contract.PutFrequenciaReaberturaFicha, ({ Matricula, Competencia, Request }, caller) => ({
  Id: keepDraft(caller, Matricula, Competencia, Request.motivo).id,
}))
answer(contract.EnviarReabertura, ({ Matricula, Competencia, Motivo, IsCiente }, caller) => {
  if (!IsCiente) refuse('Para enviar, declare que tem ciência da legislação.')
  if (!Motivo.trim()) refuse('Escreva o motivo da reabertura.')
  return send(keepDraft(caller, Matricula, Competencia, Motivo))
})

/** Those of all units: the screen names none, and nobody would look for a draft under another team. */
answer(contract.GetDadosListar, (_, caller) => {
  const led = unitsLedBy(caller.link)
  return {
    Response: reopenings
      .all()
      .flatMap(found => {
        const servant = holderOf(found.registration)!
        return belongs(servant, led, caller.person, ...inMonth(found.month)) ? [asReply(servant, found)] : []
      })
      .reverse(),
  }
})

function find(caller: Caller, id: number) {
  const found =
    reopenings.all().find(reopening => reopening.id === id) ?? refuse('Este pedido não existe mais.')
  servantIn(caller, found.registration, found.month)
  return ['RASCUNHO', 'EM_ANALISE'].includes(found.state) ? found : refuse('Este pedido já foi decidido.')
}
answer(contract.PostFrequenciaReaberturaFicha, ({ Request: { Id, Motivo, Enviar } }, caller) => {
  const found = find(caller, Id)
  if (!Motivo.trim()) refuse('Escreva o motivo da reabertura.')
  if (Enviar && found.state !== 'RASCUNHO') refuse('Este pedido já foi enviado.')
  const changed = reopenings.change(found.registration, { ...found, reason: Motivo })
  return Enviar ? send(changed) : {}
})
for (const operation of [contract.DeleteReabertura, contract.DeleteRascunho])
  answer(operation, ({ id }, caller) => {
    // It is gone, as it should be.
    if (!reopenings.all().some(reopening => reopening.id === id)) return {}
    const { state } = find(caller, id)
    if (operation === contract.DeleteRascunho && state !== 'RASCUNHO')
      refuse('Este pedido já foi enviado. Se quiser, desista dele na lista de reaberturas.')
    reopenings.delete(id)
    return {}
  })
