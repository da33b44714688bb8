import * as contract from '../../../../src/areas/attendance/leader/authorisations/contract.ts'
import { waits } from '../../../frame/waiting.ts'
import { holderOf } from '../../../people/colleagues.ts'
import type { Unit } from '../../../people/people.ts'
import { belongs, inView, unitsLedBy } from '../../../people/team.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'
import { authorisations, decide } from '../authorisations.ts'
import { headerOf } from '../who.ts'
import './who.ts'

/** What was asked for about days on which somebody works in these units for the caller. */
const askedIn = (units: Unit[], { person }: Caller) =>
  authorisations
    .owned()
    .map(([registration, authorisation]) => ({ servant: holderOf(registration)!, authorisation }))
    .filter(({ servant, authorisation: { date } }) => belongs(servant, units, person, date))

waits(
  'AutorizacoesLider',
  caller =>
    askedIn(inView(caller).shown, caller).filter(({ authorisation: { state } }) => state === 'Em Análise')
      .length,
)
/** What waits: the next day first. What is decided: the newest request first. */
answer(contract.CarregarDadosSolicitacao, ({ Decididas }, caller) => ({
  ListaFiltrada: askedIn(inView(caller).shown, caller)
    .filter(({ authorisation: { state } }) => Decididas !== (state === 'Em Análise'))
    .sort(({ authorisation: one }, { authorisation: other }) =>
      Decididas ? other.asked.localeCompare(one.asked) : one.date.localeCompare(other.date),
    )
    .map(({ servant, authorisation: { id, date, details, state, reason } }) => ({
      Id: id,
      Servidor: headerOf(servant),
      Data: date,
      DetalhePedido: details,
      Situacao: state,
      Motivo: reason,
    })),
}))
answer(contract.PutFrequenciaAvaliacaoSolicitacaoDNU, ({ Request: { id, Deferido, motivo } }, caller) => {
  const { servant, authorisation } =
    askedIn(unitsLedBy(caller.link), caller).find(({ authorisation }) => authorisation.id === id) ??
    refuse('Este pedido não existe mais.')
  const state = Deferido ? 'Deferido' : 'Indeferido'
  if (authorisation.state !== 'Em Análise') refuse('Este pedido já foi decidido.')
  together(() => decide(servant.link.registration, authorisation, state, motivo.trim()))
  return {}
})
