import { ContrachequeResponseRec, ReferenciaResponseRec } from '../../records/people/payslip.ts'
import { screen } from '../../runtime/contract.ts'
import { Binary, Bool, Integer, LongInteger, list, starting, Text, Yes } from '../../runtime/record.ts'
import {
  AnoStrRec,
  ContrachequeItemRec,
  ContrachequeParametersRec,
  PosicionamentoRemuneratorioRec,
} from './records.ts'

const reply = { Sucesso: Yes, MensagemErro: Text }
/** The payslip to open. Where no year and month name it, its place in the month bar counts, which begins with the oldest. */
const month = {
  IndexTab: starting(Integer, -1),
  ano: LongInteger,
  mes: LongInteger,
  idTipoFolha: LongInteger,
}
const Parameters = ContrachequeParametersRec

export const ContrachequeLista = screen('Financeiro.ContrachequeLista', {})
export const CarregarLista = ContrachequeLista.dataAction('Carregar', {
  ...reply,
  Contracheques: list(ContrachequeItemRec),
})

export const ContrachequeDetalhe = screen('Financeiro.ContrachequeDetalhe', month)
export const CarregarDetalhe = ContrachequeDetalhe.dataAction('Carregar', {
  ...reply,
  Referencias: list(ReferenciaResponseRec),
  Contracheque: ContrachequeResponseRec,
})
export const GetContrachequePDF = ContrachequeDetalhe.serverAction(
  'GetContrachequePDF',
  { Parameters, TokenJWT: Text },
  { pdf: Binary, Sucesso: Bool, MensagemErro: Text },
)

export const ContrachequeDetalheV2 = screen('Financeiro.ContrachequeDetalheV2', month)
export const CarregarDetalheV2 = ContrachequeDetalheV2.dataAction('Carregar', {
  ...reply,
  anoStrLista: list(AnoStrRec),
  Contracheque: ContrachequeResponseRec,
})

export const GraficoEvolucaoFinanceira = screen('Financeiro.GraficoEvolucaoFinanceira', {
  ano: LongInteger,
  mes: LongInteger,
  idTipoFolha: LongInteger,
  Previa: Bool,
})
export const CarregarEvolucaoFinanceira = GraficoEvolucaoFinanceira.dataAction(
  'Carregar',
  {
    ...reply,
    Contracheque2: ContrachequeResponseRec,
    ListaContraChequesGrafico: list(ContrachequeResponseRec),
  },
  { values: { Parameters } },
)

const GraficoEvolucaoRemuneratoria = screen('Financeiro.GraficoEvolucaoRemuneratoria', {})
export const CarregarEvolucaoRemuneratoria = GraficoEvolucaoRemuneratoria.dataAction(
  'Carregar',
  {
    ...reply,
    ListaContraChequesGrafico: list(ContrachequeResponseRec),
    Posicionamento: PosicionamentoRemuneratorioRec,
  },
  { values: { Parameters } },
)
