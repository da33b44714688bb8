import { ConsultaCpfVantorRec } from '../../records/people/taxpayer.ts'
import { action, reply } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

/** Who somebody is, by CPF. Screens call it at their own addresses: `MinhaTela.uses(ConsultaCPFVantor)`. */
export const ConsultaCPFVantor = action(
  'ConsultaCPFVantor',
  { CPF: Text, TokenJWT: Text },
  { ...reply, Response: ConsultaCpfVantorRec },
)
