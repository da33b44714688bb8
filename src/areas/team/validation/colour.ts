/** A badge's colour for how a validation stands. */
export const corDaValidacao = (situacao: string) =>
  ({ 'Em atraso': 'bad', Pendente: 'warn', Regular: 'good' })[situacao] ?? ''
