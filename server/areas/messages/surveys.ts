import * as contract from '../../../src/areas/messages/surveys/contract.ts'
import type { ResponderPesquisaRec } from '../../../src/records/surveys.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection, together } from '../../runtime/store.ts'
import { type Survey, surveysFor } from './survey-samples.ts'

/** Who has answered what, and apart from it the answers: those to an anonymous survey name nobody. */
const done = collection<{ survey: string }>('pesquisa.respondida')
const answers = collection<{ answers: ResponderPesquisaRec[]; cpf?: string }>('pesquisa.resposta')

const isDone = ({ cpf }: Person, hash: string) => done.of(cpf).some(({ survey }) => survey === hash)
export const pendingFor = (person: Person) =>
  surveysFor(person).filter(({ Pesquisa }) => Pesquisa.DataFim >= today() && !isDone(person, Pesquisa.Hash))
const pending = (person: Person) => {
  const Quantidade = pendingFor(person).length
  return { Quantidade, Mensagem: Quantidade ? 'Há pesquisas para responder.' : '' }
}

const DONE = 'Você já respondeu esta pesquisa. Obrigado!'
function find(person: Person, hash: string): Survey {
  const survey = surveysFor(person).find(({ Pesquisa }) => Pesquisa.Hash === hash)
  if (!survey) return refuse('Esta pesquisa não existe ou não é para você.')
  if (survey.Pesquisa.DataFim < today()) return refuse('O prazo para responder esta pesquisa terminou.')
  return survey
}

answer(contract.CarregarPesquisa, ({ Hash }, { person }) => {
  if (isDone(person, Hash)) refuse(DONE)
  return { Response: find(person, Hash) }
})

answer(contract.EnviarRespostas, ({ Hash, Respostas }, { person }) => {
  if (isDone(person, Hash)) refuse(DONE)
  const { Pesquisa, Termos, Perguntas } = find(person, Hash)
  const isAnswered = (hash: string) =>
    Respostas.some(({ HashPergunta, Resposta }) => HashPergunta === hash && Resposta.length)
  if (Perguntas.some(pergunta => pergunta.Obrigatoria && !isAnswered(pergunta.Hash)))
    refuse('Responda todas as perguntas obrigatórias.')
  if (Termos.some(termo => !Respostas.some(({ HashTermo }) => HashTermo === termo.Hash)))
    refuse('Leia os termos da pesquisa até o fim.')
  together(() => {
    done.add(person.cpf, { survey: Hash })
    const isAnonymous = Pesquisa.Privacidade.Codigo === 'ANONIMA'
    answers.add(Hash, { answers: Respostas, ...(!isAnonymous && { cpf: person.cpf }) })
  })
  return { Pendentes: pending(person) }
})
