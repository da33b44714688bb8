import { client } from '../../../app/client.ts'
import { leaveOver, openerOf } from '../../../app/filing/leave.ts'
import { open } from '../../../runtime/navigation.ts'
import { MeusContatosConsulta, MeusContatosExServidor } from '../contract.ts'
import { EmailsCadastro, EmailsConfirmacaoCadastro, face } from './contract.ts'

const screens = [EmailsCadastro, EmailsConfirmacaoCadastro, face.tips, face.preview, face.capture, face.check]

/** A change of e-mail ends where it was begun, as that screen was then; in a tab that knows no such place, at the contacts. */
export function sairDaTroca() {
  if (openerOf(screens)) return leaveOver(screens)
  return open(client.IsExServidor ? MeusContatosExServidor : MeusContatosConsulta, {}, { replace: true })
}
