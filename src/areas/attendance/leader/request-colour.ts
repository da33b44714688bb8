/** The badge's colour for a leader's own request, by the code of its state. */
export const corDoPedido = (situacao: string) =>
  ({ DEFERIDO: 'good', INDEFERIDO: 'bad', EM_ANALISE: 'warn' })[situacao] ?? ''
