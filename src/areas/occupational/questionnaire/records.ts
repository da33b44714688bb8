import { CifResponseRec, GetCidRestResponseRec } from '../../../records/people/health-codes.ts'
import { exact, Integer, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'

/** A yes or a no: "S", "N", or empty while the person hasn't answered. */
const SimNao = Text

export const TipoAcidenteResponseRec = exact({ codigo: Integer, descricao: Text })
export type TipoAcidenteResponseRec = Value<typeof TipoAcidenteResponseRec>
export const CidDifTipoAcidenteResponseRec = exact({
  CidLista: list(GetCidRestResponseRec),
  CifLista: list(CifResponseRec),
})

// What is read names each code; what is posted has the code alone.
export const DoencaTrabalhoItemRec = record({ Cid: GetCidRestResponseRec, Cif: CifResponseRec })
export const DoencaTrabalhoItemPostRec = record({ CodigoCid: Text, CodigoCif: Text })
const acidente = {
  Ano: LongInteger,
  Descricao: Text,
  PossuiSequela: SimNao,
  descricaoSequela: Text,
}
export const AcidenteTrabalhoItemRec = record({ Tipo: TipoAcidenteResponseRec, ...acidente })
export const AcidenteTrabalhoItemPostRec = record({ CodigoTipo: Integer, ...acidente })
/** A job: how long it lasted in years, and months beyond them. */
export const EmpregoItemPostRec = record({
  Local: Text,
  Atividade: Text,
  TempoAnos: LongInteger,
  TempoMeses: LongInteger,
})
export const OutraAtividadeRec = record({ Descricao: Text, HorasSemanais: LongInteger })
export { EmpregoItemPostRec as EmpregoItemRec }

const ocupacional = {
  PossuiDoencaTrabalho: SimNao,
  PossuiOutroEmprego: SimNao,
  PossuiOutraAtividade: SimNao,
  PossuiAcidenteTrabalho: SimNao,
  UsaEquipamentoProtecao: SimNao,
  DescricaoEquipamentoProtecao: Text,
  Observacoes: Text,
  ListOutrosEmprego: list(EmpregoItemPostRec),
  ListaOutraAtividade: list(OutraAtividadeRec),
}
export const HistoricoOcupacionalRec = record({
  ...ocupacional,
  ListaDoencaTrabalho: list(DoencaTrabalhoItemRec),
  ListaAcidenteTrabalho: list(AcidenteTrabalhoItemRec),
})
export type HistoricoOcupacionalRec = Value<typeof HistoricoOcupacionalRec>
export const HistoricoOcupacionalPostRec = record({
  ...ocupacional,
  ListaDoencaTrabalho: list(DoencaTrabalhoItemPostRec),
  ListaAcidenteTrabalho: list(AcidenteTrabalhoItemPostRec),
})

export const AntecedentesPessoaisRec = record({
  FazTratamento: SimNao,
  DescricaoTratamento: Text,
  FezCirurgia: SimNao,
  DescricaoCirurgia: Text,
  PossuiAlergia: SimNao,
  DescricaoAlergia: Text,
  TeveGestacao: SimNao,
  GestacaoQtde: LongInteger,
  TeveParto: SimNao,
  PartoQtdeNormal: LongInteger,
  PartoQtdeCesarea: LongInteger,
  PartoQtdeForceps: LongInteger,
  TeveAborto: SimNao,
  AbortoQtde: LongInteger,
  TeveDoencaGinecologica: SimNao,
  DescricaoDoencasGinecologicas: Text,
  Observacao: Text,
})
export const AntecedentesFamiliareRec = record({
  Hipertensao: SimNao,
  Diabetes: SimNao,
  DoencaCoracao: SimNao,
  Cancer: SimNao,
  TranstornoMental: SimNao,
  Observacao: Text,
})
export const HabitosPessoaisRec = record({
  UsaComputador: SimNao,
  FrequenciaUsoComputador: Text,
  UsaMedicamento: SimNao,
  DescricaoMedicamento: Text,
  RangeDentes: SimNao,
  FrequenciaRangerDentes: Text,
  BebeAlcool: SimNao,
  FrequenciaBebidasAlcoolicas: Text,
  BebidaSentiuDeveriaDiminuir: SimNao,
  BebidaPessoasAborrecem: SimNao,
  BebidaSeSenteCulpado: SimNao,
  BebidaBebePelaManha: SimNao,
  PossuiHobby: SimNao,
  DescricaoHobby: Text,
  ExTabagista: SimNao,
  TempoTabagismoEx: Text,
  PraticaExercicio: SimNao,
  FrequenciaExerciciosFisicos: Text,
  Observacao: Text,
})
export type HabitosPessoaisRec = Value<typeof HabitosPessoaisRec>
export const CondicoesAtuaisTrabalhoRec = record({
  SenteDor: SimNao,
  PostoDesconfortavel: SimNao,
  AmbienteRuidoso: SimNao,
  SenteSobrecarga: SimNao,
  Observacao: Text,
})

const secoes = {
  AntecedentesPessoais: AntecedentesPessoaisRec,
  AntecedentesFamiliares: AntecedentesFamiliareRec,
  HabitosPessoais: HabitosPessoaisRec,
  CondicoesAtuaisTrabalho: CondicoesAtuaisTrabalhoRec,
}
/** The questionnaire as the server tells it. */
export const FormularioAnamneseRec = record({ HistoricoOcupacional: HistoricoOcupacionalRec, ...secoes })
export type FormularioAnamneseRec = Value<typeof FormularioAnamneseRec>
/** The questionnaire as the server takes it. */
export const FormularioAnamnesePostRec = record({
  HistoricoOcupacional: HistoricoOcupacionalPostRec,
  ...secoes,
})
export type FormularioAnamnesePostRec = Value<typeof FormularioAnamnesePostRec>
