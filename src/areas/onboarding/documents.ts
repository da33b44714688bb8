import { AnexoItemRec } from '../../records/requests/files.ts'
import { getValores } from '../../records/requests/metadata.ts'
import { ListaMetadadoRestDTOItemRec, MetadadoValorRestDTOItemRec } from '../../records/requests/request.ts'
import { COMPROVANTE_CONTA, passos, secaoTermo } from './sections.ts'

// The request names the documents that the candidate has attached: each under the code of its type.

type Metadados = ListaMetadadoRestDTOItemRec[]

const tipos = new Set(
  [
    ...passos.flatMap(({ secoes }) => secoes.flatMap(({ documentos = [] }) => documentos)),
    ...secaoTermo.documentos,
    COMPROVANTE_CONTA,
  ].map(({ TipoDocumento }) => TipoDocumento),
)

/** What is attached: all that the server lists, and what the request names besides. */
export const documentosEm = (metadados: Metadados, listados: AnexoItemRec[]) => [
  ...listados,
  ...[...tipos].flatMap(CodigoTemplateGed =>
    getValores(metadados, CodigoTemplateGed)
      .filter(codigo => !listados.some(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo === codigo))
      .map(CodigoDocumentoAnexo => AnexoItemRec({ CodigoTemplateGed, CodigoDocumentoAnexo })),
  ),
]

/** The items by which the request names these documents, as far as it names others. */
export function SetMetadadosAnexos(metadados: Metadados, anexos: readonly AnexoItemRec[]) {
  const codigosDe = (tipo: string) =>
    anexos
      .filter(({ CodigoTemplateGed, TpResponsavel }) => CodigoTemplateGed === tipo && TpResponsavel !== 'GST')
      .map(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo)
      .filter(Boolean)
  return [...tipos]
    .filter(tipo => codigosDe(tipo).join() !== getValores(metadados, tipo).join())
    .map(Codigo =>
      ListaMetadadoRestDTOItemRec({
        Codigo,
        MetadadoValorRestDTO: codigosDe(Codigo).map(Valor => MetadadoValorRestDTOItemRec({ Valor })),
      }),
    )
}
