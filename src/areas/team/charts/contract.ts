import { reply, screen } from '../../../runtime/contract.ts'
import { GetTotalizadoresPorDiaRestResponseRec, GetTotalizadoresPorMesRestResponseRec } from '../records.ts'

export const GraficosEquipe = screen('GerenciamentoEquipe.GraficosEquipe', {})
export const GetGraficos = GraficosEquipe.dataAction('GetDados', {
  TotalizadoresDia: GetTotalizadoresPorDiaRestResponseRec,
  TotalizadoresMes: GetTotalizadoresPorMesRestResponseRec,
  ...reply,
})
