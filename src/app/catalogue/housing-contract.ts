import { GetMoradiaPermissaoRestResponseRec } from '../../records/requests/housing.ts'
import { action, reply } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

/** Whether a person may use the housing allowance, and which of its requests they may begin. */
export const GetMoradiaPermissao = action(
  'GetMoradiaPermissao',
  { TokenJWT: Text },
  { ...reply, Response: GetMoradiaPermissaoRestResponseRec },
  'xclupqUCMTFS1+pr+sKa0Q',
)
