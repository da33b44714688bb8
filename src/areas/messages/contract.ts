import { GetMensagensNaoLidasPastaEntrada } from '../../app/inbox/contract.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { Binary, Bool, LongInteger, list, Text } from '../../runtime/record.ts'
import { GetMensagemRestResponseRec, strIdsMensagensRec } from './records.ts'

/** Deletes messages for good. */
export const ExcluirMultiplasMensagens = action(
  'ExcluirMultiplasMensagens',
  { listaMensagens: list(strIdsMensagensRec), CPF: Text, TokenJwt: Text },
  { IsSuceeso: Bool },
)

/** One message of the inbox, which counts as read from then on. */
export const MensagemDetalhe = screen('Mensagens.MensagemDetalhe', { IdMensagem: LongInteger })
export const CarregarMensagem = MensagemDetalhe.dataAction('Carregar', {
  ...reply,
  Mensagem: GetMensagemRestResponseRec,
})
export const GetAnexo = MensagemDetalhe.serverAction(
  'GetAnexo',
  { idMensagem: LongInteger, cpf: Text, tokenJWT: Text, idAnexo: LongInteger },
  { response: Binary },
)
export const ContarNoDetalhe = MensagemDetalhe.uses(GetMensagensNaoLidasPastaEntrada)
export const ExcluirNoDetalhe = MensagemDetalhe.uses(ExcluirMultiplasMensagens)
