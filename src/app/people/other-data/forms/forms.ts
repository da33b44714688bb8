import { type Component, defineAsyncComponent } from 'vue'
import type { NomeDoCampo } from '../fields.ts'

/** Each field's form, which loads once somebody opens it. */
const load = (form: () => Promise<Component>) => defineAsyncComponent(form as () => Promise<never>)
export const formularios: Record<NomeDoCampo, Component> = {
  nomeSocial: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosNomeSocial.vue')),
  nomePai: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosNomePai.vue')),
  estadoCivil: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosEstadoCivil.vue')),
  deficiencia: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosDeficiencia.vue')),
  escolaridade: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosEscolaridade.vue')),
  titulacao: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosTitulacao.vue')),
  dataIngresso: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosDataIngresso.vue')),
  chefia: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosChefia.vue')),
  unidadeAtuacao: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosUnidadeAtuacao.vue')),
  solicitacaoExtra: load(() => import('./OutrosDadosCadastroServidor.OutrosDadosSolicitacaoExtra.vue')),
}
