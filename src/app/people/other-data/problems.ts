import { getValorItem } from '../../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { readRows } from '../../filing/rows.ts'
import { campos, type NomeDoCampo, type Valor } from './fields.ts'

/**
 * What keeps a field's correction from being sent, by code: the app says it at the form, and the server refuses the same.
 * `documentos` are the codes of the field's documents.
 */
export function problemasDoCampo(
  nome: NomeDoCampo,
  metadados: ListaMetadadoRestDTOItemRec[],
  atual: Valor,
  documentos: string[],
): Record<string, string> {
  const proposto = (codigo: string) => getValorItem(metadados, codigo)
  const { exige, problemas, lista } = campos[nome]
  const linhas = lista ? readRows(metadados, lista) : []
  const pedidos = Object.entries(lista?.columns ?? {}).filter(([, [, rotulo]]) => rotulo)
  const semProva =
    nome === 'solicitacaoExtra'
      ? linhas.some(({ CodigoDocumento }) => !documentos.includes(CodigoDocumento!))
      : exige?.(proposto, atual) && !documentos.length
  const todos = {
    ...problemas?.(proposto, atual),
    linhas: linhas.some(linha => pedidos.some(([coluna]) => !linha[coluna]?.trim()))
      ? 'Preencha todos os campos, ou remova o que não vai usar.'
      : '',
    documento: semProva ? 'Anexe o documento que comprova a correção.' : '',
  }
  return Object.fromEntries(Object.entries(todos).filter(([, problema]) => problema))
}
