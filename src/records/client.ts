import { Bool, Integer, Text } from '../runtime/record.ts'

/** The app's client variables. A text that is empty counts as not set. */
export const ClientFields = {
  // Session
  UserCPF: Text,
  TokenJWT: Text,
  UserGrMatricula: Text,
  UserNomeCompleto: Text,
  /** How the person wants to be greeted; empty where that is their name. */
  UserNomeExibido: Text,
  UserEmailAtivo: Text,
  UrlRedirect: Text,
  // Kind of user
  IsExServidor: Bool,
  UsuarioExterno: Bool,
  IsServidor: Bool,
  IsPensionista: Bool,
  IsServidorAposentado: Bool,
  IsEstagiario: Bool,
  IsVinculoAtivo: Bool,
  // Organisation and team
  CodigoOrgao: Text,
  nomeOrgao: Text,
  codUorgExercicio: Text,
  siglaUorgExercicio: Text,
  CodUorgLider: Text,
  SiglaUorgLider: Text,
  /** Leaves out the units below the one that a leader looks at. */
  OcultarUorgsFilhas: Bool,
  CodigoOrgaoRequisitante: Text,
  // Device and shell
  IsBriselDefined: Bool,
  DeviceManufacturerModel: Text,
  wasOffline: Bool,
  isShowMenuHome: Bool,
  MenuHomeId: Text,
  MenuHamburgerBotaoId: Text,
  indexToggleFrequencia: Text,
  // Terms, consents and registration
  VersaoTermoUso: Text,
  IsAceitouAPP: Bool,
  IsAceitouChatbot: Bool,
  IsAceitouConsignacoes: Bool,
  StatusAutorizacaoIRPF: Text,
  TemInconsitenciaCadastral: Bool,
  ValidCadastralServidorHabilitado: Bool,
  ValidCadastralServidorRegular: Bool,
  ExamePeriodicoPodeBloquear: Bool,
  ExamePeriodicoRespostaConvocacao: Integer,
  // Handed over between screens
  TelaCadastramentoDispositivo: Text,
  ParametrosDetalheValidacao: Text,
  // Records under construction, as JSON
  JsonRequerimento: Text,
  JsonPreparacao: Text,
  JsonDadosBancarios: Text,
  JsonAfastamentos: Text,
  JsonPericia: Text,
  JsonExameDetalhado: Text,
  JsonMoradiaMudanca: Text,
  JsonAvaliacaoDesempenhoItemResultado: Text,
  JsonAvaliacaoDesempenhoReconsideracao: Text,
  JsonContaServidor: Text,
  JsonPlanoContratado: Text,
  DependenteJson: Text,
}
