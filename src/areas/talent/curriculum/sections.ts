import { type InjectionKey, inject, type Ref, watchEffect } from 'vue'
import { report } from '../../../runtime/faults.ts'
import type { DataAction } from '../../../runtime/server.ts'

/** A tab's lists load one after another. After one that failed the others wait until it is there. */
export function umaAposOutra(...cargas: Pick<DataAction<never>, 'fetched' | 'status' | 'refresh'>[]) {
  watchEffect(() => {
    const proxima = cargas.find(({ fetched }) => !fetched)
    if (proxima?.status === 'idle') proxima.refresh().catch(report)
  })
  return () => Promise.all(cargas.filter(({ fetched }) => fetched).map(carga => carga.refresh()))
}

/** What the screen does whenever something in the curriculum has changed. */
export const DADOS_ALTERADOS: InjectionKey<() => unknown> = Symbol()
export const useDadosAlterados = () => inject(DADOS_ALTERADOS, () => {})

/** The id of the section's title to which the person wants to get; the section goes there once it shows. */
export const DESTINO: InjectionKey<Ref<string>> = Symbol()

/** After a section's own form was saved: all that shows it is asked for again. */
export function useGravado(carregar: { refresh: () => Promise<unknown> }) {
  const DadosAlterados = useDadosAlterados()
  return async () => {
    DadosAlterados()
    await carregar.refresh().catch(() => {})
  }
}
