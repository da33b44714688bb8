import { GetDescricaoTipoEvento } from '../../../src/app/text/codes.ts'
import * as contract from '../../../src/areas/attendance/clock/contract.ts'
import { proximosEventos } from '../../../src/areas/attendance/hours.ts'
import { semExpediente } from '../../../src/areas/attendance/non-working-days.ts'
import { RegistroPontoRec } from '../../../src/areas/attendance/records.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { isoDateTime, now, today } from '../../runtime/clock.ts'
import { changeDay, findDay } from './days.ts'
import { asRecord } from './replies.ts'
import { servantOf } from './who.ts'

answer(contract.Carregar, (_, caller) => {
  const registroDia = asRecord(findDay(servantOf(caller, {}).link, today()))
  const { Eventos, Ocorrencias, sinalizacoes: Sinalizacoes } = registroDia
  return { registroDia, registroFrequenciaHoje: RegistroPontoRec({ Eventos, Ocorrencias, Sinalizacoes }) }
})

const time = () => isoDateTime(now()).slice(11)
answer(contract.CarregarHora, () => ({ HoraAtual: time() }))
answer(contract.CarregarHoraAtual, () => ({ Timestamp: isoDateTime(now()), HoraAtual: time() }))

answer(contract.RegistrarEvento, ({ Matricula, TipoEvento }, caller) => {
  const { link } = servantOf(caller, { Matricula })
  const day = asRecord(findDay(link, today()))
  if (semExpediente(day)) refuse('Você não tem autorização para trabalhar hoje.')
  const next = proximosEventos(day.Eventos)
  if (!next.includes(TipoEvento))
    refuse(
      next.length
        ? `O próximo registro de hoje é: ${next.map(GetDescricaoTipoEvento).join(' ou ')}.`
        : 'Os registros de hoje já estão completos.',
    )
  const Hora = time()
  changeDay(link, today(), ({ events }) => ({
    events: [...events, { type: TipoEvento, time: Hora, by: 'SRV' }],
  }))
  return { Hora }
})
