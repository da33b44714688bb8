import { Origem } from '../../../app/people/checks.ts'
import { ControleDivergenciaRec, TipoDeficienciaItemRec } from '../../../records/people/other-data.ts'
import { DocumentacaoServidorRec } from '../../../records/people/papers.ts'
import { GetServidorRestResponseRec } from '../../../records/people/servant.ts'
import { ConsultaCpfVantorRec } from '../../../records/people/taxpayer.ts'
import { CodigoDescricaoSimplesRec } from '../../../records/requests/lookups.ts'
import { EnderecoRec } from '../../../records/requests/places.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'
import { registration } from '../contract.ts'

// Each editor loads the registration and saves its own fields alone.

export const EnderecoResidencialCadastro = screen('MeusDadosPessoais.EnderecoResidencialCadastro', {})
export const CarregarEnderecoCadastro = EnderecoResidencialCadastro.dataAction('Carregar', registration)
export const GravarEndereco = EnderecoResidencialCadastro.serverAction(
  'GravarEndereco',
  { TokenJWT: Text, Endereco: EnderecoRec },
  reply,
)

export const DocumentacaoCadastro = screen('MeusDadosPessoais.DocumentacaoCadastro', {
  IsValidacaoCadastral: Bool,
})
export const CarregarDocumentacaoCadastro = DocumentacaoCadastro.dataAction('Carregar', registration)
export const GravarDocumentacao = DocumentacaoCadastro.serverAction(
  'GravarDocumentacao',
  { TokenJWT: Text, ...DocumentacaoServidorRec.fields },
  reply,
)

export const OutrosDadosPessoaisCadastro = screen('MeusDadosPessoais.OutrosDadosPessoaisCadastro', {
  IsValidacao: Bool,
})
export const CarregarOrigem = OutrosDadosPessoaisCadastro.dataAction('Carregar', registration)
export const GravarOrigem = OutrosDadosPessoaisCadastro.serverAction(
  'GravarOrigem',
  { TokenJWT: Text, ...Origem.fields },
  reply,
)

export const DadosPessoaisReceitaCadastro = screen('MeusDadosPessoais.DadosPessoaisReceitaCadastro', {})
/** One's own data, as the administration holds them and as the tax authority does. */
export const CarregarReceita = DadosPessoaisReceitaCadastro.dataAction('Carregar', {
  ...reply,
  Cadastro: ConsultaCpfVantorRec,
  Receita: ConsultaCpfVantorRec,
  ControleDivergencia: ControleDivergenciaRec,
})
export const AdotarReceita = DadosPessoaisReceitaCadastro.serverAction(
  'AdotarReceita',
  { TokenJWT: Text },
  reply,
)

export const NomeSocialCadastro = screen('OutrosDadosCadastroServidor.NomeSocialCadastro', {})
export const CarregarNomeSocial = NomeSocialCadastro.dataAction('Carregar', registration)
export const GravarNomeSocial = NomeSocialCadastro.serverAction(
  'GravarNomeSocial',
  { TokenJWT: Text, NomeSocial: Text },
  reply,
)

export const DeficienciaCadastro = screen('OutrosDadosCadastroServidor.DeficienciaCadastro', {})
export const CarregarDeficiencia = DeficienciaCadastro.dataAction('Carregar', {
  ...reply,
  ResponseServidor: GetServidorRestResponseRec,
  TipoDeficienciaItemList: list(TipoDeficienciaItemRec),
})
export const GravarDeficiencia = DeficienciaCadastro.serverAction(
  'GravarDeficiencia',
  { TokenJWT: Text, DeficienciaFisica: CodigoDescricaoSimplesRec },
  reply,
)
