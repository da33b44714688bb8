import { record, Text, type Value } from '../../runtime/record.ts'
import { EstadoRec } from '../requests/places.ts'

// Identity papers. Dates are texts, as people type them.

export const TituloEleitorRec = record({
  Numero: Text,
  Uf: EstadoRec,
  Zona: Text,
  Secao: Text,
  DataEmissao: Text,
})
export type TituloEleitorRec = Value<typeof TituloEleitorRec>

export const RgRec = record({ Numero: Text, Orgao: Text, Uf: EstadoRec, DataExpedicao: Text })
export type RgRec = Value<typeof RgRec>

/** The same JSON as `RgRec`, as it stands among a person's papers. */
export const documentoIdentificacaoRec = record({
  numero: Text,
  orgao: Text,
  uf: EstadoRec,
  dataExpedicao: Text,
})
export type documentoIdentificacaoRec = Value<typeof documentoIdentificacaoRec>
export { documentoIdentificacaoRec as documentoIdentificacaoPutRec }

export const DocumentacaoPensionistaRec = record({
  TituloEleitor: TituloEleitorRec,
  documentoIdentificacao: documentoIdentificacaoRec,
})
export type DocumentacaoPensionistaRec = Value<typeof DocumentacaoPensionistaRec>

export const DocumentacaoServidorRec = record({ ...DocumentacaoPensionistaRec.fields, PisPasep: Text })
export type DocumentacaoServidorRec = Value<typeof DocumentacaoServidorRec>

// As a correction writes them.

const corrected = { tituloEleitor: TituloEleitorRec, documentoIdentificacao: documentoIdentificacaoRec }
export const PensionistaDocumentacaoRec = record(corrected)
export const ServidorDocumentacaoRec = record({ ...corrected, pisPasep: Text })

/** An entry in a civil registry. */
export const CartorioRec = record({
  Nome: Text,
  Uf: EstadoRec,
  NumeroRegistro: Text,
  NumeroFolha: Text,
  NumeroLivro: Text,
})
