/** The badge's colour for the situation of a sheet. */
export const corDaSituacao = (situacao: string) => ({ PHM: 'warn', HOM: 'good' })[situacao] ?? ''
