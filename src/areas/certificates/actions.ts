import { action, reply } from '../../runtime/contract.ts'
import { Binary, Bool, LongInteger, Text } from '../../runtime/record.ts'

const one = { Id: LongInteger, TokenJWT: Text }
const file = { ...reply, Response: Binary }

// Server actions that several screens of certificates and examinations call. The id is the certificate's, in plain form.

/** The certificate's file as it was sent. */
export const GetArquivo = action('GetArquivo', one, file)
/** The certificate as a PDF. */
export const GetPDF = action('GetPDF', one, file)
/** The proof that it was filed. */
export const GetProtocoloV4 = action('GetProtocoloV4', one, file)
/** What the experts wrote; the id is the examination's. */
export const GetLaudoPericial = action('GetLaudoPericial', one, file)
/** A supplementary document; the id is its own. */
export const GetArquivoZANDOR = action('GetArquivoZANDOR', { Id: Text, TokenJWT: Text }, file)
export const DeleteArquivoZANDOR = action('DeleteArquivoZANDOR', { Id: Text, TokenJWT: Text }, reply)
/** The servant has no more documents to add. */
export const PostAtestadoRegistrarFimAnexos = action(
  'PostAtestadoRegistrarFimAnexos',
  { TokenJWT: Text, IdAtestado: LongInteger },
  { sucesso: Bool, mensagemErro: Text },
)
