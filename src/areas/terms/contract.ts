import { own, reply, screen } from '../../runtime/contract.ts'
import { Bool, list, Text } from '../../runtime/record.ts'
import {
  TermoDeUsoExServidorItemRec,
  TermoDeUsoHistoricoRec,
  TermoDeUsoHistoricoServidorRec,
  TermoDeUsoRec,
  TermoDeUsoUsuarioExternoItemRec,
} from './records.ts'

const succeeded = { IsSucesso: Bool, MensagemErro: Text }

/** The terms for servants, with the consents for the chat bot and for payroll loans; its inputs say which one lacks. */
export const TermoDeUso = screen('CentralAjuda.TermoDeUso', { IsFromChat: Bool, IsFromConsignacoes: Bool })
export const GetDados = Object.assign(
  TermoDeUso.dataAction('GetDados', {
    ...reply,
    IsAceitouTermoUsoOutput: Bool,
    IsAceitouChatbot: own(Bool),
    IsAceitouConsignacoes: own(Bool),
  }),
  // Where the reply says nothing of the consents, the last answer does: whoever gives one must not take back the other.
  {
    complete: async (told: { IsAceitouChatbot: boolean; IsAceitouConsignacoes: boolean }) =>
      told.IsAceitouChatbot || told.IsAceitouConsignacoes
        ? undefined
        : (await import('./last-answer.ts')).lastConsents(),
  },
)
export const GravarTermoUso = TermoDeUso.serverAction(
  'CriaAtualizaTermoUso',
  { TermoDeUso: TermoDeUsoRec },
  reply,
)

export const TermoDeUsoExServidor = screen('CentralAjuda.TermoDeUsoExServidor', {})
export const GetDadosExServidor = TermoDeUsoExServidor.dataAction('GetDados', {
  ...succeeded,
  TermoDeUso: list(TermoDeUsoExServidorItemRec),
  IsTermoAceito: Bool,
  Cpf: Text,
})
export const CriarAceiteTermoUsoExServidor = TermoDeUsoExServidor.serverAction(
  'CriarAceiteTermoUsoExServidor',
  { CPF: Text },
  succeeded,
)
export const ExclusaoLogicaAceiteExServidor = TermoDeUsoExServidor.serverAction(
  'ExclusaoLogicaAceiteExServidor',
  { TermoDeUso: TermoDeUsoExServidorItemRec },
  succeeded,
)

export const TermoDeUsoUsuarioExterno = screen('CentralAjuda.TermoDeUsoUsuarioExterno', {})
export const GetDadosUsuarioExterno = TermoDeUsoUsuarioExterno.dataAction('GetDados', {
  ...succeeded,
  TermoDeUso: list(TermoDeUsoUsuarioExternoItemRec),
})
export const CriarAceiteTermoUsoUsuarioExterno = TermoDeUsoUsuarioExterno.serverAction(
  'CriarAceiteTermoUsoUsuarioExterno',
  { CPF: Text },
  succeeded,
)
export const ExclusaoLogicaAceiteUsuarioExterno = TermoDeUsoUsuarioExterno.serverAction(
  'ExclusaoLogicaAceiteUsuarioExterno',
  { TermoDeUso: TermoDeUsoUsuarioExternoItemRec },
  succeeded,
)

export const TermoDeUsoHistorico = screen('CentralAjuda.TermoDeUsoHistorico', {})
export const GetHistorico = TermoDeUsoHistorico.dataAction('GetDados', {
  ...reply,
  Historico: list(TermoDeUsoHistoricoServidorRec),
})
export const TermoDeUsoHistoricoExServidor = screen('CentralAjuda.TermoDeUsoHistoricoExServidor', {})
export const GetHistoricoExServidor = TermoDeUsoHistoricoExServidor.dataAction('GetDados', {
  ...reply,
  Historico: list(TermoDeUsoHistoricoRec),
})
export const TermoDeUsoHistoricoUsuarioExterno = screen('CentralAjuda.TermoDeUsoHistoricoUsuarioExterno', {})
export const GetHistoricoUsuarioExterno = TermoDeUsoHistoricoUsuarioExterno.dataAction('GetDados', {
  ...reply,
  Historico: list(TermoDeUsoHistoricoRec),
})
