import * as contract from '../../../../src/areas/attendance/leader/authorisations/contract.ts'
import { waits } from '../../../frame/waiting.ts'
import { inView, teamOf } from '../../../people/team.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'
import { authorisations, decide } from '../authorisations.ts'
import { headerOf, type Servant } from '../who.ts'
import './who.ts'

const askedOf = (team: Servant[]) =>
  team.flatMap(servant =>
    authorisations.of(servant.link.registration).map(authorisation => ({ servant, authorisation })),
  )

waits(
  'AutorizacoesLider',
  caller =>
    askedOf(inView(caller).team).filter(({ authorisation: { state } }) => state === 'Em Análise').length,
)
/** What waits: the next day first. What is decided: the newest request first. */
answer(contract.CarregarDadosSolicitacao, ({ Decididas }, caller) => ({
  ListaFiltrada: askedOf(inView(caller).team)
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
    askedOf(teamOf(caller)).find(({ authorisation }) => authorisation.id === id) ??
    refuse('Este pedido não existe mais.')
  const state = Deferido ? 'Deferido' : 'Indeferido'
  if (authorisation.state !== 'Em Análise') refuse('Este pedido já foi decidido.')
  together(() => decide(servant.link.registration, authorisation, state, motivo.trim()))
  return {}
})
