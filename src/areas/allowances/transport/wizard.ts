import type { DraftWizard } from '../../../app/filing/draft-step.ts'
import * as contract from './contract.ts'
import { transporteEmMetadados } from './metadata.ts'
import { AuxilioTransporteRec } from './records.ts'
import kinds from './request-kinds.ts'

export const wizard: DraftWizard<typeof AuxilioTransporteRec.fields> = {
  title: 'Auxílio-transporte',
  codigo: 'QXAUXTRA',
  tipo: kinds.QXAUXTRA,
  start: contract.SolicitarAuxilio,
  record: AuxilioTransporteRec,
  metadados: transporteEmMetadados,
  save: contract.SalvarRequerimento,
  send: contract.EnviarAuxilio,
  steps: [
    [contract.AuxilioEndereco, 'Endereços', contract.GetDadosPessoaisFetch, 'ENDERECO'],
    [contract.AuxilioIda, 'Ida ao trabalho', contract.GetDadosIda, 'IDA'],
    [contract.AuxilioVolta, 'Volta para casa', contract.GetDadosVolta, 'VOLTA'],
    [contract.AuxilioResumo, 'Conferir e enviar', contract.GetDadosResumo],
  ],
}
