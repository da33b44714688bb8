import { Bool, exact, Integer, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

/** One kind of request and the category that it belongs to: the options of a search. */
export const CategoriasServicosFuncionalidadesRec = exact({
  Id: Integer,
  Assunto: Text,
  Order: Integer,
  Is_Active: Bool,
})
export const TiposServicosFuncionalidadesRec = exact({ Codigo: Text, Nome: Text })
export const TiposServicosFuncionalidadesCategoriasServicosFuncionalidadesRecord = exact({
  TiposServicosFuncionalidades: TiposServicosFuncionalidadesRec,
  CategoriasServicosFuncionalidades: CategoriasServicosFuncionalidadesRec,
})

export const PesquisaTipoRec = record({ aceitaResumo: Bool, codigo: Text, descricao: Text })

// The catalogue of services that can be requested.

export const SolicitacoesRec = exact({
  Id: Integer,
  /** The template code of the kind of request. */
  Codigo: Text,
  Nome: Text,
  Descricao: Text,
  NomeTela: Text,
})
export type SolicitacoesRec = Value<typeof SolicitacoesRec>
export const BadgeNovoRec = exact({ Id: Integer, Posicao: Text, Order: Integer, Is_Active: Bool })
export const SolicitacoesBadgeNovoRecord = exact({ Solicitacoes: SolicitacoesRec, BadgeNovo: BadgeNovoRec })
/** Marks a payslip that nobody has seen. */
export const BadgeLocalRec = exact({
  Id: LongInteger,
  Contracheque: Bool,
  Mes: Integer,
  Ano: Integer,
  Previa: Bool,
})
