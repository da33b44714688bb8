import { useTyped } from '../../../app/page/typed.ts'
import { telefoneDe } from '../../../app/people/phone.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { useDataAction, useServer } from '../../../runtime/server.ts'
import { diaEHora } from '../days.ts'
import { leaveFor, stepOf } from '../steps.ts'
import {
  CarregarOriginal,
  ListarPericias,
  PericiaReconsideracaoPasso1,
  PostPericiasReconsideracoes,
  reconsiderationSteps,
} from './contract.ts'

/** The reconsideration that the person is asking for. What they have typed is for one examination. */
export function useReconsideration(screen: Screen) {
  const empty = { Numero: 0, Justificativa: '', Telefone: '', Data: '', HoraInicio: 0 }
  const { typed, sent } = useTyped('reconsideracao', { ...empty, IdPericia: '' })
  const given = screen === PericiaReconsideracaoPasso1 && useInputs(PericiaReconsideracaoPasso1).IdPericia
  if (given) typed.IdPericia = given
  if (!typed.IdPericia) void open(ListarPericias, {}, { replace: true })

  const original = useDataAction(CarregarOriginal, {
    start: Boolean(typed.IdPericia),
    inputs: () => ({ IdPericia: typed.IdPericia }),
    after({ Response, Telefones }) {
      if (typed.Numero !== Response.Id) Object.assign(typed, empty, { Numero: Response.Id })
      if (!typed.Telefone && Telefones[0]) typed.Telefone = Telefones[0].Ddd + Telefones[0].Numero
    },
  })
  const call = useServer()
  const passo = stepOf('Pedir reconsideração', reconsiderationSteps, screen, {
    start: ListarPericias,
    load: original,
    async send() {
      const { Ddd, Numero } = telefoneDe(typed.Telefone)
      const Request = {
        PericiaOriginal: original.outputs.Response.Original,
        Justificativa: typed.Justificativa,
        Contato: { Ddd: Number(Ddd), Telefone: Number(Numero) },
        Data: typed.Data,
        HoraInicio: typed.HoraInicio,
      }
      const done = `Reconsideração pedida. Sua avaliação será em ${diaEHora(typed.Data, typed.HoraInicio)}.`
      await call(PostPericiasReconsideracoes, { Request }, { done, sent })
      await leaveFor(reconsiderationSteps, ListarPericias)
    },
  })
  return { passo, typed, original }
}
