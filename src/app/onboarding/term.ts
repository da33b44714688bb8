interface Anexo {
  CodigoTemplateGed: string
  TpResponsavel: string
}
/** Whether a term of the managing unit waits to be signed in the app. */
export const aguardaAssinatura = (estado: string, anexos: readonly Anexo[]) =>
  estado === 'DEFERIDO' &&
  anexos.some(
    ({ CodigoTemplateGed, TpResponsavel }) => CodigoTemplateGed === 'TEPOS' && TpResponsavel === 'GST',
  ) &&
  !anexos.some(({ CodigoTemplateGed }) => CodigoTemplateGed === 'QXTEPOSASS')
