import { urgencyOf } from '../../../app/frame/menu.ts'
import { today } from '../../../app/text/formats.ts'
import { plain } from '../../../kit/search.ts'
import type { GetConsultarUltimaProvaVidaResponseRec } from '../../../records/people/shell.ts'

type ProvaVida = GetConsultarUltimaProvaVidaResponseRec
export const isCedo = ({ EtiquetaDireita }: ProvaVida) => plain(EtiquetaDireita) === 'aguarde inicio'
/** A label alone tells nobody so: there is a proof, and the next one isn't due yet. */
export const isEmDia = (
  { EtiquetaDireita, DataUltima, DataInicio, EstaAtrasada }: ProvaVida,
  hoje = today(),
) => Boolean(DataUltima) && DataInicio > hoje && !EstaAtrasada && !urgencyOf(EtiquetaDireita)
