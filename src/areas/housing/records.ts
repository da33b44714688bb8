import { serverDraft } from '../../app/filing/server-draft.ts'
import { DespachoItemRec } from '../../records/requests/filed.ts'
import { EnderecoRec } from '../../records/requests/places.ts'
import {
  Bool,
  DateOnly,
  Decimal,
  exact,
  LongInteger,
  list,
  record,
  Text,
  type Value,
} from '../../runtime/record.ts'

/** Somebody who lives in the dwelling. */
export const ResidentesMoradiaRec = record({
  Cpf: Text,
  Nome: Text,
  DataNascimento: Text,
  /** "MASCULINO" or "FEMININO". */
  Sexo: Text,
  Parentesco: Text,
})
export type ResidentesMoradiaRec = Value<typeof ResidentesMoradiaRec>

/** A declaration that the person confirms. */
export const MoradiaDeclaracoesRec = record({ Id: LongInteger, Descricao: Text, Verificada: Bool })
export type MoradiaDeclaracoesRec = Value<typeof MoradiaDeclaracoesRec>

/** What somebody receives by now; without a day, nothing. */
export const MoradiaRecebidaRec = record({ Desde: DateOnly, Endereco: Text, Valor: Text })

// The requests, as their wizards fill them in.

export const PostMoradiaBeneficioRequestRec = record({
  ...serverDraft,
  Endereco: EnderecoRec,
  ValorMensalPrevisto: Decimal,
  Residentes: list(ResidentesMoradiaRec),
  Declaracoes: list(MoradiaDeclaracoesRec),
})
export type PostMoradiaBeneficioRequestRec = Value<typeof PostMoradiaBeneficioRequestRec>

export const GetMoradiaImovelResponseRec = record({
  ...serverDraft,
  /** What gives the right, for the server to look at: "CARGO" or "FUNCAO". Nothing leaves it as it was. */
  AcessoFormFuncaoOuCargoEnum: Text,
  /** What gives the right, in the words of the person's record. */
  FuncaoOuCargo: Text,
  Orgao: Text,
  Unidade: Text,
  Cargo: Text,
  Funcao: Text,
  Residentes: list(ResidentesMoradiaRec),
  Declaracoes: list(MoradiaDeclaracoesRec),
  TipoImovel: Text,
  Endereco: EnderecoRec,
  ValorMensalPrevisto: Decimal,
})
export type GetMoradiaImovelResponseRec = Value<typeof GetMoradiaImovelResponseRec>

export const PostMoradiaMudancaRequestRec = record({
  ...serverDraft,
  Cpf: Text,
  /** Where the person lives until then, as the administration knows it. */
  MoradiaOrigem: Text,
  DataMudanca: DateOnly,
  ValorMensalPrevisto: Decimal,
  Endereco: EnderecoRec,
  Residentes: list(ResidentesMoradiaRec),
})
export type PostMoradiaMudancaRequestRec = Value<typeof PostMoradiaMudancaRequestRec>

export const MoradiaRessarcimentoSolicitarRascunhoRestRec = record({
  ...serverDraft,
  Cpf: Text,
  /** ISO dates. */
  DataInicio: Text,
  DataTermino: Text,
  Valor: Decimal,
})
export type MoradiaRessarcimentoSolicitarRascunhoRestRec = Value<
  typeof MoradiaRessarcimentoSolicitarRascunhoRestRec
>

/** What the last step sums up of it, with the codes of its documents. */
export const TextTextTextTextDecimalTextListLongIntegerRecord = exact({
  Id: LongInteger,
  Cpf: Text,
  DataInicio: Text,
  DataTermino: Text,
  Valor: Decimal,
  Anexo: list(Text),
})

/** What a reimbursement is for. */
export const PeriodoPedidoRec = record({ Id: LongInteger, DataInicio: Text, DataTermino: Text })
export type PeriodoPedidoRec = Value<typeof PeriodoPedidoRec>

/** A request as its detail shows it, and hands it to its history. */
export const MoradiaProcessoRec = record({
  Id: LongInteger,
  /** "AUX", "IMV", "MIA" or "RCM". */
  Tipo: Text,
  /** "EDITAR" as long as the person can change it. */
  Permissao: list(Text),
  Historico: list(DespachoItemRec),
})
export type MoradiaProcessoRec = Value<typeof MoradiaProcessoRec>

export const MoradiaDesistirRec = record({ Id: LongInteger, Cpf: Text, Despacho: Text })

// How the person pays back what they got too much.

export const MoradiaOpcaoCobrancaAltearRec = record({ Opcao: Text })
export const GetMoradiaOpcaoDescontoPrePreenchidaResponseRec = record({
  Opcao: Text,
  /** Since when it holds. */
  DataOpcao: DateOnly,
  Opcoes: list(exact({ Codigo: Text, Descricao: Text })),
})
export const HistoricoItemMoradiaOpcaoDescontoRec = record({ Id: LongInteger, Descricao: Text, Data: Text })
