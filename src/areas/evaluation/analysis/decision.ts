import { computed, reactive, ref } from 'vue'
import { fixLink } from '../../../app/links/links.ts'
import { useTyped } from '../../../app/page/typed.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { backTo, passed } from '../../../runtime/navigation.ts'

/** What a leader can decide on a contested note. */
const OPCOES = { DEF: 'Deferir', IND: 'Indeferir' }
const nenhuma = { OpcaoAnaliseCodigo: '', OpcaoAnaliseDescricao: '', NovaNota: 0, Mensagem: '' }

/** What the leader has decided on it before. */
export interface Analise {
  Situacao: { Codigo: string }
  Parecer: string
  /** The new note, or the level of the factor's scale. */
  nota: number
}
/** Back to the step that lists the note. */
export const voltarA = (passo: Screen, IdAvaliacao: number) =>
  backTo(passo, passed().includes(passo.path) ? {} : { IdAvaliacao })

/** The decision on one note, which begins as it was saved, and waits on this device until it is saved or given up. */
export function useDecisao(nota: string, { Situacao: { Codigo }, Parecer, nota: NovaNota }: Analise) {
  fixLink()
  const feita = {
    OpcaoAnaliseCodigo: Codigo,
    OpcaoAnaliseDescricao: OPCOES[Codigo as keyof typeof OPCOES] ?? '',
    // A note that was left as it was is no new one.
    NovaNota: Codigo === 'DEF' ? NovaNota : 0,
    Mensagem: Parecer,
  }
  const { typed, sent } = useTyped(`analise-${nota}`, feita)
  /** What is missing is told once the person wants to save. */
  const conferida = ref(false)
  const isExibirBotoesDeferir = computed(() => !typed.OpcaoAnaliseCodigo)
  return reactive({
    typed,
    sent,
    conferida,
    isExibirBotoesDeferir,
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

/** Whether a decision is the one that the server has. */
export const estaSalva = ({ Situacao, Parecer, nota }: Analise, { typed }: Decisao) =>
  Situacao.Codigo === typed.OpcaoAnaliseCodigo &&
  Parecer === typed.Mensagem.trim() &&
  (Situacao.Codigo !== 'DEF' || nota === typed.NovaNota)
