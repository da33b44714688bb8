import { Bool, DateOnly, Integer, LongInteger, list, record, Text, type Value } from '../runtime/record.ts'

// The options of a choice question lie in a structure of its kind.

/** Boxes to tick. */
export const Pesquisa_ItemCXSRec = record({ Value: Text, IsChecked: Bool })
export const Pesquisa_EstruturaCXSRec = record({ Values: list(Pesquisa_ItemCXSRec) })
/** Boxes to tick in an order of their own. */
export const Pesquisa_ItemMULRec = record({ Value: Text, ChildOrder: Integer, IsChecked: Bool })
export const Pesquisa_EstruturaMULRec = record({ Values: list(Pesquisa_ItemMULRec) })
/** A list of which one option is chosen. */
export const Pesquisa_ItemLSURec = record({ Value: Text, ChildOrder: Integer, IsSelected: Bool })
export const Pesquisa_EstruturaLSURec = record({ Values: list(Pesquisa_ItemLSURec) })
/** The points of a scale. */
export const Pesquisa_ItemESLRec = record({ Val: Text, Desc: Text, IsChecked: Bool })
export const Pesquisa_EstruturaESLRec = record({ Escala: list(Pesquisa_ItemESLRec) })
/** A grid: a row's `PairValue` is the column chosen for it. */
export const RowItemRec = record(
  { Id: LongInteger, Value: Text, Order: Integer, PairValue: Text },
  { PairValue: 'PairValue' },
)
export const Pesquisa_EstruturaELKRec = record({ Rows: list(RowItemRec), Columns: list(RowItemRec) })

export const PesquisaItemRec = record({
  Hash: Text,
  /** `TXT`, `DAT`, or the code of its structure. */
  Tipo: Text,
  Titulo: Text,
  Obrigatoria: Bool,
  /** To a text or date question; choices are in the structure. */
  Resposta: Text,
  EstruturaCXS: Pesquisa_EstruturaCXSRec,
  EstruturaMUL: Pesquisa_EstruturaMULRec,
  EstruturaLSU: Pesquisa_EstruturaLSURec,
  EstruturaESL: Pesquisa_EstruturaESLRec,
  EstruturaELK: Pesquisa_EstruturaELKRec,
})
export type PesquisaItemRec = Value<typeof PesquisaItemRec>

/** One piece of a term's text; the `Type` "html" is the only one. */
export const Pesquisa_EstruturaTermoItemRec = record({ Id: LongInteger, Value: Text, Type: Text })
export const Pesquisa_TermoRec = record({
  Hash: Text,
  Titulo: Text,
  Estrutura: list(Pesquisa_EstruturaTermoItemRec),
})
export type Pesquisa_TermoRec = Value<typeof Pesquisa_TermoRec>

/** Who learns what somebody answered. */
export const Pesquisa_PrivacidadeRec = record({ Codigo: Text, Descricao: Text, Mensagem: Text })

/** What people want to know of a survey before they begin. */
export const PesquisaRec = record({
  Hash: Text,
  Titulo: Text,
  Descricao: Text,
  DataFim: DateOnly,
  QuantidadePerguntas: LongInteger,
  Privacidade: Pesquisa_PrivacidadeRec,
})
export type PesquisaRec = Value<typeof PesquisaRec>
export const GetPesquisaResponseRec = record({
  Pesquisa: PesquisaRec,
  Termos: list(Pesquisa_TermoRec),
  Perguntas: list(PesquisaItemRec),
})
export const GetPesquisaPendentesRestResponseRec = record({ Pesquisas: list(PesquisaRec) })
export const GetPesquisaQuantidadePendentesRec = record({ Quantidade: LongInteger, Mensagem: Text })

/** The answer to one question, or that a term was read. */
export const ResponderPesquisaRec = record({ HashPergunta: Text, Resposta: list(Text), HashTermo: Text })
export type ResponderPesquisaRec = Value<typeof ResponderPesquisaRec>
/** One row's answer in a grid. */
export const Pesquisa_RespostaQuesitoRec = record({ Quesito: Text, Opcao: Text })
/** How many have answered a question. */
export const RespostaItemRec = record({ HashPergunta: Text, Quantidade: LongInteger })

// Whom a survey addresses, and where it stands.

export const PesquisaPerfilRec = record({
  descricao: Text,
  id: LongInteger,
  nome: Text,
  SugereAutomaticamente: Bool,
})
export const PesquisaOrgaoRec = record({ codigo: LongInteger, nome: Text, sigla: Text })
export { PesquisaOrgaoRec as PesquisaUorgUpagRec }
export const PesquisaIdadeRec = record({ Fim: LongInteger, Inicio: LongInteger })
export const PesquisaNivelAcessoSexoOrigemRec = record({ codigo: Text, descricao: Text })
export { PesquisaNivelAcessoSexoOrigemRec as PesquisaProximaEtapaRec }
export const PesquisaSubsistemaRec = record({ id: LongInteger, nome: Text })
export const PesquisaEncaminhamentoSituacaoRec = record({
  codigo: Text,
  descricao: Text,
  proximaEtapa: PesquisaNivelAcessoSexoOrigemRec,
})
