import { reactive, ref, watch } from 'vue'
import { SetFocus } from '../../../app/page/accessibility.ts'
import { keep } from '../../../device/storage.ts'
import { useServer } from '../../../runtime/server.ts'
import { EnviarPergunta } from './contract.ts'
import { MensagensIARec } from './records.ts'

// What is typed waits for whoever has to sign in again.
const KEPT = 'mirtal.digitado.assistente'
const PARAMETERS = { Max_tokens: 1000, Temperature: 0 }
/** A question that comes back to the field stands before what was typed since. */
const inFront = (text: string, typed: string) => [text, typed].filter(Boolean).join('\n')
const question = (Content: string) => MensagensIARec({ Message: { Role: 'user', Content } })

/** The conversation with the assistant. Whoever looks something up meanwhile finds it again in the same tab. */
export function useConversation(scrollToEnd: () => void) {
  const { mensagens = [], pergunta = '' } = JSON.parse(sessionStorage.getItem(KEPT) ?? '{}')
  const chat = reactive({
    mensagens: mensagens as MensagensIARec[],
    /** What stands in the field. */
    pergunta: pergunta as string,
    /** An answer is on its way or still being written out. */
    IsLoading: false,
    /** The last answer stands there whole. */
    IsGerarNovamente: mensagens.length > 0,
  })
  /** The newest answer while it is being written out. */
  const escrevendo = ref(false)
  watch(
    () => JSON.stringify(kept()),
    text => keep(KEPT, text, sessionStorage),
    { flush: 'sync' },
  )
  /** Whoever leaves before the answer has come finds the question in the field. */
  function kept() {
    const { mensagens, pergunta } = chat
    const last = mensagens.at(-1)?.Message
    return last?.Role === 'user'
      ? { mensagens: mensagens.slice(0, -1), pergunta: inFront(last.Content, pergunta) }
      : { mensagens, pergunta }
  }

  const call = useServer()
  async function ask(text: string, before: MensagensIARec[]) {
    const earlier = chat.mensagens
    chat.mensagens = [...before, question(text)]
    Object.assign(chat, { IsLoading: true, IsGerarNovamente: false })
    scrollToEnd()
    try {
      const { Response } = await call(EnviarPergunta, {
        Request: {
          Messages: chat.mensagens.map(({ Message }) => Message),
          Parameters: PARAMETERS,
          Filter: { Use_context: before.length > 0 },
        },
      })
      chat.mensagens.push({ Message: Response.Message, Referencias: Response.Referencias })
      escrevendo.value = true
      return Response
    } catch (fault) {
      Object.assign(chat, { mensagens: earlier, IsLoading: false, IsGerarNovamente: earlier.length > 0 })
      throw fault
    }
  }

  return {
    chat,
    escrevendo,
    /** A question that fails is in the field again. */
    async enviar() {
      const text = chat.pergunta.trim()
      if (!text || chat.IsLoading) return
      chat.pergunta = ''
      return ask(text, chat.mensagens).catch(fault => {
        chat.pergunta = inFront(text, chat.pergunta)
        throw fault
      })
    },
    /** The last question once more; its answer gives way to the new one. */
    gerarNovamente: () => ask(chat.mensagens.at(-2)!.Message.Content, chat.mensagens.slice(0, -2)),
    recomecar() {
      Object.assign(chat, { mensagens: [], IsGerarNovamente: false })
      SetFocus('InputMessage', 100)
    },
    RespostaIAOnTypingDone() {
      escrevendo.value = false
      scrollToEnd()
      Object.assign(chat, { IsLoading: false, IsGerarNovamente: true })
      SetFocus('InputMessage', 100)
    },
  }
}
