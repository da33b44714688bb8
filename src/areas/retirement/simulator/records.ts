import { oneOf } from '../../../records/words.ts'
import {
  Bool,
  Decimal,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Value,
} from '../../../runtime/record.ts'

/** Whose retirement is simulated. */
export const AposentadoriaRec = record({
  Nome: Text,
  Cargo: Text,
  Orgao: Text,
  Idade: Text,
  TempoContribuicao: Text,
})

/** A period of premium leave that was earned and not taken. */
export const LicencaPremioRec = record({ Id: Text, Inicio: Text, Fim: Text, Dias: Integer })
export type LicencaPremioRec = Value<typeof LicencaPremioRec>

export const PrevisaoAposentadoriaRec = record({
  AnoPrevisto: Text,
  /** "Sim" where the whole pay goes on; otherwise the average of the contributions counts. */
  OpcaoIntegral: oneOf('Sim', 'Não'),
})

/** A legal basis on which one may retire, with what it would mean for the person. */
export const FundamentoLegalItemRec = record({
  psCodPermitidos: LongInteger,
  Nome: Text,
  Descricao: Text,
  PrevisaoAposentadoria: PrevisaoAposentadoriaRec,
})
export type FundamentoLegalItemRec = Value<typeof FundamentoLegalItemRec>
export { FundamentoLegalItemRec as ListaFundamentosLegaisItemRec }
export const ListarFundamentosLegaisResponseRec = record(
  { Codigo: Text, Mensagem: Text, ListaFundamentosLegais: list(FundamentoLegalItemRec) },
  { ListaFundamentosLegais: 'listaFundamentos' },
)

/** One month of contributions. Selected ones are left out, and hidden ones show only on demand. */
export const ContribuicaoPSSItemRec = record(
  /** `PaAnomes` is year and month as one number: 202612. */
  { PaAnomes: LongInteger, PaVaRemuneracao: Decimal, IsSelected: Bool, IsHidden: Bool },
  { IsSelected: 'IsSelected', IsHidden: 'IsHidden' },
)
export type ContribuicaoPSSItemRec = Value<typeof ContribuicaoPSSItemRec>

export const GetSimularAposentadoriaMirtalResponseRec = record({
  Fundamento: Text,
  DataPrevista: Text,
  ValorPrevisto: Decimal,
})
/** One line of how the result came about. */
export const GetMemoriaCalculoAposentadoriaResponseRec = record({ Descricao: Text, Valor: Text })
