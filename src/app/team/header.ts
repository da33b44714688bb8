import { keep } from '../../device/storage.ts'
import { exact, fromJson, Text, toJson } from '../../runtime/record.ts'
import { client } from '../client.ts'
import { DadosCabecalhoServidorRec } from './records.ts'

/** In this tab alone: a leader may work on one servant here and on another beside it. */
const KEY = 'mirtal.chefia.servidor'
const Escolhido = exact({ Vinculo: Text, Dados: DadosCabecalhoServidorRec })

/** Keeps whom the leader has chosen, for the screens that open next. */
export const SalvarDadosCabecalhoServidor = (Dados: DadosCabecalhoServidorRec) =>
  keep(KEY, toJson(Escolhido, { Vinculo: client.UserGrMatricula, Dados }), sessionStorage)

/** Whom the leader chose last under the link in use; an empty record where nobody. */
export function RecuperarDadosCabecalhoServidor() {
  const { Vinculo, Dados } = fromJson(Escolhido, sessionStorage.getItem(KEY) ?? '')
  return Vinculo === client.UserGrMatricula ? Dados : DadosCabecalhoServidorRec()
}
