/** How the five states of a reconsideration or an appeal look. */
const colours: Record<string, string> = { RAS: 'warn', ANA: 'warn', DEF: 'good', IND: 'bad', SAN: 'none' }
export const corDaSituacao = (codigo: string) => colours[codigo] ?? 'none'
