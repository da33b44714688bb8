import type { AnexoItemRec } from '../../records/requests/files.ts'

/** The first paper of this type that the managing unit has attached. */
const doGestor = (anexos: readonly AnexoItemRec[], tipo: string) =>
  anexos.find(({ TpResponsavel, CodigoTemplateGed }) => TpResponsavel === 'GST' && CodigoTemplateGed === tipo)

export const AnexoQXDECABECTA = (anexos: readonly AnexoItemRec[]) => doGestor(anexos, 'QXDECABECTA')
export const AnexoTEPOS = (anexos: readonly AnexoItemRec[]) => doGestor(anexos, 'TEPOS')

/** Whether the candidate has signed the term: in the app, or by hand. */
export const isTermoAssinado = (anexos: readonly AnexoItemRec[]) =>
  anexos.some(({ CodigoTemplateGed }) => CodigoTemplateGed === 'QXTEPOSASS')

/** The name under which the term is saved, from what came along with it. */
export const nomeDoTermo = (contentDisposition: string) =>
  contentDisposition
    .slice(contentDisposition.indexOf('=') + 1)
    .slice(0, 100)
    .replaceAll(':', '')
    .replaceAll('.html', '.pdf')
