import { LocalSimuladorAposentadoria } from '../../../records/local/retirement.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Binary, Integer, list, Text, Yes } from '../../../runtime/record.ts'
import * as records from './records.ts'

/** The choices wait on the device; the server reckons with what each load brings of them. */
const { Id: _, passoSimulacaoAnterior, ...choices } = LocalSimuladorAposentadoria.Rec.fields

export const SimuladorAposentadoria = screen('SimuladorAposentadoria.SimuladorAposentadoria', {})
export const CarregarInicio = SimuladorAposentadoria.dataAction('Carregar', {
  ...reply,
  Aposentadoria: records.AposentadoriaRec,
})

export const SimuladorAposentadoriaPasso1 = screen('SimuladorAposentadoria.SimuladorAposentadoriaPasso1', {})
export const CarregarPasso1 = SimuladorAposentadoriaPasso1.dataAction('Carregar', {
  ...reply,
  TemLicencaPremio: Yes,
})
export const CarregarLicencaPremio = SimuladorAposentadoriaPasso1.dataAction('CarregarLicencaPremio', {
  ...reply,
  Periodos: list(records.LicencaPremioRec),
})

export const SimuladorAposentadoriaPasso2 = screen('SimuladorAposentadoria.SimuladorAposentadoriaPasso2', {})
export const CarregarPasso2 = SimuladorAposentadoriaPasso2.dataAction(
  'Carregar',
  { ...reply, ListaFundamentosAPreencher: list(records.FundamentoLegalItemRec) },
  { values: choices },
)

export const SimuladorAposentadoriaPasso3 = screen('SimuladorAposentadoria.SimuladorAposentadoriaPasso3', {
  codigoFundamentoLegal: Integer,
})
export const CarregarPasso3 = SimuladorAposentadoriaPasso3.dataAction('Carregar', {
  ...reply,
  Fundamento: records.FundamentoLegalItemRec,
  Contribuicoes: list(records.ContribuicaoPSSItemRec),
  /** How many months must count at least. */
  MinimoMeses: Integer,
})

export const SimuladorAposentadoriaPasso4 = screen('SimuladorAposentadoria.SimuladorAposentadoriaPasso4', {})
export const CarregarPasso4 = SimuladorAposentadoriaPasso4.dataAction(
  'Carregar',
  {
    ...reply,
    PrevisaoAposentadoria: records.PrevisaoAposentadoriaRec,
    Simulacao: records.GetSimularAposentadoriaMirtalResponseRec,
    MemoriaCalculo: list(records.GetMemoriaCalculoAposentadoriaResponseRec),
    PDF: Binary,
    NomeArquivo: Text,
  },
  { values: choices },
)
