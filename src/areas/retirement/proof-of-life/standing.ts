import { today } from '../../../app/text/formats.ts'
import type { GetConsultarUltimaProvaVidaResponseRec } from '../../../records/people/shell.ts'

type ProvaVida = GetConsultarUltimaProvaVidaResponseRec
export const isCedo = ({ EtiquetaDireita }: ProvaVida) => EtiquetaDireita === 'Aguarde Início'
/** Nobody is told so by a label alone: there is a proof, and the next one isn't due yet. */
export const isEmDia = ({ DataUltima, DataInicio, EstaAtrasada }: ProvaVida, hoje = today()) =>
  Boolean(DataUltima) && DataInicio > hoje && !EstaAtrasada
