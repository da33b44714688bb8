import { exact, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

// What the identity platform answers to the server that exchanges a code for tokens.

export const PostToken_ResponseRec = record({
  Access_token: Text,
  Token_type: Text,
  Expires_in: LongInteger,
  Scope: Text,
  Id_token: Text,
})
export type PostToken_ResponseRec = Value<typeof PostToken_ResponseRec>

export const strEmpresaRec = record({ Cnpj: Text, Nome: Text })
export type strEmpresaRec = Value<typeof strEmpresaRec>

/** One claim of a token. */
export const ClaimRec = exact({ Name: Text, Value: Text })
export type ClaimRec = Value<typeof ClaimRec>

export { Passed as strRespostTokenRec } from '../../runtime/record.ts'
