import { computed } from 'vue'
import { leaveFor, stepOf } from '../../../app/filing/steps.ts'
import { useTyped } from '../../../app/page/typed.ts'
import { telefoneDe } from '../../../app/people/phone.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { useDataAction, useServer } from '../../../runtime/server.ts'
import { diaEHora } from '../days.ts'
import {
  CarregarOriginal,
  CarregarPericiado,
  ListarPericias,
  type PericiaReconsideracaoPasso1,
  PostPericiasReconsideracoes,
  reconsiderationSteps,
} from './contract.ts'
import type { PericiaRec } from './records.ts'

/** The reconsideration that the person is asking for. What they have typed is for one examination, whichever tab it is in. */
export function useReconsideration(screen: typeof PericiaReconsideracaoPasso1) {
  const { IdPericia } = useInputs(screen)
  if (!IdPericia) void open(ListarPericias, {}, { replace: true })
  const empty = { Justificativa: '', Telefone: undefined as string | undefined, Data: '', HoraInicio: 0 }
  const { typed, sent } = useTyped(`reconsideracao-${IdPericia}`, empty)

  const original = useDataAction(CarregarOriginal, {
    start: Boolean(IdPericia),
    inputs: () => ({ IdPericia }),
  })
  /** One of the person's phones, until they type another. */
  const telefone = computed({
    get() {
      const [seu] = original.outputs.Telefones
      return typed.Telefone ?? (seu ? seu.Ddd + seu.Numero : '')
    },
    set: digitos => {
      typed.Telefone = digitos
    },
  })
  const call = useServer()
  async function jaPedida() {
    const { RecursosReconsideracoes } = (
      await call(CarregarPericiado, { Pericia: original.outputs.Response })
    ).Response
    const isMinha = ({ Agendamento: { Data, HoraInicio } }: PericiaRec) =>
      Data === typed.Data && HoraInicio === typed.HoraInicio
    return RecursosReconsideracoes.some(isMinha) && {}
  }
  const passo = stepOf('Pedir reconsideração', reconsiderationSteps, screen, {
    start: ListarPericias,
    inputs: { IdPericia },
    load: original,
    async send() {
      const { Ddd, Numero } = telefoneDe(telefone.value)
      const Request = {
        PericiaOriginal: original.outputs.Response.Original,
        Justificativa: typed.Justificativa,
        Contato: { Ddd: Number(Ddd), Telefone: Number(Numero) },
        Data: typed.Data,
        HoraInicio: typed.HoraInicio,
      }
      const done = `Reconsideração pedida. Sua avaliação será em ${diaEHora(typed.Data, typed.HoraInicio)}.`
      await call(PostPericiasReconsideracoes, { Request }, { alreadyDone: jaPedida, done, sent })
      await leaveFor(reconsiderationSteps, ListarPericias)
    },
  })
  return { passo, typed, telefone, original }
}
