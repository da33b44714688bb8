/*
 * Serves a person's inbox: the unread count, pages of the list with search, one message, its
 * attachments and deletion. Every operation starts from the cpf of the person signed in. Opening a
 * message is what marks it as read, and that lowers the unread count.
 */
import { GetMensagensNaoLidasPastaEntrada } from '../../../src/app/inbox/contract.ts'
import * as contract from '../../../src/areas/messages/contract.ts'
import { matches } from '../../../src/kit/search.ts'
import { sheet } from '../../filing/pdf.ts'
import { withoutMarkup } from '../../papers/markup.ts'
import { inbox, type Message } from '../../people/inbox.ts'
import type { Person } from '../../people/people.ts'
import { answer, answerAction, refuse } from '../../runtime/answer.ts'
import { together } from '../../runtime/store.ts'
import { pendingFor } from './surveys.ts'

const find = ({ cpf }: Person, id: number) =>
  inbox.get(cpf, id) ?? refuse('Esta mensagem não está mais na sua caixa de entrada.')

answerAction(GetMensagensNaoLidasPastaEntrada, (_, { person }) => ({
  Response: inbox.of(person.cpf).filter(({ read }) => !read).length,
}))

const PAGE = 20

/** A page of what matches, from one message on; the list may be asked for as far as it had come. */
function pageOf({ cpf }: Person, search: string, { after = 0, downTo = 0 }) {
  // What was decided before somebody looked is told later than it was sent.
  const all = inbox.of(cpf).sort((one, other) => other.sent.localeCompare(one.sent) || other.id - one.id)
  /** How many there are down to a message, which may be gone. */
  const upTo = (last: number) =>
    all.findIndex(({ id }) => id === last) + 1 || all.filter(({ id }) => last && id >= last).length
  // Markup is left out of the search, so a word such as a tag name doesn't match every message.
  const isFound = ({ from, subject, html }: Message) =>
    matches(`${from} ${subject} ${withoutMarkup(html)}`, search)
  // Pages are cut by message and not by number, so messages that arrive meanwhile don't shift
  // them. If the 20th of 25 was the last one shown, upTo gives 20 and the other 5 follow.
  const found = all.slice(upTo(after)).filter(isFound)
  // A list that had come down to the 25th message is given again with 25; with a search, only
  // matches count. Without downTo it is one page of 20.
  const count = Math.max(PAGE, all.slice(0, upTo(downTo)).filter(isFound).length)
  return {
    Itens: found.slice(0, count).map(message => ({
      Id: message.id,
      Remetente: message.from,
      Assunto: message.subject,
      Inicio: withoutMarkup(message.html).slice(0, 160),
      DataEnvio: message.sent,
      Lida: message.read,
      TemAnexo: message.attachments.length > 0,
      Selecionado: false,
    })),
  }
}
answer(contract.CarregarMensagens, ({ Busca, AteMensagem }, { person }) => ({
  mensagemResponse: pageOf(person, Busca, { downTo: AteMensagem }),
  PesquisaPendentes: { Pesquisas: pendingFor(person).map(({ Pesquisa }) => Pesquisa) },
}))
answer(contract.AtualizaListaPaginacao, ({ Busca, AposMensagem }, { person }) => ({
  response: pageOf(person, Busca, { after: AposMensagem }),
}))

answer(contract.CarregarMensagem, ({ IdMensagem }, { person }) => {
  const message = find(person, IdMensagem)
  // Writes only on the first opening.
  if (!message.read) inbox.change(person.cpf, { ...message, read: true })
  return {
    Mensagem: {
      Id: message.id,
      Remetente: message.from,
      Destinatarios: [{ Nome: person.name }],
      Assunto: message.subject,
      DataEnvio: message.sent,
      Corpo: message.html,
      Anexos: message.attachments.map(({ name }, at) => ({ Id: at + 1, Nome: name })),
    },
  }
})

answer(contract.GetAnexo, async ({ idMensagem, idAnexo }, { person }) => {
  const message = find(person, idMensagem)
  // Attachments are numbered from 1 by their position, as CarregarMensagem hands them out.
  const { name, base64 } = message.attachments[idAnexo - 1] ?? refuse('Este anexo não existe mais.')
  // An attachment that has only a name gets a sheet made on the spot, with the subject of its
  // message.
  return { response: base64 ?? Buffer.from(await sheet(name, [message.subject])).toString('base64') }
})

answerAction(contract.ExcluirMultiplasMensagens, ({ listaMensagens }, { person }) => {
  // Ids come in several lists and perhaps twice; the set leaves one number for each.
  const ids = new Set(listaMensagens.flatMap(({ ListaIds }) => ListaIds.map(Number)))
  // What another tab has deleted meanwhile is gone as well.
  together(() => {
    // Deleting takes the id alone, so looking it up under the person's cpf first also keeps the
    // deletion to their own messages.
    for (const id of ids) if (inbox.get(person.cpf, id)) inbox.delete(id)
  })
  return {}
})
