import { client } from '../../../app/client.ts'
import { LocalTutorialHome, LocalVotacaoSelvan } from '../../../records/local/seen.ts'
import { now } from '../../../runtime/record.ts'

// What the person has seen here, also before the server has heard of it.

/** The table wants a number for the person. */
const UserId = () => Number(client.UserCPF)
/** There is one vote a year. */
export const hasVoted = async () =>
  (await LocalVotacaoSelvan.query({ where: { UserId: UserId() } })).some(
    ({ DataCriacao }) => DataCriacao.slice(0, 4) === now().slice(0, 4),
  )
export const rememberVote = () =>
  LocalVotacaoSelvan.insert({ UserId: UserId(), DataCriacao: now().slice(0, 10) })

export const hasSeenTour = async () =>
  (await LocalTutorialHome.query({ where: { CPF: client.UserCPF }, limit: 1 })).length > 0
export const rememberTour = () => LocalTutorialHome.insert({ CPF: client.UserCPF, ExibirTutorial: false })
