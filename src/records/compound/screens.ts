import { Bool, DateOnly, exact, LongInteger, list, Text } from '../../runtime/record.ts'
import { DropdownItemRec } from './options.ts'

// What single screens keep of themselves.

/** The time clock. */
export const TextBooleanBooleanBoolean2Record = exact({
  listenerId: Text,
  firstLoad: Bool,
  isProcessing: Bool,
  isUpdating: Bool,
})

/** The check of a CPF when a death is communicated. */
export const TextBooleanBooleanBoolean1Record = exact({
  mensagemErro: Text,
  exibirMensagem: Bool,
  habilitaInputCpf: Bool,
  podeSolicitar: Bool,
})

/** The check of a CPF for the funeral allowance. */
export const TextTextBooleanBooleanBooleanBooleanRecord = exact({
  mensagemPopup: Text,
  textoBotao: Text,
  auxilioJaConcedido: Bool,
  exibirPopup: Bool,
  habilitarCampoCpf: Bool,
  podeSolicitar: Bool,
})

/** The last step of a servant's registration validation. */
export const BooleanBooleanBooleanBooleanBooleanBoolean2Record = exact({
  concluidoSucesso: Bool,
  concluiuCarregamentoCore: Bool,
  concluiuInicializacaoAcoes: Bool,
  executarAcaoCore: Bool,
  exibirPopupConclusao: Bool,
  processando: Bool,
})

/** The correction of a servant's other registration data. */
export const BooleanBooleanBooleanBooleanBooleanBoolean1Record = exact({
  concluidoSucesso: Bool,
  concluiuCarregamentoCore: Bool,
  executarAcaoCore: Bool,
  exibirPopupConclusao: Bool,
  iniciarCarregamentoCore: Bool,
  processando: Bool,
})

/** The search of a former servant's housing requests. */
export const TextTextTextDateDateDateDropdownItemListDropdownItemListBooleanBooleanBooleanRecord = exact({
  NumeroRessarcimento: Text,
  OrdenacaoSelecionada: Text,
  TipoSolicitacaoSelecionada: Text,
  DataFimSolicitacao: DateOnly,
  DataInicioSolicitacao: DateOnly,
  DataSolicitacao: DateOnly,
  Ordenacao: list(DropdownItemRec),
  TiposSolicitacao: list(DropdownItemRec),
  EhMoradia: Bool,
  EhRessarcimento: Bool,
  IsProcessando: Bool,
})

/** A leader's search among the team in the attendance screens. */
export const TextLongIntegerLongIntegerDropdownItemListRecord = exact({
  nome: Text,
  cpf: LongInteger,
  matricula: LongInteger,
  listOrdenacao: list(DropdownItemRec),
})

/** The copy of an individual goal to others of the team. */
export const TextTextTextBooleanBooleanBooleanRecord = exact({
  CPF: Text,
  Matricula: Text,
  Nome: Text,
  IsExibeMetas: Bool,
  IsExibirConfirmacao: Bool,
  IsProcessandoCopiar: Bool,
})
