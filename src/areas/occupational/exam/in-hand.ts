import { client } from '../../../app/client.ts'
import { fixLink } from '../../../app/links/links.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { open } from '../../../runtime/navigation.ts'
import { fromJson, toJson } from '../../../runtime/record.ts'
import { ExamePeriodico, ExamePeriodicoPasso1 } from './contract.ts'
import { JsonExamePeriodicoDetalharExamesRec } from './records.ts'

/** Opens the steps for an exam, at the first one or where the person has got to. */
export function iniciarExame(CodigoOferta: number, passo: Screen = ExamePeriodicoPasso1) {
  client.JsonExameDetalhado = toJson(JsonExamePeriodicoDetalharExamesRec, { CodigoOferta })
  return open(passo)
}

/** The exam that the steps are about. Whoever comes without one chooses it in the list. */
export function useExame() {
  const { CodigoOferta } = fromJson(JsonExamePeriodicoDetalharExamesRec, client.JsonExameDetalhado)
  fixLink()
  if (!CodigoOferta) void open(ExamePeriodico, {}, { replace: true })
  return CodigoOferta
}
