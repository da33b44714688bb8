import { reactive, watch } from 'vue'
import { client } from '../../../app/client.ts'
import { stepOf } from '../../../app/filing/steps.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { fromJson, toJson } from '../../../runtime/record.ts'
import { bookingSteps, ListarPericias, PericiaAgendamentoPasso1 } from './contract.ts'
import { AgendamentoReagendamentoRec } from './records.ts'

/** The booking under way, as each step takes it over and hands it on. */
export function useBooking(screen: Screen) {
  const AgendamentoReagendamento = reactive(fromJson(AgendamentoReagendamentoRec, client.JsonPericia))
  const isFirst = screen === PericiaAgendamentoPasso1
  const given = isFirst ? useInputs(PericiaAgendamentoPasso1).IdAtestadoWeb : ''
  // One certificate's choices are not another's. Its id reads differently each time, but then the booking starts afresh.
  if (given && given !== AgendamentoReagendamento.IdAtestadoWeb)
    Object.assign(AgendamentoReagendamento, AgendamentoReagendamentoRec({ IdAtestadoWeb: given }))
  if (!AgendamentoReagendamento.IdAtestadoWeb) void open(ListarPericias, {}, { replace: true })

  const keep = () => {
    client.JsonPericia = toJson(AgendamentoReagendamentoRec, AgendamentoReagendamento)
  }
  const stop = watch(AgendamentoReagendamento, keep, { immediate: true, flush: 'sync' })

  const Request = AgendamentoReagendamento.RequestAutoAgendar
  function semHorario() {
    Object.assign(Request.HorarioSelecionado, { HoraInicio: 0, HoraFim: 0 })
  }
  function semData() {
    Object.assign(AgendamentoReagendamento, { DataSelecionada: '', NomeLocal: '', EnderecoLocal: '' })
    Object.assign(Request, { Data: '', IdLocal: 0 })
    semHorario()
  }
  return {
    passo: stepOf('Agendar perícia', bookingSteps, screen, { start: ListarPericias }),
    AgendamentoReagendamento,
    Request,
    semHorario,
    semData,
    /** Nothing of it stays once it is booked. */
    concluir() {
      stop()
      client.JsonPericia = ''
    },
  }
}
