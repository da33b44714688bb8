import { ofServices } from '../../app/catalogue/services.ts'
import { EntradaRec } from '../../records/people/home.ts'
import { added, screen } from '../../runtime/contract.ts'
import { Bool } from '../../runtime/record.ts'
import { RequerimentoNaHomeRec } from './records.ts'

export const Home = screen('MainFlow.Home', { ExibirOrientacaoFinalTourHome: Bool })

const HomeAutoatendimentos = screen('MainFlow.HomeAutoatendimentos', {})
export const GetAutoatendimentoes = ofServices(
  HomeAutoatendimentos.dataSet('GetAutoatendimentoes', EntradaRec),
)

export const HomeSolicitacoes = screen('MainFlow.HomeSolicitacoes', {})
export const GetSolicitacoes = ofServices(HomeSolicitacoes.dataSet('GetSolicitacoes', EntradaRec))
/** The person's requests, those that wait for them before the others. */
export const GetRequerimentos = added(
  HomeSolicitacoes.dataSet('GetRequerimentos', RequerimentoNaHomeRec),
  async ({ maxRecords }) => (await import('./searched.ts')).fromSearch(maxRecords),
)

export const HomeExServidor = screen('MainFlow.HomeExServidor', {})
