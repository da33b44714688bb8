import type { FaceFlow } from '../../../app/face/contract.ts'
import { ServidorEmailRec } from '../../../records/people/contact.ts'
import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text } from '../../../runtime/record.ts'
import { registration } from '../contract.ts'

export const EmailsCadastro = screen('MeusContatos.EmailsCadastro', {
  IsInstitucional: Bool,
  IsOrigemValidacaoCadastral: Bool,
})
export const CarregarEmails = EmailsCadastro.dataAction('Carregar', registration)
/** Asks for another address. The old one holds until a face has confirmed the new one. */
export const GravarEmail = EmailsCadastro.serverAction(
  'GravarEmail',
  { TokenJWT: Text, IsInstitucional: Bool, Email: Text, InstitucionalOpcional: Bool },
  { ...reply, ServidorEmail: ServidorEmailRec },
)

/** Where the change was begun, when it was from a validation of the whole registration. */
const origin = { IsOrigemValidacaoCadastral: Bool, IsOrigemInconsistenciaCadastral: Bool }

export const EmailsConfirmacaoCadastro = screen('MeusContatos.EmailsConfirmacaoCadastro', {
  DadosAlteracaoEmailJSON: hidden(Text),
  ...origin,
})
/** The change as it stands by now. */
export const CarregarAlteracaoEmail = EmailsConfirmacaoCadastro.dataAction('Carregar', {
  ...reply,
  ServidorEmail: ServidorEmailRec,
})

/** A new address holds once its owner's face is recognised. */
export const face: FaceFlow = {
  purpose: 'ALTERACAO_EMAIL',
  title: 'Confirmar e-mail',
  tips: screen('MeusContatos.EmailsBiometriaDicas', origin),
  preview: screen('MeusContatos.EmailsBiometria', origin),
  capture: screen('MeusContatos.EmailBiometriaV2', origin),
  check: screen('MeusContatos.EmailsBiometriaValidar', origin),
  start: EmailsConfirmacaoCadastro,
}
