import type { ExameRec } from './records.ts'

/** Without guides, whatever the day. */
const SEM_GUIAS = [
  'concluído',
  'convocado',
  'não concluído',
  'não respondido',
  'recusado',
  'convocação cancelada',
]
const situacao = ({ Situacao }: ExameRec) => Situacao.Descricao.toLowerCase()
const dia = (data: string) => data.slice(0, 10)
export const terminou = (exame: ExameRec, hoje: string) => dia(hoje) > dia(exame.FimPeriodoRealizacao)

/** `hoje` is the server's; before it is known, nothing is open. */
export const temGuias = (exame: ExameRec, hoje: string) =>
  Boolean(hoje) &&
  dia(hoje) >= dia(exame.InicioPeriodoRealizacao) &&
  !terminou(exame, hoje) &&
  !SEM_GUIAS.includes(situacao(exame))
/** The exam whose details open; 0 for none. */
export const exameQueAbre = (exame: ExameRec, hoje: string) =>
  hoje && isConfirmado(exame) && !terminou(exame, hoje) ? exame.CodigoOferta : 0
/** The exam whose certificate opens; 0 for none. */
export const exameComAso = ({ IndicadorAso, CodigoOferta }: ExameRec) =>
  IndicadorAso.toLowerCase() === 's' ? CodigoOferta : 0
export const isConvocado = (exame: ExameRec) => situacao(exame) === 'convocado'
export const isConfirmado = (exame: ExameRec) => situacao(exame) === 'confirmado'

const cores: Record<string, string> = {
  concluído: 'good',
  confirmado: 'good',
  convocado: 'warn',
  'não respondido': 'bad',
  'não concluído': 'bad',
}
export const corDa = (exame: ExameRec) => cores[situacao(exame)] ?? ''
export const anoDo = ({ InicioPeriodoRealizacao }: ExameRec) => InicioPeriodoRealizacao.slice(0, 4)
