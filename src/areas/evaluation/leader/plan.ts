import type { Inputs } from '../../../runtime/contract.ts'
import { callServer } from '../../../runtime/server.ts'
import { CarregarPlanoLider } from './contract.ts'

/** The goals that somebody's plan of work has by now. */
export const metasDoPlano = async (plano: Partial<Inputs<typeof CarregarPlanoLider>>) =>
  (await callServer(CarregarPlanoLider, plano)).AvaliacaoDesempenhoPlanoIndividual.metasIndividuais
