import { ref } from 'vue'
import { client } from '../../../app/client.ts'
import { CriarCurriculo } from '../../../app/onboarding/contract.ts'
import { open } from '../../../runtime/navigation.ts'
import { useServer } from '../../../runtime/server.ts'
import { BancoTalentos } from '../curriculum/contract.ts'
import { GetCurriculo, Oportunidades } from './contract.ts'

/** The way from the opportunities to the person's curriculum; whoever has none is offered one. */
export function useMeuCurriculo() {
  const call = useServer()
  const showModalCriarCurriculo = ref(false)
  return {
    showModalCriarCurriculo,
    async ModalCriarCurriculo({ Selvan = false } = {}) {
      const { IdCurriculo } = (await call(GetCurriculo, { cpf: client.UserCPF })).response
      if (IdCurriculo) await open(BancoTalentos, { IdCurriculoParam: IdCurriculo, ...(Selvan && { Selvan }) })
      else showModalCriarCurriculo.value = true
    },
    async criar() {
      const { idCurriculo } = await call(Oportunidades.uses(CriarCurriculo), { cpf: client.UserCPF })
      await open(BancoTalentos, { IdCurriculoParam: idCurriculo })
    },
  }
}
