import { PessoaPerfilRestRec } from '../records/people/home.ts'
import { strSitePropertiesRec } from '../records/people/shell.ts'
import { GetMoradiaPermissaoRestResponseRec } from '../records/requests/housing.ts'
import { action, screen } from '../runtime/contract.ts'
import { Bool, list, Text } from '../runtime/record.ts'
import { AdiantamentoRec, CurriculoResumoRec, EntradaRec, RequerimentoNaHomeRec } from './records.ts'

/** Whether a person may use the housing allowance. */
export const GetMoradiaPermissao = action(
  'GetMoradiaPermissao',
  { TokenJWT: Text },
  { Sucesso: Bool, MensagemErro: Text, Response: GetMoradiaPermissaoRestResponseRec },
  'xclupqUCMTFS1+pr+sKa0Q',
)

export const Home = screen('MainFlow.Home', { ExibirOrientacaoFinalTourHome: Bool })
export const GetSiteProperties = Home.dataAction('GetSiteProperties', {
  SiteProperties: strSitePropertiesRec,
  ExibirPopupPesquisaVozes: Bool,
})

const HomeAutoatendimentos = screen('MainFlow.HomeAutoatendimentos', {})
export const GetAutoatendimentoes = HomeAutoatendimentos.dataSet('GetAutoatendimentoes', EntradaRec)

const HomeSolicitacoes = screen('MainFlow.HomeSolicitacoes', {})
export const GetSolicitacoes = HomeSolicitacoes.dataSet('GetSolicitacoes', EntradaRec)
export const PodeUsarMoradia = HomeSolicitacoes.uses(GetMoradiaPermissao)
/** The person's requests, those that wait for them before the others. */
export const GetRequerimentos = HomeSolicitacoes.dataSet('GetRequerimentos', RequerimentoNaHomeRec)

export const HomeExServidor = screen('MainFlow.HomeExServidor', {})
export const ExServidorPodeUsarMoradia = HomeExServidor.uses(GetMoradiaPermissao)

export const HomeUsuarioExterno = screen('MainFlow.HomeUsuarioExterno', {})
export const CarregarCurriculoUsuarioExterno = HomeUsuarioExterno.dataAction(
  'CarregarCurriculoUsuarioExterno',
  { Curriculo: CurriculoResumoRec },
)
export const GetPessoaPerfil = HomeUsuarioExterno.serverAction(
  'GetPessoaPerfil',
  { CPF: Text, TokenJWT: Text },
  { Response: list(PessoaPerfilRestRec), Sucesso: Bool, MensagemErro: Text },
)

const TodosAutoServico = screen('AutoServico.TodosAutoServico', {})
export const GetTodosAutoatendimentoes = TodosAutoServico.dataSet('GetAutoatendimentoes', EntradaRec)

const AdiantamentoRS = screen('Urgencia.AdiantamentoRS', {})
export const CarregarAdiantamento = AdiantamentoRS.dataAction('Carregar', {
  Adiantamento: AdiantamentoRec,
  Sucesso: Bool,
  MensagemErro: Text,
})
