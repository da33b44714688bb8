import { action } from '../../runtime/contract.ts'
import { LongInteger, Text } from '../../runtime/record.ts'

/** How many messages of a person's inbox nobody has read. */
export const GetMensagensNaoLidasPastaEntrada = action(
  'GetMensagensNaoLidasPastaEntrada',
  { cpf: Text, TokenJWT: Text },
  { MensagemErro: Text, Response: LongInteger },
)
