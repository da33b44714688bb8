import { GetMoradiaPermissaoRestResponseRec } from '../../records/requests/housing.ts'
import { action, moduleAction, reply } from '../../runtime/contract.ts'
import { Bool, exact, list, Text } from '../../runtime/record.ts'

/** The screens that the server opens to the person, or closes, beyond what holds for everybody of their kind. */
export const Telas = list(exact({ NomeTela: Text, Permitido: Bool }))
export const GetPermissoes = moduleAction('GetPermissoes', {}, { Telas })

/** Whether a person may use the housing allowance, and which of its requests they may begin. */
export const GetMoradiaPermissao = action(
  'GetMoradiaPermissao',
  { TokenJWT: Text },
  { ...reply, Response: GetMoradiaPermissaoRestResponseRec },
  'xclupqUCMTFS1+pr+sKa0Q',
)
