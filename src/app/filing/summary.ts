import { getValores } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { FormatarTelefone } from '../people/phone.ts'
import { FormatarCPF } from '../text/masks.ts'
import type { RequestKind } from './kinds.ts'
import { readRows } from './rows.ts'

/** Requests hold these as plain digits. */
const masks: Record<string, (digits: string) => string> = { TELFON: FormatarTelefone, CSERV: FormatarCPF }

interface Part {
  /** What this is, where it is one of several things. */
  titulo: string
  dados: Dado[]
}
interface Dado {
  nome: string
  valor: string
  /** The value is the code of an attached document. */
  documento?: true
}

/** What a request says, in people's words: each thing of several by itself, and nothing that is empty. */
export function summaryOf(data: RequestKind['data'] = {}, metadados: ListaMetadadoRestDTOItemRec[]) {
  const parts: Part[] = []
  for (const [code, said] of Object.entries(data)) {
    if (typeof said === 'string') {
      const text = getValores(metadados, code).filter(Boolean).join(', ')
      const valor = masks[code]?.(text) ?? text
      if (!parts.length || parts.at(-1)!.titulo) parts.push({ titulo: '', dados: [] })
      parts.at(-1)!.dados.push({ nome: said, valor })
    } else {
      const things = readRows(metadados, said)
      things.forEach((row, at) => {
        const dados = Object.entries(said.columns).map(
          ([column, [, nome = '', type]]): Dado => ({
            nome,
            valor: type === 'registration' ? row[column]!.slice(5) : row[column]!,
            ...(type === 'document' && { documento: true }),
          }),
        )
        parts.push({ titulo: things.length > 1 ? `${said.name} ${at + 1}` : said.name, dados })
      })
    }
  }
  return parts
    .map(({ titulo, dados }) => ({ titulo, dados: dados.filter(({ nome, valor }) => nome && valor) }))
    .filter(({ dados }) => dados.length)
}
