import { LocalPesquisaPerguntas } from '../../../records/local/caches.ts'
import { transaction } from '../../../runtime/database.ts'

/** Answers wait on the device until they are sent, each under its question's hash; a term that was read waits with them. */
export const SalvarRascunhoResposta = (hashPergunta: string, resposta: string) =>
  LocalPesquisaPerguntas.update({ hashPergunta, resposta })
export const CarregarRascunho = async (hash: string) =>
  (await LocalPesquisaPerguntas.get(hash))?.resposta ?? ''
export const apagarRascunhos = (hashes: string[]) =>
  transaction(async within => {
    for (const hash of hashes) await LocalPesquisaPerguntas.delete(hash, within)
  })
