import { GeraCacheMensagem } from '../../app/inbox/unread.ts'
import { ContarMensagens } from './unread-contract.ts'

/** Keeps for the home how many messages are unread. */
export const countMessages = () => GeraCacheMensagem(ContarMensagens)
