import { type InjectionKey, inject, type Ref, ref, watch, watchEffect } from 'vue'
import { report } from '../../../runtime/faults.ts'
import type { DataAction } from '../../../runtime/server.ts'
import type { GetListasCurriculo } from './contract.ts'

/** The tab that is open. */
export const ABA: InjectionKey<Ref<number>> = Symbol()

/**
 * A tab's lists load one after another. One that is refused holds up no other; after a fault they wait until it is there, and
 * whoever comes back to the tab tries it again.
 */
export function umaAposOutra(
  ...cargas: Pick<DataAction<never>, 'fetched' | 'status' | 'refused' | 'refresh'>[]
) {
  const proxima = () => cargas.find(({ fetched, refused }) => !fetched && !refused)
  const carregar = (quando: string) => {
    const carga = proxima()
    if (carga?.status === quando) carga.refresh().catch(report)
  }
  watchEffect(() => carregar('idle'))
  const aba = inject(ABA, ref(0))
  const propria = aba.value
  watch(aba, agora => agora === propria && carregar('failed'))
  return () => Promise.all(cargas.filter(({ status }) => status !== 'idle').map(carga => carga.refresh()))
}

/** What a list's failure means where those after it aren't there either. */
export const semResto = ({ fetched, refused }: { fetched: boolean; refused: boolean }) =>
  fetched || refused ? undefined : 'Esta aba não carregou por inteiro'

/** What the screen does whenever something in the curriculum has changed. */
export const DADOS_ALTERADOS: InjectionKey<() => unknown> = Symbol()
export const useDadosAlterados = () => inject(DADOS_ALTERADOS, () => {})

/** The id of the section's title to which the person wants to get; the section goes there once it shows. */
export const DESTINO: InjectionKey<Ref<string>> = Symbol()

export const LISTAS: InjectionKey<DataAction<typeof GetListasCurriculo>> = Symbol()
/** What a form offers to choose from. It comes with the first one that opens. */
export function useListas() {
  const listas = inject(LISTAS)!
  // Its failure stands in the form.
  if (!listas.fetched && listas.status !== 'loading') listas.refresh().catch(() => {})
  return listas
}

/** After a section's own form was saved: all that shows it is asked for again. */
export function useGravado(carregar: { refresh: () => Promise<unknown> }) {
  const DadosAlterados = useDadosAlterados()
  return async () => {
    DadosAlterados()
    await carregar.refresh().catch(() => {})
  }
}
