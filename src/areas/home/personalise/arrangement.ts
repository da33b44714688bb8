import { computed, ref } from 'vue'
import { PersonalizacaoAutoatendimentoRec } from '../../../records/people/first-steps.ts'
import type { EntradaRec } from '../../../records/people/home.ts'
import { report } from '../../../runtime/faults.ts'
import { useDataAction, useServer } from '../../../runtime/server.ts'
import { GetAutoatendimentoes, GetSolicitacoes } from '../contract.ts'
import { arranged } from '../entries.ts'
import { GetAutoatendimentoesDaHome, GetSolicitacoesDaHome, GravarPersonalizacao } from './contract.ts'
import { rememberEntries } from './remember.ts'

/**
 * What stands on the home, and what else could. Each change is saved at once, also where the person goes on before the server
 * has it; one that is refused is taken back.
 */
export function useArrangement(which: 'servicos' | 'solicitacoes', fixed: { NomeTela: string }[]) {
  const IsSolicitacoes = which === 'solicitacoes'
  const exibir = ref<EntradaRec[]>([])
  let saved: EntradaRec[] = []
  const page = useDataAction(IsSolicitacoes ? GetSolicitacoesDaHome : GetAutoatendimentoesDaHome, {
    start: false,
    inputs: () => ({ maxRecords: 500 }),
    after({ List }) {
      saved = List.filter(({ Autoatendimento }) => Autoatendimento.ExibirHome && !isFixed(Autoatendimento))
      exibir.value = saved
    },
  })
  arranged.end.then(page.refresh).catch(report)
  const isFixed = ({ NomeTela }: { NomeTela: string }) => fixed.some(other => other.NomeTela === NomeTela)
  const outros = computed(() =>
    page.outputs.List.filter(
      ({ Autoatendimento }) =>
        !isFixed(Autoatendimento) && !exibir.value.some(shown => idOf(shown) === Autoatendimento.Id),
    ),
  )

  const call = useServer()
  const show = (List: EntradaRec[]) => {
    exibir.value = List
    return rememberEntries(IsSolicitacoes ? GetSolicitacoes : GetAutoatendimentoes, { List })
  }
  /** One after the other: the server ends with what the person sees. */
  let saving = Promise.resolve()
  async function save({ Autoatendimento }: EntradaRec, next: EntradaRec[]) {
    const remembered = show(next)
    const at = next.findIndex(entry => idOf(entry) === Autoatendimento.Id)
    const DepoisDe = next[at - 1]?.Autoatendimento.NomeTela ?? ''
    saving = saving.then(async () => {
      const Personalizacao = PersonalizacaoAutoatendimentoRec({
        Autoatendimentos: [{ ...Autoatendimento, ExibirHome: at >= 0 }],
      })
      const sent = () => {
        saved = next
      }
      await call(GravarPersonalizacao, { Personalizacao, IsSolicitacoes, DepoisDe }, { sent }).catch(
        fault => {
          // Whoever has left the screen has left more changes behind.
          if (saved !== next) throw fault
        },
      )
    })
    arranged.end = Promise.allSettled([arranged.end, saving])
    try {
      await Promise.all([saving, remembered])
    } catch (fault) {
      saving = Promise.resolve()
      await show(saved)
      throw fault
    }
  }

  return {
    page,
    exibir,
    outros,
    mover(from: number, to: number) {
      const next = [...exibir.value]
      const [entry] = next.splice(from, 1)
      next.splice(to, 0, entry!)
      return save(entry!, next)
    },
    retirar: (entry: EntradaRec) =>
      save(
        entry,
        exibir.value.filter(other => idOf(other) !== idOf(entry)),
      ),
    incluir: (entry: EntradaRec) => save(entry, [...exibir.value, entry]),
  }
}
export const idOf = ({ Autoatendimento }: EntradaRec) => Autoatendimento.Id
