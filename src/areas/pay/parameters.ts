import { client } from '../../app/client.ts'
import type { ReferenciaResponseRec } from '../../records/people/payslip.ts'
import { ContrachequeParametersRec } from './records.ts'

/** Names a payslip of the link in use; without a month, its latest. */
export const parametersOf = (month?: Omit<ReferenciaResponseRec, 'TipoFolha' | 'Previa13'>) =>
  ContrachequeParametersRec({
    cpf: client.UserCPF,
    grMatricula: client.UserGrMatricula,
    ...(month && {
      ano: month.Ano,
      mes: month.Mes,
      idTipoFolha: month.IdTipoFolha,
      previa: month.Previa,
    }),
  })
