import { computed, reactive, ref } from 'vue'
import { fixLink } from '../../../app/links/links.ts'
import { useTyped } from '../../../app/page/typed.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { backTo, passed } from '../../../runtime/navigation.ts'

/** What a leader can decide on a contested note. */
const OPCOES = { DEF: 'Deferir', IND: 'Indeferir' }
const nenhuma = { OpcaoAnaliseCodigo: '', OpcaoAnaliseDescricao: '', NovaNota: 0, Mensagem: '' }

/** The decision on one note, which waits on this device until it is saved or given up. */
export function useDecisao(passo: Screen, IdAvaliacao: number, item: string) {
  fixLink()
  const { typed, sent } = useTyped(`analise-${IdAvaliacao}-${item}`, nenhuma)
  /** What is missing is told once the person wants to save. */
  const conferida = ref(false)
  const voltar = () => backTo(passo, passed().includes(passo.path) ? {} : { IdAvaliacao })
  const isExibirBotoesDeferir = computed(() => !typed.OpcaoAnaliseCodigo)
  return reactive({
    typed,
    sent,
    voltar,
    conferida,
    isExibirBotoesDeferir,
    falta: computed(() => ({
      // Nothing is granted without a note.
      nota: typed.OpcaoAnaliseCodigo === 'DEF' && !typed.NovaNota,
      mensagem: !typed.Mensagem.trim(),
    })),
    decidir(codigo: keyof typeof OPCOES) {
      Object.assign(typed, { OpcaoAnaliseCodigo: codigo, OpcaoAnaliseDescricao: OPCOES[codigo] })
    },
    DesistirOnClick() {
      conferida.value = false
      Object.assign(typed, nenhuma)
    },
  })
}
export type Decisao = ReturnType<typeof useDecisao>
