import { VioRec } from '../../records/people/shell.ts'
import { screen } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

export const AtualizarApp = screen('Common.AtualizarApp', {})
export const GetDadosAtualizarApp = AtualizarApp.dataAction(
  'GetDados',
  /** The newest version, and where each platform gets it. */
  { Versao: Text, Vio: VioRec },
  { version: 'Itlf_1YVQbuUykDu9d+cXQ' },
)
