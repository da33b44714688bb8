import * as contract from '../../../../src/areas/attendance/leader/authorisations/contract.ts'
import { teamOf } from '../../../people/team.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { authorisations } from '../authorisations.ts'
import { headerOf } from '../who.ts'
import './who.ts'

/** What the team has asked for, the next day first. */
const askedOf = (caller: Caller) =>
  teamOf(caller)
    .flatMap(servant =>
      authorisations.of(servant.link.registration).map(authorisation => ({ servant, authorisation })),
    )
    .sort((one, other) => one.authorisation.date.localeCompare(other.authorisation.date))

answer(contract.CarregarDadosSolicitacao, ({ Decididas }, caller) => ({
  ListaFiltrada: askedOf(caller)
    .filter(({ authorisation: { state } }) => Decididas !== (state === 'Em Análise'))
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
    askedOf(caller).find(({ authorisation }) => authorisation.id === id) ??
    refuse('Este pedido não existe mais.')
  if (authorisation.state !== 'Em Análise') refuse('Este pedido já foi decidido.')
  authorisations.change(servant.link.registration, {
    ...authorisation,
    state: Deferido ? 'Deferido' : 'Indeferido',
    reason: motivo.trim(),
  })
  return {}
})
