import { computed } from 'vue'
import { linkKind } from '../../app/catalogue/home.ts'
import type { Operation } from '../../runtime/contract.ts'
import { callServer, useDataAction } from '../../runtime/server.ts'
import { GetListaDependentesFetch } from '../dependants/registration/contract.ts'

/** The registered dependants, who can be in the plan, and whether the screen's own load lets them be seen. A pension has none. */
export function useDependentes(tela?: Operation) {
  const podeCadastrar = linkKind() !== 'pensionista'
  const carregar = useDataAction(GetListaDependentesFetch, {
    start: podeCadastrar,
    check: tela && (() => callServer(tela)),
  })
  const registrados = computed(() => carregar.outputs.Response.Dependentes)
  return { carregar, registrados, podeCadastrar }
}
