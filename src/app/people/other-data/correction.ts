import { promiseTimeout } from '@vueuse/core'
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { getValores, getValorItem } from '../../../records/requests/metadata.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { router } from '../../../runtime/navigation.ts'
import { useDataAction } from '../../../runtime/server.ts'
import { useAttachment } from '../../documents/attachment.ts'
import { useDiscard } from '../../filing/drafts/discard.ts'
import { savedIn } from '../../filing/saved.ts'
import { useRequestStep } from '../../filing/step.ts'
import type { CarregarServidor } from './contract.ts'
import { CORRECAO, campos, codigosDe, type NomeDoCampo, proposto } from './fields.ts'
import { problemasDoCampo } from './problems.ts'

export type Correcao = ReturnType<typeof useCorrecao>

/**
 * The one correction that gathers what a person proposes for all these fields. A draft, or one that came back, goes on;
 * under analysis it only shows.
 */
export function useCorrecao(
  screen: Screen,
  carregar: typeof CarregarServidor,
  nomes: NomeDoCampo[],
  after: () => unknown,
) {
  const discard = useDiscard(screen, '')
  // A document makes a draft at once. Who has given everything up leaves none behind, and nobody waits long for that.
  const release = router.beforeEach(async () => {
    const codigo = request.code
    if (!codigo || !request.isDraft || request.sent || correcao.propostos.length) return
    if (correcao.aberto && request.anexos.length) return
    request.request.CodigoRequerimento = 0
    await Promise.race([discard(codigo).catch(() => {}), promiseTimeout(3000)])
  })
  onScopeDispose(release)
  const request = useRequestStep(screen, { kind: CORRECAO })
  const load = useDataAction(carregar, {
    start: false,
    async after(outputs) {
      const saved = savedIn(outputs)
      if (saved.request) request.resume(saved)
      await after()
    },
  })
  const atual = (codigo: string) => getValorItem(load.outputs.DadosAtuais, codigo)
  const { attach, remove } = useAttachment(request)

  const documentosDe = (nome: NomeDoCampo) =>
    request.anexos.filter(
      ({ CodigoTemplateGed, CodigoDocumentoAnexo }) =>
        CodigoDocumentoAnexo && CodigoTemplateGed === campos[nome].documento.TipoDocumento,
    )

  const provasDe = (nome: NomeDoCampo) =>
    documentosDe(nome).map(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo)

  const problemasDe = (nome: NomeDoCampo) =>
    problemasDoCampo(nome, request.request.MetadadoRestDTO, atual, provasDe(nome))

  const correcao = reactive({
    request,
    load,
    nomes,
    atual,
    documentosDe,
    problemasDe,
    provasDe,
    /** Has exactly these documents prove the field again. */
    async devolverProvas(nome: NomeDoCampo, codigos: string[]) {
      const agora = provasDe(nome)
      for (const codigo of codigos)
        if (!agora.includes(codigo)) await attach(campos[nome].documento.TipoDocumento, codigo)
      for (const codigo of agora) if (!codigos.includes(codigo)) await remove(codigo)
    },
    /** Whose form is open. */
    aberto: ref<NomeDoCampo>(),
    /** From the moment in which it is sent: what is typed after that would go nowhere. */
    emAnalise: computed(() => load.outputs.Estado === 'EM_ANALISE' || request.sent > 0),
    propostos: computed(() => nomes.filter(nome => proposto(nome, request.get))),
    /** Takes a field out of the correction, with its documents. */
    async desfazer(nome: NomeDoCampo) {
      for (const codigo of provasDe(nome)) await remove(codigo)
      request.clear(...codigosDe(nome))
    },
    /** The field's part of the correction, in the order of its codes. */
    valoresDe: (nome: NomeDoCampo) =>
      codigosDe(nome).map(codigo => ({
        codigo,
        valores: getValores(request.request.MetadadoRestDTO, codigo),
      })),
  })
  return correcao
}
