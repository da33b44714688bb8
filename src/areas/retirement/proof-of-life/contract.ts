import type { FaceFlow } from '../../../app/face/contract.ts'
import { GetConsultarUltimaProvaVidaResponseRec } from '../../../records/people/shell.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Binary, Text } from '../../../runtime/record.ts'

export const InstrucoesProvaVida = screen('ProvaVida.InstrucoesProvaVida', {})

export const ProvaVidaConsulta = screen('ProvaVida.ProvaVidaConsulta', {})
export const GetProvaVidaHetch = ProvaVidaConsulta.dataAction('GetProvaVidaHetch', {
  ...reply,
  ProvaVidaFetch: GetConsultarUltimaProvaVidaResponseRec,
  /** The receipt of the last one, if there is one. */
  PDF: Binary,
})

export const BiometriaFacialDicas = screen('ProvaVidaBiometriaFacial.BiometriaFacialDicas', {})
export const BiometriaFacialMensagem = screen('ProvaVidaBiometriaFacial.BiometriaFacialMensagem', {
  /** Why it can't be done by photo. */
  Motivo: Text,
})

export const face: FaceFlow = {
  purpose: 'PROVA_DE_VIDA',
  title: 'Prova de vida',
  tips: BiometriaFacialDicas,
  preview: screen('ProvaVidaBiometriaFacial.CapturarFoto', {}),
  capture: screen('ProvaVidaBiometriaFacial.CapturarFotoV2', {}),
  check: screen('ProvaVidaBiometriaFacial.BiometriaFacialValidarFoto', {}),
  start: ProvaVidaConsulta,
  aloud: true,
  otherwise: BiometriaFacialMensagem,
}
