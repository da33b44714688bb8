import { computed, reactive } from 'vue'
import { useStoredFiles } from '../../../app/documents/kept-files.ts'
import { fixLink } from '../../../app/links/links.ts'
import { conflictCheck } from '../../../app/page/conflict-check.ts'
import { useTyped } from '../../../app/page/typed.ts'
import { GetExtensaoArquivo } from '../../../app/text/text.ts'
import { AnexoRec } from '../../../records/requests/files.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { backTo, passed } from '../../../runtime/navigation.ts'
import type { ReconsideracoItemRec } from '../records/contests.ts'
import type { Caminho } from './contract.ts'

interface Typed {
  /** `null` once the person has emptied the field. */
  Nota?: number | null
  Justificativa?: string
}
/**
 * What somebody proposes for one note: what they type and attach, else what they saved before. It waits on this device under
 * the cycle and the item that it is about.
 */
export function useProposal(
  { steps, meta }: Caminho,
  screen: Screen,
  { IdCiclo, TituloCiclo, Id }: { IdCiclo: string; TituloCiclo: string; Id: string },
  saved: () => ReconsideracoItemRec,
  noteIn: (saved: ReconsideracoItemRec) => number,
) {
  fixLink()
  const form = `${screen.path}-${IdCiclo}-${Id}`
  const { typed, sent } = useTyped<Typed>(form, {})
  /** The new file, or one without a content where the saved one is to go. */
  const { anexos, sent: anexoEnviado } = useStoredFiles(form)
  const anexo = computed(() => anexos.value.at(-1))
  const [step] = screen === meta ? steps[0] : steps[1]
  const voltar = () => backTo(step, passed().includes(step.path) ? {} : { IdCiclo, TituloCiclo })
  if (!Id) void voltar()
  const gravada = () => ({ Nota: noteIn(saved()), Justificativa: saved().Justificativa })
  const proposta = reactive({
    Nota: computed({
      get: () => (typed.Nota === undefined ? noteIn(saved()) || undefined : (typed.Nota ?? undefined)),
      set: nota => {
        typed.Nota = nota ?? null
      },
    }),
    Justificativa: computed({
      get: () => typed.Justificativa ?? saved().Justificativa,
      set: texto => {
        typed.Justificativa = texto
      },
    }),
    /** What is attached by now. */
    anexos: computed(() => saved().Anexos),
    AnexoSalvar: computed({
      get() {
        const { FileName: filename = '', FileContent: Arquivo = '' } = anexo.value ?? {}
        return AnexoRec({ Arquivo, filename, extensao: GetExtensaoArquivo(filename).toLowerCase() })
      },
      set: ({ filename: FileName, Arquivo: FileContent }) => {
        anexos.value = [{ FileName, FileContent }]
      },
    }),
    removerAnexoSalvar: computed({
      get: () => anexo.value?.FileContent === '',
      set: remover => {
        anexos.value = remover ? [{ FileName: '', FileContent: '' }] : []
      },
    }),
    /** What is missing is told once the person wants to save. */
    conferida: false,
    sent() {
      sent()
      return anexoEnviado()
    },
    voltar,
    /** Whether the person has seen what they are about to save over; `renew` loads it again. */
    isStillSo(renew: () => Promise<unknown>) {
      const { Nota = 0, Justificativa } = proposta
      const again = async () => {
        await renew()
        return gravada()
      }
      return conflictCheck({ Nota, Justificativa }, again, gravada()).isStillSo()
    },
  })
  return proposta
}
export type Proposta = ReturnType<typeof useProposal>
