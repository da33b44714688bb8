import { open } from '../../../../runtime/navigation.ts'
import { type FichasFrequenciaServidorRec, FrequenciaLider } from './contract.ts'

export function abrirFicha(
  { Servidor: { IdOrgao, Matricula }, Competencia }: FichasFrequenciaServidorRec,
  how?: { replace: boolean },
) {
  return open(FrequenciaLider, { IdOrgao: Number(IdOrgao), Matricula, Competencia }, how)
}
