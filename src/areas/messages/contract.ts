import { GetMensagensNaoLidasPastaEntrada } from '../../app/inbox/contract.ts'
import { GetPesquisaPendentesRestResponseRec } from '../../records/surveys.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { Binary, Bool, LongInteger, list, Text } from '../../runtime/record.ts'
import {
  GetListaMensagensRestResponseRec,
  GetMensagemRestResponseRec,
  strIdsMensagensRec,
} from './records.ts'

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

/** The inbox; with `GoToPesquisas` it opens on the surveys that wait for the person. */
export const Mensagens = screen('Mensagens.Mensagens', { GoToPesquisas: Bool })
/** The newest messages: one page, or all down to `AteMensagem`. */
export const CarregarMensagens = Mensagens.dataAction(
  'Carregar',
  {
    sucesso: Bool,
    mensagemErro: Text,
    mensagemResponse: GetListaMensagensRestResponseRec,
    PesquisaPendentes: GetPesquisaPendentesRestResponseRec,
  },
  { values: { Busca: Text, AteMensagem: LongInteger } },
)
/** The page after a message, which may have been deleted by then. */
export const AtualizaListaPaginacao = Mensagens.dataAction(
  'AtualizaListaPaginacao',
  { response: GetListaMensagensRestResponseRec },
  { values: { Busca: Text, AposMensagem: LongInteger } },
)
export const ContarNaLista = Mensagens.uses(GetMensagensNaoLidasPastaEntrada)
export const ExcluirNaLista = Mensagens.uses(ExcluirMultiplasMensagens)
