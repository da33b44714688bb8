import { action, moduleAction } from '../runtime/contract.ts'
import { Binary, Bool, DateTime, Integer, Text } from '../runtime/record.ts'

/** Server actions that any screen may call at its own address: `MinhaTela.uses(DateTimeNow)`. */
export const BinaryDataSize = action(
  'BinaryDataSize',
  { BinaryData: Binary },
  { Size: Integer },
  'veAKvjUgRf3CgtSUwf_GfA',
)
export const BinaryToBase64 = action('BinaryToBase64', { Binary }, { Base64: Text }, 'WFa14mTjEM4JMOqjkrbR8A')
export const DateTimeNow = action('DateTimeNow', {}, { CurrentDateTime: DateTime }, 'C5k+WNwQbQ465Uuof07Xpg')
export const Encrypt = action(
  'Encrypt',
  { Dado: Text },
  { DadoCriptografado: Text },
  'i7Ds8VCnRZYDVv_bQDsHvQ',
)
export const Decrypt = action(
  'Decrypt',
  { DadosCriptografado: Text },
  { Dado: Text },
  '9VGjal470DcGR2YW++PrMw',
)
export const HtmlToText = action(
  'HtmlToText',
  { Html: Text, CollapseWhitespace: Bool },
  { Text },
  '7jp9j0yCkJuDg6qpkEH9+Q',
)

/** The chat bots for people who have signed in, and for those who have not. */
export const GetMnemonicoChat = action(
  'GetMnemonicoChat',
  {},
  { mnemonicologado: Text, mnemonicodeslogado: Text },
  'xv447wUvgQcnNR+oDvoNWg',
)

const yes = { IsExibir: Bool }
export const ExibirBannerAniversarioMirtal = action(
  'ExibirBannerAniversarioMirtal',
  { CPF: Text },
  yes,
  'Fx7hdM+n2SZvboQ10DnvEA',
)
export const ExibirBannerDiaDaMulher = action(
  'ExibirBannerDiaDaMulher',
  { CPF: Text },
  yes,
  'iO3OPETChCDnL3mqvR4zRQ',
)
export const VerificaHabilitaLinkSaudeSuplementar = action(
  'VerificaHabilitaLinkSaudeSuplementar',
  {},
  { Habilita: Bool },
  'FIUxXd0+zu9rrIEv86zdaA',
)

/** Asked by the app itself. */
export const ConsultarCpf = moduleAction('ConsultarCpf', {}, { CPF: Text }, 'k4j4uvvpng0V1InN1JSrhw')
export const GetReferrerURL = moduleAction(
  'GetReferrerURL',
  {},
  { ReferrerURL: Text },
  'szc38WPzNPXpMUywYr0wlA',
)
