import { exact, LongInteger, record, Text } from '../../runtime/record.ts'

// What the identity platform answers to the server that exchanges a code for tokens.

export const PostToken_ResponseRec = record({
  Access_token: Text,
  Token_type: Text,
  Expires_in: LongInteger,
  Scope: Text,
  Id_token: Text,
})
/** What a token says of its owner. */
export const ClaimRec = exact({ Name: Text, Value: Text })
/** A company for which they may act. */
export const strEmpresaRec = record({ Cnpj: Text, Nome: Text })
