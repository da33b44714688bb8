import { GetMensagensNaoLidasPastaEntrada } from '../../app/inbox/contract.ts'
import { PessoaPerfilRestRec } from '../../records/people/home.ts'
import { strSitePropertiesRec } from '../../records/people/shell.ts'
import { reply, screen } from '../../runtime/contract.ts'
import { Bool, DateOnly, list, record, Text } from '../../runtime/record.ts'
import { Home } from './contract.ts'

// What the first load of a servant's home can do without.

export const GetSiteProperties = Home.dataAction('GetSiteProperties', {
  SiteProperties: strSitePropertiesRec,
  ExibirPopupPesquisaVozes: Bool,
})
export const ContarMensagens = Home.uses(GetMensagensNaoLidasPastaEntrada)

/** What an external user's home tells of their curriculum. */
export const CurriculoResumoRec = record({
  Formacao: Text,
  AreaAtuacao: Text,
  DataAtualizacao: DateOnly,
})

export const HomeUsuarioExterno = screen('MainFlow.HomeUsuarioExterno', {})
export const CarregarCurriculoUsuarioExterno = HomeUsuarioExterno.dataAction(
  'CarregarCurriculoUsuarioExterno',
  { Curriculo: CurriculoResumoRec },
)
export const GetPessoaPerfil = HomeUsuarioExterno.serverAction(
  'GetPessoaPerfil',
  { CPF: Text, TokenJWT: Text },
  { Response: list(PessoaPerfilRestRec), ...reply },
)
