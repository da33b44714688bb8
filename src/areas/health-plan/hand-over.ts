import { client } from '../../app/client.ts'
import { toJson } from '../../runtime/record.ts'
import { type PlanoAtualRec, RequerimentoSaudeRec } from './records.ts'

/** Leaves the plan, and what is to become of it, for the screen that opens next: the server reads it with its first load. */
export function entregar(DadosPlanoAtual: PlanoAtualRec, TipoSolicitacao = '', TipoRequerimento = '') {
  const pedido = RequerimentoSaudeRec({ TipoSolicitacao, TipoRequerimento, DadosPlanoAtual })
  client.JsonRequerimento = toJson(RequerimentoSaudeRec, pedido)
}
