import { AtualizaLocalHomeInfo } from '../../records/local/home.ts'
import type { Operation } from '../../runtime/contract.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import type { GetMensagensNaoLidasPastaEntrada as Count } from './contract.ts'

/** Asks, at the present screen's address, how many messages are unread. Without an answer the home keeps the number that it has. */
export async function GeraCacheMensagem(count: Operation<typeof Count.inputs, typeof Count.outputs>) {
  const { UserCPF } = client
  const reply = await callServer(count, { cpf: UserCPF }).catch(() => undefined)
  if (reply && client.UserCPF === UserCPF) await AtualizaCacheHome(reply.Response)
  return reply?.Response
}
export const AtualizaCacheHome = (MensagensNaoLidas: number) => AtualizaLocalHomeInfo({ MensagensNaoLidas })
