import { EstadoSimplesRec } from '../../../records/requests/places.ts'
import { Bool, LongInteger, list, record, Text, type Type, type Value, Yes } from '../../../runtime/record.ts'

// Amounts and percentages are text as people read it ("1.234,56", "8,5").

const CodigoDescricao = { Codigo: Text, Descricao: Text }
export const CargoEfetivoPrevidenciaRec = record({
  ...CodigoDescricao,
  CodigoFormatado: Text,
  GrupoCargoEmprego: Text,
})
export const RgPrevidenciaRec = record({
  DataExpedicao: Text,
  Numero: Text,
  Orgao: Text,
  Uf: EstadoSimplesRec,
})

/** A servant as the supplementary pension knows them, under one link. */
export const GetPrevidenciaServidorRestResponseRec = record({
  Nome: Text,
  Cpf: Text,
  Matricula: Text,
  Orgao: Text,
  CargoEfetivo: CargoEfetivoPrevidenciaRec,
  Rg: RgPrevidenciaRec,
  DataIngresso: Text,
  /** The pension regime, by name. */
  Regime: Text,
})
export type GetPrevidenciaServidorRestResponseRec = Value<typeof GetPrevidenciaServidorRestResponseRec>

export const TipoSolicitacaoPrevidenciaRec = record(CodigoDescricao)
export const regimeTributacaoRec = record(CodigoDescricao)

export const PrevidenciaComplementarSolicitacaoRec = record({
  /** Its number, once it has been made. */
  Id: LongInteger,
  Tipo: TipoSolicitacaoPrevidenciaRec,
  /** The day on which it was made, and the month from which it holds ("02/2027"). */
  Data: Text,
  Vigencia: Text,
  SalarioParticipacao: Text,
  PercentualContribuicao: Text,
  /** What that makes a month. */
  ValorContribuicao: Text,
  RegimeTributacao: regimeTributacaoRec,
})
export type PrevidenciaComplementarSolicitacaoRec = Value<typeof PrevidenciaComplementarSolicitacaoRec>

/** What somebody may do, beyond joining the plan. */
export const PrevidenciaPermissoesRec = record({
  IncluirRubricas: Yes,
  VerSolicitacoes: Yes,
})

export const SalarioParticipacaoRec = record({ mensagem: Text, valor: Text })
export const PercentualContribuicaoRec = record({ Descricao: Text, Percentual: Text })
/** What the wizard has to choose from. */
export const PrevidenciaDadosControleResponseRec = record({
  /** The least and the most on which one may contribute. */
  SalarioMinimo: SalarioParticipacaoRec,
  SalarioMaximo: SalarioParticipacaoRec,
  Percentuais: list(PercentualContribuicaoRec),
  RegimesTributacao: list(regimeTributacaoRec),
})

const choices = { CodigoRegimeTributacao: Text, PercentualContribuicao: Text, SalarioParticipacao: Text }
export const DadosSolicitacaoPrevidenciasPutRec = record(choices)
/** Whoever joins has agreed to the term. */
export const DadosSolicitacaoPrevidenciasPostRec = record({ ...choices, ConcordaTermo: Bool })

export const GetHistoricoResponseRec = record({ Data: Text, Descricao: Text, Responsavel: Text })

/** A year travels as a bare number. */
export const PrevidenciaSolicitacaoAnoRec: Type<{ Ano: number }> = {
  form: LongInteger.form,
  empty: () => ({ Ano: 0 }),
  read: json => ({ Ano: LongInteger.read(json) }),
  write: ({ Ano }) => Ano,
}

export const RubricaPrevidenciaRec = record({
  CodigoRubrica: LongInteger,
  Nome: Text,
  Valor: Text,
  IncidePss: Bool,
  IncideRpc: Bool,
})
export type RubricaPrevidenciaRec = Value<typeof RubricaPrevidenciaRec>
/** One that the person may leave out. */
export const ItemRubricaFacultativaRec = record({
  Denominacao: Text,
  ValorParcela: Text,
  ValorDescontoFolha: Text,
  CodigoSituacao: Text,
})
export const PutPrevidenciaRubricaRequestRec = record(
  { CodigoRubrica: LongInteger, IncidePss: Bool, IincideRpc: Bool },
  { IincideRpc: 'incideRpc' },
)

export const GetPrevidenciaEnqueteResponseRec = record({
  Codigo: LongInteger,
  TextoEnquete: Text,
  TextoOpcaoNao: Text,
  TextoOpcaoSim: Text,
})
export const PutPrevidenciaEnqueteRestRequestRec = record({
  CodigoEnquete: LongInteger,
  DeAcordoComInscricaoAutomatica: Bool,
})
