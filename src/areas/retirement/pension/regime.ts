import type { GetPrevidenciaServidorRestResponseRec } from './records.ts'

/** Whether somebody belongs to the complementary regime, or is about to: there is no other to migrate to. */
export const isComplementar = ({ Regime }: GetPrevidenciaServidorRestResponseRec) =>
  /complementar|\brpc\b/i.test(Regime)
