import { CONVENIO, PARTICULAR } from '../month.ts'

/** The agency's own service has no operator but itself. */
export const SERVICO_PROPRIO = 'Serviço Próprio'

/** What becomes of the operator when the way into a plan changes, and whether people name it. */
export function regraDaOperadora(forma: number, atual: { mostrar: boolean; operadora: string }) {
  if (forma === 1) return { mostrar: true, operadora: atual.operadora }
  if (forma === 2) return { mostrar: false, operadora: SERVICO_PROPRIO }
  if (forma === 3) return { mostrar: false, operadora: '' }
  return atual
}

/** Only what people contract themselves is paid back. */
export const modalidadeDa = (forma: number) => (forma === 1 ? PARTICULAR : CONVENIO)

export const formasAdesao = [
  { Codigo: 1, Descricao: 'Plano que eu contratei' },
  { Codigo: 2, Descricao: 'Serviço próprio do órgão' },
  { Codigo: 3, Descricao: 'Convênio do órgão' },
]
export const formaDe = (descricao: string) =>
  formasAdesao.find(({ Descricao }) => Descricao === descricao)?.Codigo ?? 0
