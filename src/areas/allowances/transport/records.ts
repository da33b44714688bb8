import { serverDraft } from '../../../app/filing/server-draft.ts'
import { EnderecoRec } from '../../../records/requests/places.ts'
import { Decimal, Integer, list, record, Text, type Value } from '../../../runtime/record.ts'

/** One ride on the way to work or back. */
export const PercursoRec = record({
  Modalidade: Text,
  NumeroLinha: Text,
  Tarifa: Decimal,
  /** Why it takes a means of transport that others don't need. */
  Justificativa: Text,
})
export type PercursoRec = Value<typeof PercursoRec>

export const AuxilioTransporteRec = record({
  ...serverDraft,
  /** Where the person lives and works, as the administration knows it. */
  EnderecoResidencial: EnderecoRec,
  Lotacao: Text,
  /** Where they work instead; empty where that is right. */
  EnderecoLotacaoNovo: EnderecoRec,
  ListaPercursosIdaRest: list(PercursoRec),
  ListaPercursosVoltaRest: list(PercursoRec),
  /** Days a month on which they travel; 0 until chosen. */
  QuantidadeDiasSelecionado: Integer,
  /** What the payslip takes off for 22 days. */
  DescontoContrachequePadrao: Decimal,
})
export type AuxilioTransporteRec = Value<typeof AuxilioTransporteRec>

/** Why somebody can't have the allowance. Who is told nothing may ask for it. */
export const GetHabilitacaoServidorAuxilioTransporteRestResponsRec = record({ Motivo: Text })

/** What is paid now. */
export const AuxilioEmUsoRec = record({ ValorMensal: Decimal, Desconto: Decimal, DataInicio: Text })
