import { ref } from 'vue'
import { client } from '../../../app/client.ts'
import { CriarCurriculo } from '../../../app/onboarding/contract.ts'
import { open } from '../../../runtime/navigation.ts'
import { refused, useServer } from '../../../runtime/server.ts'
import { BancoTalentos } from '../curriculum/contract.ts'
import { GetCurriculo, Oportunidades } from './contract.ts'

/** The way from the opportunities to the person's curriculum; whoever has none is offered one. */
export function useMeuCurriculo() {
  const call = useServer()
  const showModalCriarCurriculo = ref(false)
  return {
    showModalCriarCurriculo,
    async ModalCriarCurriculo({ Selvan = false } = {}) {
      const reply = await call(GetCurriculo, { cpf: client.UserCPF }).catch(
        refused(() => {
          showModalCriarCurriculo.value = true
        }),
      )
      if (reply)
        await open(BancoTalentos, { IdCurriculoParam: reply.response.IdCurriculo, ...(Selvan && { Selvan }) })
    },
    async criar() {
      const { idCurriculo } = await call(Oportunidades.uses(CriarCurriculo), { cpf: client.UserCPF })
      await open(BancoTalentos, { IdCurriculoParam: idCurriculo })
    },
  }
}
