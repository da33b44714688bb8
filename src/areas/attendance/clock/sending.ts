import type { Ref } from 'vue'
import { client } from '../../../app/client.ts'
import { GetDescricaoTipoEvento } from '../../../app/text/codes.ts'
import { formatDate } from '../../../app/text/formats.ts'
import { REFUSED } from '../../../runtime/contract.ts'
import { Fault, GONE } from '../../../runtime/faults.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { useServer } from '../../../runtime/server.ts'
import { FrequenciaEventoItemRec, type RegistroFrequenciaRec } from '../records.ts'
import { RegistrarEvento } from './contract.ts'

export const nomeDe = (Tipo: string) => GetDescricaoTipoEvento(Tipo).toLowerCase()
function dizerRegistrado(Tipo: string, Hora: string) {
  const feito = ['ENT', 'SAI'].includes(Tipo) ? 'registrada' : 'registrado'
  showMessage(`${GetDescricaoTipoEvento(Tipo)} ${feito} às ${Hora.slice(0, 5)}`, 'Success')
}

/** Registers an event, and finds out what became of one whose answer was lost: people must know whether it counts. */
export function useEnvio(
  hoje: Ref<string>,
  registroDia: Ref<RegistroFrequenciaRec | undefined>,
  recarregar: () => Promise<unknown>,
) {
  const call = useServer()
  const ultimo = () => registroDia.value?.Eventos.at(-1)
  /** What was sent when nobody could say what became of it, and on which day. */
  let semResposta: { Tipo: string; dia: string } | undefined

  async function enviar(TipoEvento: string) {
    try {
      const evento = { Matricula: client.UserGrMatricula, TipoEvento }
      return (await call(RegistrarEvento, evento, { left: 'Ponto registrado' })).Hora
    } catch (fault) {
      if ((fault as Error).name === GONE) throw fault
      // It may have arrived all the same: what the day holds by now tells.
      await recarregar().catch(() => {
        if ((fault as Error).name === REFUSED) throw fault
        semResposta = { Tipo: TipoEvento, dia: hoje.value }
        throw new Fault(
          'Não recebemos a confirmação. Quando a conexão voltar, veja em “Registrar ponto” o que ficou registrado.',
        )
      })
      const chegou = ultimo()
      if (chegou?.Tipo !== TipoEvento) throw fault
      return chegou.Hora
    }
  }
  return {
    async registrar(Tipo: string) {
      if (semResposta) {
        // What may have arrived is looked for first, and told as the day is read.
        await recarregar()
        if (ultimo()?.Tipo === Tipo) return
      }
      semResposta = undefined
      const Hora = await enviar(Tipo)
      // The day is read anew, but a network that fails just then must not have it asked for once more.
      if (ultimo()?.Tipo !== Tipo)
        registroDia.value?.Eventos.push({ ...FrequenciaEventoItemRec.empty(), Tipo, Hora })
      dizerRegistrado(Tipo, Hora)
    },
    /** Whenever the day was read anew. */
    esclarecer() {
      if (!semResposta || !registroDia.value) return
      const { Tipo, dia } = semResposta
      const chegou = ultimo()
      if (dia !== hoje.value)
        showMessage(`Confira na ficha se ficou o registro de ${formatDate(dia)}: ${nomeDe(Tipo)}.`, 'Warning')
      else if (chegou?.Tipo === Tipo) dizerRegistrado(Tipo, chegou.Hora)
      else showMessage(`O registro não chegou ao serviço: ${nomeDe(Tipo)}. Registre de novo.`, 'Warning')
      semResposta = undefined
    },
  }
}
