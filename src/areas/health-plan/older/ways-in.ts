import { CONVENIO, PARTICULAR } from '../month.ts'

/** The agency's own service has no operator but itself. */
export const SERVICO_PROPRIO = 'Serviço Próprio'

/** What becomes of the operator when the way into a plan changes: only who contracts a plan names one. */
export const operadoraDa = (forma: number, atual: string) => ({ 2: SERVICO_PROPRIO, 3: '' })[forma] ?? atual

/** Only what people contract themselves is paid back. */
export const modalidadeDa = (forma: number) => (forma === 1 ? PARTICULAR : CONVENIO)

export const formasAdesao = [
  { Codigo: 1, Descricao: 'Plano que eu contratei' },
  { Codigo: 2, Descricao: 'Serviço próprio do órgão' },
  { Codigo: 3, Descricao: 'Convênio do órgão' },
]
export const formaDe = (descricao: string) =>
  formasAdesao.find(({ Descricao }) => Descricao === descricao)?.Codigo ?? 0
