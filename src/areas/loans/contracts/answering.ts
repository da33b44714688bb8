import { ref, watch } from 'vue'
import { client } from '../../../app/client.ts'
import { report } from '../../../runtime/faults.ts'
import { call } from '../../../runtime/server.ts'
import { esquecerMargens } from '../margins/copy.ts'
import type { ContratoConsignacaoRequestRec } from '../records.ts'
import { AceitarContrato, type RejeitarContrato } from './contract.ts'

const answered = ref(0)

/** Tells the server what the person decides. It counts, and they hear of it, also if they have gone on meanwhile. */
export async function responderContrato(
  operacao: typeof AceitarContrato | typeof RejeitarContrato,
  Contrato: ContratoConsignacaoRequestRec,
) {
  // An accepted contract lowers the margins, whether or not the answer arrives here.
  if (operacao === AceitarContrato) await esquecerMargens(client.UserGrMatricula)
  try {
    await call(operacao, { Contrato })
  } finally {
    answered.value++
  }
}

/** Loads a screen anew that was opened while an answer was still on its way. */
export const aposResposta = (refresh: () => Promise<unknown>) =>
  watch(answered, () => void refresh().catch(report))
