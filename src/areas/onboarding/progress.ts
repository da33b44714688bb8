import { documentsOf } from '../../app/documents/slots.ts'
import { readRows } from '../../app/filing/rows.ts'
import { getValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { isContaDepois, type Linhas, type Valor } from './fields.ts'
import { conta } from './records.ts'
import { passos, type Secao, secaoConta, secaoTermo } from './sections.ts'

/** What was filled in and attached so far. */
export interface Preenchido {
  metadados: ListaMetadadoRestDTOItemRec[]
  anexos: readonly { CodigoTemplateGed: string; CodigoDocumentoAnexo: string }[]
}
const leitor = ({ metadados }: Preenchido): [Valor, Linhas] => [
  codigo => getValorItem(metadados, codigo),
  coisas => readRows(metadados, coisas),
]

/** The account that the request names. */
export const contaEm = ({ metadados }: Preenchido) => readRows(metadados, conta).find(({ Banco }) => Banco)

/** The sections that concern the candidate, in the order of their step; the first step is 1. */
export const secoesDe = (passo: number, pedido: Preenchido) =>
  passos[passo - 1]!.secoes.filter(({ se }) => !se || se(leitor(pedido)[0]))

/** All that the agency has received; some of it came after the request itself. */
export function secoesEnviadas(pedido: Preenchido) {
  const [valor] = leitor(pedido)
  return [
    ...passos.flatMap((_, at) => secoesDe(at + 1, pedido)),
    ...(isContaDepois(valor) && contaEm(pedido) ? [secaoConta] : []),
    ...(documentosQueFaltam(secaoTermo, pedido).length < secaoTermo.documentos.length ? [secaoTermo] : []),
  ]
}

/** What is wrong with a section's fields, by their codes. */
export const errosDe = ({ erros }: Secao, pedido: Preenchido) =>
  Object.fromEntries(Object.entries(erros?.(...leitor(pedido)) ?? {}).filter(([, erro]) => erro))

/** The documents that it still waits for, by their names. */
export const documentosQueFaltam = ({ documentos = [] }: Secao, { metadados, anexos }: Preenchido) =>
  documentsOf({ documents: documentos }, metadados)
    .filter(
      ({ opcional, TipoDocumento }) =>
        !opcional &&
        !anexos.some(anexo => anexo.CodigoDocumentoAnexo && anexo.CodigoTemplateGed === TipoDocumento),
    )
    .map(({ NomeDocumento }) => NomeDocumento)

export const isCompleta = (secao: Secao, pedido: Preenchido) =>
  !Object.keys(errosDe(secao, pedido)).length && !documentosQueFaltam(secao, pedido).length

/** All that lacks, with its step: the review names it, and the server refuses to take a request without it. */
export const pendencias = (pedido: Preenchido) =>
  passos.flatMap((_, at) =>
    secoesDe(at + 1, pedido)
      .filter(secao => !isCompleta(secao, pedido))
      .map(secao => ({ passo: at + 1, secao })),
  )
