import { computed, reactive } from 'vue'
import { fixLink } from '../../../app/links/links.ts'
import { useTyped } from '../../../app/page/typed.ts'
import { AnexoRec } from '../../../records/requests/files.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { back } from '../../../runtime/navigation.ts'
import type { ReconsideracoItemRec } from '../records/contests.ts'
import type { Caminho } from './contract.ts'

interface Typed {
  /** `null` once the person has emptied the field. */
  Nota?: number | null
  Justificativa?: string
}
/**
 * What somebody proposes for one note: what they type, else what they saved before. It waits on this device under the
 * cycle and the item that it is about.
 */
export function useProposal(
  { steps }: Caminho,
  screen: Screen,
  of: { IdCiclo: string; Id: string },
  saved: () => ReconsideracoItemRec,
  noteIn: (saved: ReconsideracoItemRec) => number,
) {
  fixLink()
  const { typed, sent } = useTyped<Typed>(`${screen.path}-${of.IdCiclo}-${of.Id}`, {})
  const voltar = () => back(steps[0][0].path)
  if (!of.Id) voltar()
  return reactive({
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
    AnexoSalvar: AnexoRec(),
    removerAnexoSalvar: false,
    /** What is missing is told once the person wants to save. */
    conferida: false,
    sent,
    voltar,
  })
}
export type Proposta = ReturnType<typeof useProposal>
