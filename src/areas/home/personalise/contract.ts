import { ofServices } from '../../../app/catalogue/services.ts'
import { PersonalizacaoAutoatendimentoRec } from '../../../records/people/first-steps.ts'
import { EntradaRec } from '../../../records/people/home.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text } from '../../../runtime/record.ts'

/** With `IsTour` it is shown around first. */
export const PersonalizarHome = screen('ConfiguracaoHome.PersonalizarHome', { IsTour: Bool })

/** All that the person may have on the home, what is there already in its order. */
export const GetAutoatendimentoesDaHome = ofServices(
  PersonalizarHome.dataSet('GetAutoatendimentoes', EntradaRec),
)
export const GetSolicitacoesDaHome = ofServices(PersonalizarHome.dataSet('GetSolicitacoes', EntradaRec))
export const CarregarPersonalizacao = PersonalizarHome.dataAction('Carregar', {
  Sucesso: Bool,
  mensagemErro: Text,
  Nome: Text,
  ExibeValoresContracheque: Bool,
})

/**
 * Puts self-services, or kinds of request, on the home after the screen that is named, or first, or takes them off. What
 * another browser has changed meanwhile stays.
 */
export const GravarPersonalizacao = PersonalizarHome.serverAction(
  'GravarPersonalizacao',
  { Personalizacao: PersonalizacaoAutoatendimentoRec, IsSolicitacoes: Bool, DepoisDe: Text },
  reply,
)
/** An empty name returns to the registered one. */
export const GravarDadosPessoais = PersonalizarHome.serverAction(
  'GravarDadosPessoais',
  { Nome: Text, ExibeValoresContracheque: Bool },
  { ...reply, NomeExibido: Text },
)
