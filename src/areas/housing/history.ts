import { client } from '../../app/client.ts'
import type { Screen } from '../../runtime/contract.ts'
import { backTo, open } from '../../runtime/navigation.ts'
import { fromJson, toJson } from '../../runtime/record.ts'
import { MoradiaHome } from './contract.ts'
import { MoradiaProcessoRec } from './records.ts'

/** Histories of benefit, property and change show what the detail before them has loaded. */
export function abrirHistorico(pedido: MoradiaProcessoRec, historico: Screen) {
  client.JsonMoradiaMudanca = toJson(MoradiaProcessoRec, pedido)
  return open(historico)
}

export function pedidoDoHistorico(tipo: string) {
  const pedido = fromJson(MoradiaProcessoRec, client.JsonMoradiaMudanca)
  return pedido.Tipo === tipo ? pedido : undefined
}

/** Back from a detail: the home, at the kind that the person has been looking at. */
export const voltarPara = (TipoConsulta: string) => () => backTo(MoradiaHome, { TipoConsulta })
