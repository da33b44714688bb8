import { inYears } from '../../app/text/days.ts'
import { formatDate } from '../../app/text/formats.ts'
import { typedDate } from '../../app/text/validation.ts'
import { getValorItem, setValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'

/** Where each type of absence keeps its dates and, for a death, the kinship. */
export const codigosDe: Record<string, { inicio: string; fim?: string; vinculo?: string }> = {
  LICAS: { inicio: 'LICASDT' },
  QXLIJURIEOUT: { inicio: 'QXDTINIJUREOUT', fim: 'QXDTFIMJUREOUT' },
  LIFAL: { inicio: 'LIFALDT', vinculo: 'LIFALVIN' },
  QXLIDOASAN: { inicio: 'QXDTDOASAN' },
  QXLIALIRECELE: { inicio: 'QXDTALIRECELE' },
}

export interface Aviso {
  DataInicio: string
  DataFim: string
  VinculoFamiliar: string
}

/** The notice's metadata, without anything that another type may have left. */
export function escreverAviso(tipo: string, { DataInicio, DataFim, VinculoFamiliar }: Aviso) {
  const { inicio, fim, vinculo } = codigosDe[tipo]!
  let metadados = setValorItem([], inicio, formatDate(DataInicio))
  if (fim) metadados = setValorItem(metadados, fim, formatDate(DataFim))
  if (vinculo) metadados = setValorItem(metadados, vinculo, VinculoFamiliar)
  return metadados
}

export function lerAviso(tipo: string, metadados: ListaMetadadoRestDTOItemRec[]): Aviso {
  const { inicio = '', fim = '', vinculo = '' } = codigosDe[tipo] ?? {}
  return {
    DataInicio: typedDate(getValorItem(metadados, inicio)),
    DataFim: typedDate(getValorItem(metadados, fim)),
    VinculoFamiliar: getValorItem(metadados, vinculo),
  }
}

/** Its document proves what has happened by then; what is older than five years is a slip. */
export const primeiroDia = (hoje: string) => ({ min: inYears(hoje, -5), max: hoje })

/** What is wrong with the days of an absence that must be over when it is reported. */
export function erroDasDatas(DataInicio: string, DataFim: string, hoje: string) {
  if (!DataFim) return ''
  if (DataFim >= hoje) return 'Data fim deverá ser anterior à data atual.'
  return DataFim < DataInicio ? 'Data fim deverá ser igual ou posterior à data início.' : ''
}
