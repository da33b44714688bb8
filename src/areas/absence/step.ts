import { useRequestStep } from '../../app/filing/step.ts'
import type { Screen } from '../../runtime/contract.ts'
import { codigosDe } from './notice.ts'
import { AfastamentoDocumentosRec } from './records.ts'

/** The notice in hand, at one of its steps. */
export const usePasso = (screen: Screen, code: number | string, start?: Screen) =>
  useRequestStep(screen, {
    kind: Object.keys(codigosDe),
    record: AfastamentoDocumentosRec,
    variable: 'JsonAfastamentos',
    code,
    start,
  })
