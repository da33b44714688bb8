import { client } from '../../../../app/client.ts'
import { open } from '../../../../runtime/navigation.ts'
import { type FichasFrequenciaServidorRec, FrequenciaLider } from './contract.ts'

export function abrirFicha(
  { Servidor: { IdOrgao, Matricula }, Competencia }: FichasFrequenciaServidorRec,
  how?: { replace: boolean },
) {
  // The day that was left open is one of another sheet.
  client.indexToggleFrequencia = ''
  return open(FrequenciaLider, { IdOrgao: Number(IdOrgao), Matricula, Competencia }, how)
}
