import {
  KZDExtendidaRec,
  KZDSelecionadosCompactarRec,
  PostKZDObterDocumentosPublicadosKZD2RequestRec,
} from '../../../records/people/service-record.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Binary, list, Text } from '../../../runtime/record.ts'

export const AssentamentoFuncional = screen('AssentamentoFuncional.AssentamentoFuncional', {})
/** The documents that are wanted, and all by which they can be narrowed. */
export const CarregarAssentamentos = AssentamentoFuncional.dataAction(
  'Carregar',
  { ...reply, Response: KZDExtendidaRec },
  { values: { KZDRequest: PostKZDObterDocumentosPublicadosKZD2RequestRec } },
)
const file = {
  ...reply,
  Arquivo: Binary,
  Nome: Text,
  /** The names of files by whose QR code nobody can check them. */
  ListaSemQRCode: list(Text),
}
export const BaixarDocumento = AssentamentoFuncional.serverAction(
  'BaixarDocumento',
  { TokenJWT: Text, Documento: KZDSelecionadosCompactarRec },
  file,
)
/** Several documents in one compressed file. */
export const CompactarDocumentos = AssentamentoFuncional.serverAction(
  'CompactarDocumentos',
  { TokenJWT: Text, KZDSelecionados: list(KZDSelecionadosCompactarRec) },
  file,
)
