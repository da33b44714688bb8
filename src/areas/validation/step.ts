import { computed, reactive, ref } from 'vue'
import { homePath, linkKind } from '../../app/catalogue/home.ts'
import { client } from '../../app/client.ts'
import { AlterarVinculoAtual } from '../../app/links/use.ts'
import { back, backTo, open, openPath } from '../../runtime/navigation.ts'
import { ifRefused, refused, useAction, useDataAction, useServer } from '../../runtime/server.ts'
import { type Tipo, wizards } from './contract.ts'
import { isDue, isLeaving, ownWizard, stepAt } from './entry.ts'
import { isSeen, setSeen } from './seen.ts'

/** One step: where the person stands, what is on record, and the ways on and back. */
export function useStep(tipo: Tipo, numero: number) {
  const { CarregarAcoes, passos } = wizards[tipo]
  const { Carregar, Atualizar } = passos[numero - 1]!
  const isLast = numero === passos.length

  const stays = !isLeaving() && isDue() && linkKind() === tipo
  // Another link's person may have another wizard, or nothing to validate.
  if (!stays && !isLeaving()) {
    if (isDue()) void open(ownWizard().passos[0]!.tela, {}, { replace: true })
    else void openPath(homePath(), { replace: true })
  }

  const load = useDataAction(Carregar, { start: stays && !isLast })
  /** Whether the person is at the right step. */
  const isHere = ref(false)
  const acoes = useDataAction(CarregarAcoes, {
    start: stays,
    async after({ PassoAtual }) {
      const at = stepAt(passos, PassoAtual)
      if (numero !== at && !(numero < at && isSeen(numero)))
        return open(passos[at - 1]!.tela, {}, { replace: true, transition: 'None' })
      setSeen(numero)
      isHere.value = true
      if (isLast) await load.refresh()
    },
  })

  const call = useServer()
  const atualizar = (inputs = {}) => call(Atualizar, { CPF: client.UserCPF, ...inputs })

  /** Another device may have gone on meanwhile. Once it is concluded there, this one has no step any more. */
  const conferir = () => acoes.refresh().catch(refused(() => openPath(homePath(), { replace: true })))
  const avancar = useAction(async () => {
    await atualizar().catch(ifRefused(conferir))
    await open(passos[numero]!.tela)
  })

  const concluida = ref<Awaited<ReturnType<typeof atualizar>>>()
  async function concluir() {
    const reply = await atualizar({ IsConcluir: true })
    // The home asks for the validation until the facts say otherwise.
    client.ValidCadastralServidorRegular = true
    concluida.value = reply
    await AlterarVinculoAtual().catch(fault => console.error(fault))
  }

  function voltar() {
    if (concluida.value) return openPath(homePath(), { transition: 'SlideFromLeft', replace: true })
    if (numero === 1) return back(homePath())
    setSeen(numero - 1)
    return backTo(passos[numero - 2]!.tela)
  }

  return reactive({
    tipo,
    numero,
    passos: passos.length,
    isLast,
    load,
    /** Where the server has the person, who may be looking at a former step. */
    etapaAtual: computed(() => stepAt(passos, acoes.outputs.PassoAtual)),
    /** What has not come yet. */
    awaited: computed(() => (isHere.value ? load : acoes)),
    isHere,
    avancar,
    continuarDepois: () => atualizar({ IsContinuarDepois: true }),
    concluir,
    /** What the server answered to the conclusion. */
    concluida,
    voltar,
  })
}
export type Step = ReturnType<typeof useStep>
