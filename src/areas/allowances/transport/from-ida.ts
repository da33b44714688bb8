import { callServer } from '../../../runtime/server.ts'
import { GetDadosIda } from './contract.ts'
import type { AuxilioTransporteRec } from './records.ts'

/** The request in hand, as the way to work loads it, with these rides. */
export async function pedidoCom(percursos: Partial<AuxilioTransporteRec>) {
  const { Pedido } = await callServer(GetDadosIda)
  return { Pedido: { ...Pedido, ...percursos } }
}
