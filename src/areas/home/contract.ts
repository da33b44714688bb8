import { EntradaRec } from '../../records/people/home.ts'
import { strSitePropertiesRec } from '../../records/people/shell.ts'
import { added, own, screen } from '../../runtime/contract.ts'
import { Bool } from '../../runtime/record.ts'
import { RequerimentoNaHomeRec } from './records.ts'

export const Home = screen('MainFlow.Home', { ExibirOrientacaoFinalTourHome: Bool })
export const GetSiteProperties = Home.dataAction('GetSiteProperties', {
  SiteProperties: strSitePropertiesRec,
  ExibirPopupPesquisaVozes: Bool,
  /** What the person chose for devices on which they haven't chosen yet. */
  ExibeValoresContracheque: own(Bool),
})

const HomeAutoatendimentos = screen('MainFlow.HomeAutoatendimentos', {})
export const GetAutoatendimentoes = HomeAutoatendimentos.dataSet('GetAutoatendimentoes', EntradaRec)

export const HomeSolicitacoes = screen('MainFlow.HomeSolicitacoes', {})
export const GetSolicitacoes = HomeSolicitacoes.dataSet('GetSolicitacoes', EntradaRec)
/** The person's requests, those that wait for them before the others. */
export const GetRequerimentos = added(
  HomeSolicitacoes.dataSet('GetRequerimentos', RequerimentoNaHomeRec),
  async ({ maxRecords }) => (await import('./searched.ts')).fromSearch(maxRecords),
)

export const HomeExServidor = screen('MainFlow.HomeExServidor', {})
