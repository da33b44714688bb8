import { client } from '../../../app/client.ts'
import { LocalVotacaoSelvan } from '../../../records/local/seen.ts'
import { unkept } from '../../../runtime/database.ts'
import { now } from '../../../runtime/record.ts'

/** The table wants a number for the person. */
const UserId = () => Number(client.UserCPF)
/** There is one vote a year. */
export const hasVoted = async () =>
  Boolean(
    (await LocalVotacaoSelvan.query({ where: { UserId: UserId() } }).catch(unkept))?.some(
      ({ DataCriacao }) => DataCriacao.slice(0, 4) === now().slice(0, 4),
    ),
  )
export const rememberVote = () =>
  LocalVotacaoSelvan.insert({ UserId: UserId(), DataCriacao: now().slice(0, 10) }).catch(unkept)
