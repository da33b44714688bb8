import { LocalPesquisaPerguntas } from '../../../records/local/caches.ts'
import { transaction, unkept } from '../../../runtime/database.ts'

/** Answers wait on the device until they are sent, each under its question's hash; a term that was read waits with them. */
export const SalvarRascunhoResposta = (hashPergunta: string, resposta: string) =>
  LocalPesquisaPerguntas.update({ hashPergunta, resposta }).catch(unkept)
export const CarregarRascunho = async (hash: string) =>
  (await LocalPesquisaPerguntas.get(hash).catch(unkept))?.resposta ?? ''
export const apagarRascunhos = (hashes: string[]) =>
  transaction(async within => {
    for (const hash of hashes) await LocalPesquisaPerguntas.delete(hash, within)
  }).catch(unkept)
