import {
  AutorizacaoDispositivoStrRec,
  BiometriaItemRec,
  SessaoAtivaItemRec,
  SessaoAtivaWebItemRec,
} from '../../../records/people/devices.ts'
import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'

// Authorising a device: each step is there for the phone's app and for a browser.

const email = { ...reply, EmailValidacaoFetch: Text }
export const AutorizacaoDispositivoInicial = screen(
  'AutorizacaoDispositivo.AutorizacaoDispositivoInicial',
  {},
)
export const AutorizarDispositivoFetch = AutorizacaoDispositivoInicial.dataAction(
  'AutorizarDispositivoFetch',
  email,
  { version: 'Kk+XkzAlRjloowVQgueJ_w' },
)
export const AutorizacaoDispositivoInicialWeb = screen(
  'AutorizacaoDispositivo.AutorizacaoDispositivoInicialWeb',
  {},
)
export const AutorizarDispositivoFetchWeb = AutorizacaoDispositivoInicialWeb.dataAction(
  'AutorizarDispositivoFetch',
  email,
  { version: 'MuI2nK2hLWrDhFoq_5UKkg' },
)

/** The service that answers with a code from the person's e-mail. */
export const DEVICE = 'dispositivo'
/** Where the identity platform asks for the code from the person's e-mail. */
const platform = { Url: Text }
const settings = { version: 'GS5sw0gsua+90N7TqV95bg' }
export const ValidarCodigoEmail = screen('AutorizacaoDispositivo.ValidarCodigoEmail', {})
export const GetSitePropertiesFetch = ValidarCodigoEmail.dataAction(
  'GetSitePropertiesFetch',
  platform,
  settings,
)
export const ValidarCodigoEmailWeb = screen('AutorizacaoDispositivo.ValidarCodigoEmailWeb', {})
export const GetSitePropertiesFetchWeb = ValidarCodigoEmailWeb.dataAction(
  'GetSitePropertiesFetch',
  platform,
  settings,
)

/** What the platform answered, where it opened over the app. */
const code = { Code: hidden(Text) }
export const ConfirmacaoIdentidade = screen('AutorizacaoDispositivo.ConfirmacaoIdentidade', code)
export const ConfirmarDispositivo = ConfirmacaoIdentidade.dataAction('AutorizarDispositivoFetch', reply, {
  version: 'VySIp0bX1BzEu58ONnG5wA',
})
export const ConfirmacaoIdentidadeWeb = screen('AutorizacaoDispositivo.ConfirmacaoIdentidadeWeb', {
  IsBriselDefined: Bool,
  ...code,
})
export const ConfirmarDispositivoWeb = ConfirmacaoIdentidadeWeb.dataAction(
  'AutorizarDispositivoFetchWeb',
  reply,
  { version: 'I86b3y3f5O9AhSzHQAIueA' },
)

// What is bound to the person's account.

export const Seguranca = screen('Seguranca.Seguranca', {})
export const SegurancaDispositivo = screen('Seguranca.SegurancaDispositivo', {})
export const Biometrias = SegurancaDispositivo.dataAction(
  'Biometrias',
  { ...reply, BiometriaList: list(BiometriaItemRec) },
  { version: 'ffEF3NQSOr_gNJKJjO7FfQ' },
)
export const DispositivosAutorizados = SegurancaDispositivo.dataAction(
  'AutorizarDispositivoFetch',
  { MensagemErro: Text, listaAutorizacaoDispositivoStr: list(AutorizacaoDispositivoStrRec) },
  { version: '6mv3STLlcASXTOu95IPCHQ' },
)
export const CarregaDadosDispositivos = SegurancaDispositivo.dataAction(
  'CarregaDadosDispositivos',
  {
    Sucesso: Bool,
    mensagemErro: Text,
    SessaAtivaLista: list(SessaoAtivaItemRec),
    SessaAtivaWebLista: list(SessaoAtivaWebItemRec),
  },
  { version: 'sHz2Xepx7SfFTS41imPPRA' },
)
const done = { IsSucesso: Bool, MensagemErro: Text }
export const DesabilitarBiometrias = SegurancaDispositivo.serverAction(
  'DesabilitarBiometrias',
  { BiometriaList: list(BiometriaItemRec) },
  done,
  'YB3UUU0yxzzrZNzPpc5Sow',
)
export const DesautorizarDispositivos = SegurancaDispositivo.serverAction(
  'DesautorizarDispositivos',
  { listaAutorizacaoDispositivoStr: list(AutorizacaoDispositivoStrRec) },
  { IsSucesso: Bool },
  '_HwOWYfVFEQLgZsqvGhUGg',
)
export const DeslogarDispositivos = SegurancaDispositivo.serverAction(
  'DeslogarDispositivos',
  { SessaAtivaLista: list(SessaoAtivaItemRec) },
  done,
  'bTbmUep+eD3JQSpp7L48oA',
)
export const DeslogarDispositivosWeb = SegurancaDispositivo.serverAction(
  'DeslogarDispositivosWeb',
  { SessaAtivaLista: list(SessaoAtivaWebItemRec) },
  done,
  'LV6x4luPkfcCtGAUs0boJQ',
)

/** Signing in by finger or face on this phone. */
export const BiometriaTela = screen('Seguranca.Biometria', {})
export const Biometria = BiometriaTela.dataAction(
  'Biometria',
  { ...reply, Biometria: BiometriaItemRec },
  { version: 'uz6+CiNrK1z8yjgam3ldaQ' },
)
