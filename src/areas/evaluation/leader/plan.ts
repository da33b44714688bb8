import type { Inputs } from '../../../runtime/contract.ts'
import { call } from '../../../runtime/server.ts'
import { CarregarPlanoLider } from './contract.ts'

/** The goals that somebody's plan of work has by now. */
export const metasDoPlano = async (plano: Partial<Inputs<typeof CarregarPlanoLider>>) =>
  (await call(CarregarPlanoLider, plano)).AvaliacaoDesempenhoPlanoIndividual.metasIndividuais
