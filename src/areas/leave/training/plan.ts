import { type Row, readRows, toFields } from '../../../app/filing/rows.ts'
import { inYears } from '../../../app/text/days.ts'
import { formatDate } from '../../../app/text/formats.ts'
import { digitsOf } from '../../../app/text/text.ts'
import { typedDate } from '../../../app/text/validation.ts'
import { getValorItem } from '../../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { daysFrom, isEntre, type Limites } from '../days.ts'
import type { ItemCapacitacaoRec } from '../records.ts'
import { erroDaCarga, HORAS_DA_SEMANA, isCarga, MAXIMO_CARGA } from './hours.ts'
import { atividades, cursos } from './request-kinds.ts'

export const MAXIMO_DIAS = 90
export const MAXIMO_CURSOS = 15
export const MAXIMO_ATIVIDADES = 5

type Curso = Row<keyof typeof cursos.columns>
type Atividade = Row<keyof typeof atividades.columns>

/** What is wrong with the days of a course, an activity or the leave, or nothing. */
export function erroDoPeriodo(inicio: string, fim: string) {
  if (!inicio || !fim) return ''
  if (fim < inicio) return 'O último dia não pode ser anterior ao primeiro.'
  return fim > inYears(inicio, 10) ? 'São mais de 10 anos. Confira o ano das datas.' : ''
}
export const erroDaLicenca = (inicio: string, fim: string) =>
  erroDoPeriodo(inicio, fim) ||
  (daysFrom(inicio, fim) > MAXIMO_DIAS ? `A licença dura até ${MAXIMO_DIAS} dias.` : '')
/** It is asked for before it begins. */
export const limitesDoInicio = (hoje: string): Limites => ({ min: hoje, max: inYears(hoje, 5) })
export const erroDasHoras = (inicio: string, fim: string) =>
  inicio && fim && fim <= inicio ? 'O fim deve ser depois do começo.' : ''

type Quando = Pick<
  ItemCapacitacaoRec,
  'Data_Inicio' | 'Data_Fim' | 'Hora_Inicio' | 'Hora_Fim' | 'Carga_Horaria'
>
const temQuando = ({ Data_Inicio, Data_Fim, Hora_Inicio, Hora_Fim, Carga_Horaria }: Quando) =>
  !erroDoPeriodo(Data_Inicio, Data_Fim) &&
  !erroDasHoras(Hora_Inicio, Hora_Fim) &&
  isCarga(Carga_Horaria, MAXIMO_CARGA)

export const erroDoCnpj = (cnpj: string) =>
  [0, 14].includes(digitsOf(cnpj).length) ? '' : 'O CNPJ tem 14 números.'

const isCheio = <K extends string>(item: Row<K>, campos: K[]) => campos.every(campo => item[campo].trim())
export const isCursoCompleto = (curso: Curso) =>
  isCheio(curso, [
    'Curso',
    'Modalidade_Curso',
    'Nome_Instituicao',
    'Natureza_Institucao',
    ...(curso.IsEstrangeiro ? (['Pais', 'Cidade_Estrangeira'] as const) : (['Municipio'] as const)),
    'Data_Inicio',
    'Data_Fim',
    'Carga_Horaria',
  ]) &&
  !erroDoCnpj(curso.CNPJ_Instituicao) &&
  !erroDaCarga(curso.Jornada_Semanal, HORAS_DA_SEMANA) &&
  temQuando(curso)
export const isAtividadeCompleta = (atividade: Atividade) =>
  isCheio(atividade, [
    'Desc_Atividade_Voluntaria',
    'Obj_Atividade_Voluntaria',
    'Trabalho_Atividade_Voluntaria',
    'Nome_Instituicao',
    'Municipio',
    'Data_Inicio',
    'Data_Fim',
    'Carga_Horaria',
  ]) && temQuando(atividade)

type Metadados = ListaMetadadoRestDTOItemRec[]
const diasDaLicenca = (metadados: Metadados) =>
  ['QXDTINICAP', 'QXDTFIMCAP'].map(codigo => typedDate(getValorItem(metadados, codigo))) as [string, string]
export const isPeriodoCompleto = (metadados: Metadados, hoje: string) => {
  const [inicio, fim] = diasDaLicenca(metadados)
  return (
    isEntre(inicio, limitesDoInicio(hoje)) &&
    Boolean(fim && getValorItem(metadados, 'QXJUSCAP').trim()) &&
    !erroDaLicenca(inicio, fim)
  )
}
/** A course may begin before the leave or last longer, but some of it must lie there. */
export function erroForaDaLicenca(
  metadados: Metadados,
  { Data_Inicio, Data_Fim }: Pick<Quando, 'Data_Inicio' | 'Data_Fim'>,
) {
  const [inicio, fim] = diasDaLicenca(metadados)
  if (!Data_Inicio || !Data_Fim || (Data_Inicio <= fim && Data_Fim >= inicio)) return ''
  return `Isto fica fora da licença, que vai de ${formatDate(inicio)} a ${formatDate(fim)}.`
}
/** Whether the plan has something, all of it is known, and the leave is there for it. */
export function isPlanoCompleto(metadados: Metadados) {
  const listaCursos = readRows(metadados, cursos).map(row => toFields(cursos, row))
  const listaAtividades = readRows(metadados, atividades).map(row => toFields(atividades, row))
  return (
    listaCursos.length + listaAtividades.length > 0 &&
    listaCursos.length <= MAXIMO_CURSOS &&
    listaAtividades.length <= MAXIMO_ATIVIDADES &&
    listaCursos.every(isCursoCompleto) &&
    listaAtividades.every(isAtividadeCompleta) &&
    ![...listaCursos, ...listaAtividades].some(item => erroForaDaLicenca(metadados, item))
  )
}
