import { computed, ref } from 'vue'
import { PersonalizacaoAutoatendimentoRec } from '../../../records/people/first-steps.ts'
import { useDataAction, useServer } from '../../../runtime/server.ts'
import { GetAutoatendimentoes, GetSolicitacoes } from '../contract.ts'
import type { EntradaRec } from '../records.ts'
import { GetAutoatendimentoesDaHome, GetSolicitacoesDaHome, GravarPersonalizacao } from './contract.ts'
import { rememberEntries } from './remember.ts'

/** What stands on the home, and what else could. Each change is saved at once; one that is refused is taken back. */
export function useArrangement(which: 'servicos' | 'solicitacoes', fixed: { NomeTela: string }[]) {
  const IsSolicitacoes = which === 'solicitacoes'
  const exibir = ref<EntradaRec[]>([])
  let saved: EntradaRec[] = []
  const page = useDataAction(IsSolicitacoes ? GetSolicitacoesDaHome : GetAutoatendimentoesDaHome, {
    inputs: () => ({ maxRecords: 500 }),
    after({ List }) {
      saved = List.filter(({ Autoatendimento }) => Autoatendimento.ExibirHome && !isFixed(Autoatendimento))
      exibir.value = saved
    },
  })
  const isFixed = ({ NomeTela }: { NomeTela: string }) => fixed.some(other => other.NomeTela === NomeTela)
  const outros = computed(() =>
    page.outputs.List.filter(
      ({ Autoatendimento }) =>
        !isFixed(Autoatendimento) && !exibir.value.some(shown => idOf(shown) === Autoatendimento.Id),
    ),
  )

  const call = useServer()
  /** One after the other: the server ends with what the person sees. */
  let saving = Promise.resolve()
  async function save(next: EntradaRec[]) {
    exibir.value = next
    const Autoatendimentos = next.map(({ Autoatendimento }, OrdemExibicao) => ({
      ...Autoatendimento,
      ExibirHome: true,
      OrdemExibicao,
    }))
    saving = saving.then(async () => {
      const Personalizacao = PersonalizacaoAutoatendimentoRec({ Autoatendimentos })
      await call(GravarPersonalizacao, { Personalizacao, IsSolicitacoes }, {})
      saved = next
      await rememberEntries(IsSolicitacoes ? GetSolicitacoes : GetAutoatendimentoes, { List: next })
    })
    try {
      await saving
    } catch (fault) {
      exibir.value = saved
      saving = Promise.resolve()
      throw fault
    }
  }

  return {
    page,
    exibir,
    outros,
    mover(from: number, to: number) {
      const next = [...exibir.value]
      next.splice(to, 0, ...next.splice(from, 1))
      return save(next)
    },
    retirar: (Id: number) => save(exibir.value.filter(entry => idOf(entry) !== Id)),
    incluir: (entry: EntradaRec) => save([...exibir.value, entry]),
  }
}
export const idOf = ({ Autoatendimento }: EntradaRec) => Autoatendimento.Id
