import { DadosAlteracaoEmailRec, ServidorContatoRec } from '../../records/people/contact.ts'
import { GetPensionistaRestResponseRec } from '../../records/people/pensioner.ts'
import { GetServidorRestResponseRec } from '../../records/people/servant.ts'
import { BancoTalentosInfoProfissionalRestRec } from '../../records/people/talent.ts'
import { hidden, reply, screen } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

/** The registration data of whoever asks; the one of the two that doesn't fit them stays empty. */
export const registration = {
  ...reply,
  ServidorFetch: GetServidorRestResponseRec,
  PensionistaFetch: GetPensionistaRestResponseRec,
}
/** With what has been asked for and doesn't hold yet. */
const contacts = { ...registration, DadosAlteracaoEmail: DadosAlteracaoEmailRec }
const everything = {
  ...contacts,
  /** How the correction of other data stands that is open or under analysis; empty where there is none. */
  SituacaoCorrecao: Text,
}

export const MeusDadosPessoais = screen('MeusDadosPessoais.MeusDadosPessoais', {})
export const CarregarDadosPessoais = MeusDadosPessoais.dataAction('Carregar', everything)
/** The data of former servants. */
export const MeusDadosPessoaisExServidor = screen(
  'MeusDadosPessoaisExServidor.MeusDadosPessoaisExServidor',
  {},
)
export const CarregarDadosPessoaisExServidor = MeusDadosPessoaisExServidor.dataAction('Carregar', everything)

export const DocumentacaoConsulta = screen('MeusDadosPessoais.DocumentacaoConsulta', {})
export const CarregarDocumentacao = DocumentacaoConsulta.dataAction('Carregar', registration)

export const EnderecoResidencialConsulta = screen('MeusDadosPessoais.EnderecoResidencialConsulta', {})
export const CarregarEndereco = EnderecoResidencialConsulta.dataAction('Carregar', registration)

const others = { ...registration, InfoProfissional: BancoTalentosInfoProfissionalRestRec }
export const OutrosDadosPessoaisConsulta = screen('MeusDadosPessoais.OutrosDadosPessoaisConsulta', {})
export const CarregarOutrosDados = OutrosDadosPessoaisConsulta.dataAction('Carregar', others)
export const OutrosDadosPessoaisConsultaExServidor = screen(
  'MeusDadosPessoaisExServidor.OutrosDadosPessoaisConsultaExServidor',
  {},
)
export const CarregarOutrosDadosExServidor = OutrosDadosPessoaisConsultaExServidor.dataAction(
  'Carregar',
  others,
)

export const InformacaoProfissional = screen('MeusDadosPessoais.InformacaoProfissional', {
  pBlogPessoal: hidden(Text),
  pLinkedin: hidden(Text),
  pTituloProfissional: hidden(Text),
})

export const MeusContatosConsulta = screen('MeusContatos.MeusContatosConsulta', {})
export const CarregarContatos = MeusContatosConsulta.dataAction('Carregar', contacts)

/** Former servants see and correct their contacts here before they go on to the screen of this name. */
export const MeusContatosExServidor = screen('MeusDadosPessoaisExServidor.MeusContatosExServidor', {
  NomeTela: Text,
})
export const CarregarContatosExServidor = MeusContatosExServidor.dataAction('Carregar', contacts)

export const TelefonesCadastro = screen('MeusContatos.TelefonesCadastro', {})
export const CarregarTelefones = TelefonesCadastro.dataAction('Carregar', registration)
export const GravarTelefones = TelefonesCadastro.serverAction(
  'GravarTelefones',
  { TokenJWT: Text, ...ServidorContatoRec.fields },
  reply,
)
