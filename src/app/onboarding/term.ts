interface Anexo {
  CodigoTemplateGed: string
  TpResponsavel: string
}
/** Whether a term of the managing unit waits to be signed in the app. Some lists say nothing of a request's state. */
export const aguardaAssinatura = (estado: string, anexos: readonly Anexo[]) =>
  ['DEFERIDO', ''].includes(estado) &&
  anexos.some(
    ({ CodigoTemplateGed, TpResponsavel }) => CodigoTemplateGed === 'TEPOS' && TpResponsavel === 'GST',
  ) &&
  !anexos.some(({ CodigoTemplateGed }) => CodigoTemplateGed === 'QXTEPOSASS')
