import { reply, screen } from '../../../runtime/contract.ts'
import { list, record, Text } from '../../../runtime/record.ts'
import { TotalizadoresRestRec } from '../records.ts'

export const GraficosEquipe = screen('GerenciamentoEquipe.GraficosEquipe', {})
export const GetGraficos = GraficosEquipe.dataAction('GetDados', {
  TotalizadoresDia: record({ DataCarga: Text, TotaisDiarios: list(TotalizadoresRestRec) }),
  TotalizadoresMes: record({ DataCarga: Text, TotaisMensais: list(TotalizadoresRestRec) }),
  ...reply,
})
