import { formatDate } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/attendance/authorisations/contract.ts'
import { podePedirAutorizacao } from '../../../src/areas/attendance/non-working-days.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { inDays, isoDateTime, now, today } from '../../runtime/clock.ts'
import { authorisations, authorisationsOf } from './authorisations.ts'
import { findDay } from './days.ts'
import { servantOf } from './who.ts'

answer(contract.CarregarAutorizacoes, (_, caller) => ({
  Response: authorisationsOf(servantOf(caller, {}).link)
    .map(({ id, date, details, state, reason }) => ({
      Id: id,
      Data: date,
      DetalhePedido: details,
      Situacao: state,
      Motivo: reason,
    }))
    .reverse(),
}))

answer(contract.PutFrequenciaIncluirSolicitacaoAutorizacao, ({ Request }, caller) => {
  const { link } = servantOf(caller, {})
  const { Data: date, DetalhePedido } = Request
  if (!/^\d{4}-\d\d-\d\d$/.test(date)) refuse('Informe o dia.')
  if (date < today() || date > inDays(365)) refuse('Informe um dia entre hoje e daqui a um ano.')
  const { flags, rests } = findDay(link, date)
  if (!rests) refuse(`${formatDate(date)} é dia útil: você não precisa de autorização.`)
  const details = DetalhePedido.trim() || refuse('Conte por que precisa trabalhar neste dia.')
  if (!podePedirAutorizacao(flags))
    refuse(
      flags.some(({ Tipo }) => ['AUT', 'SOL'].includes(Tipo))
        ? `Você já pediu autorização para ${formatDate(date)}.`
        : `Neste dia não se pede autorização: ${flags[0]!.Hint}.`,
    )
  authorisations.add(link.registration, {
    date,
    details,
    state: 'Em Análise',
    reason: '',
    asked: isoDateTime(now()),
  })
  return {}
})
