import { EnviarPergunta } from '../../../src/areas/help/assistant/contract.ts'
import { isPermitted, kindOf } from '../../frame/permissions.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { answerTo, FAILS } from './knowledge.ts'

const LONGEST = 1000

answer(EnviarPergunta, ({ Request: { Messages } }, caller) => {
  const question = Messages.at(-1)?.Content.trim() ?? ''
  if (!question) refuse('Escreva a sua pergunta.')
  if (question.length > LONGEST) refuse(`Escreva a pergunta em até ${LONGEST} letras.`)
  if (question.toLowerCase().includes(FAILS))
    refuse('A consulta à legislação está indisponível agora. Tente de novo em alguns minutos.')
  const { answer, references } = answerTo(question, kindOf(caller), screen => isPermitted(screen, caller))
  return {
    Response: {
      Message: { Role: 'assistant', Content: answer },
      Referencias: references.join('\n'),
      Usage: { Prompt_tokens: question.length, Completion_tokens: answer.length },
    },
  }
})
