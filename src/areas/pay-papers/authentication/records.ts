import { DateTime, Decimal, list, record, Text, type Value } from '../../../runtime/record.ts'

const ValorEmitidoRec = record({ Nome: Text, Valor: Decimal })
/** A paper as it was issued, for whoever holds one to compare: a genuine number can stand on an altered paper. */
export const DocumentoEmitidoRec = record({
  Nome: Text,
  Documento: Text,
  Orgao: Text,
  DataEmissao: DateTime,
  Texto: Text,
  Valores: list(ValorEmitidoRec),
})
export type DocumentoEmitidoRec = Value<typeof DocumentoEmitidoRec>

// Each check answers the papers that it has found, which are alike.
export {
  DocumentoEmitidoRec as GetAutenticacaoComprovanteDACRestResponseRec,
  DocumentoEmitidoRec as GetAutenticacaoComprovantePagamentoPARestResponseRec,
  DocumentoEmitidoRec as GetAutenticacaoComprovanteRendimentosRestResponseRec,
  DocumentoEmitidoRec as GetAutenticacaoContraChequeRestResponseRec,
  DocumentoEmitidoRec as PostValidarDocumentoDravonRestResponseRec,
}
