import { ListaMetadadoRestDTOItemRec, MetadadoValorRestDTOItemRec } from './request.ts'

// A request's data lie in its metadata: under each code, an ordered list of texts. Codes are compared exactly, and
// where a list holds one twice, the first item counts. Codes that describe several things together (the name, the
// kinship and the birth date of each dependant) stay aligned by position.

type Metadados = ListaMetadadoRestDTOItemRec[]

/** All values of a code, in order. */
export const getValores = (metadados: Metadados, codigo: string) =>
  metadados.find(item => item.Codigo === codigo)?.MetadadoValorRestDTO.map(({ Valor }) => Valor) ?? []

/** The value of a code; the empty text when it was not given. */
export const getValorItem = (metadados: Metadados, codigo: string) => getValores(metadados, codigo)[0] ?? ''

interface Options {
  /** Adds to the code's values instead of replacing them. */
  IsMultivalorado?: boolean
  ValorFiltro?: string
  ValorFiltro2?: string
}

/** The metadata with a value under a code. A single empty text takes the value away and keeps the item. */
export function setValorItem(
  metadados: Metadados,
  codigo: string,
  Valor: string,
  options: Options = {},
): Metadados {
  const { IsMultivalorado = false, ...filters } = options
  const values = Valor || IsMultivalorado ? [MetadadoValorRestDTOItemRec({ Valor, ...filters })] : []
  const item = metadados.find(item => item.Codigo === codigo)
  if (!item)
    return [...metadados, ListaMetadadoRestDTOItemRec({ Codigo: codigo, MetadadoValorRestDTO: values })]
  const kept = IsMultivalorado ? item.MetadadoValorRestDTO : []
  return metadados.map(each =>
    each === item ? { ...item, MetadadoValorRestDTO: [...kept, ...values] } : each,
  )
}

/** The metadata with a code emptied. The item stays, so that what is added next stands first. */
export const clearValorItem = (metadados: Metadados, codigo: string) =>
  metadados.some(item => item.Codigo === codigo) ? setValorItem(metadados, codigo, '') : metadados

/** Several things of which each has a value under each of these codes: a dependant's name, kinship and birth date. */
export function getLinhas<K extends string>(metadados: Metadados, codigos: Record<K, string>) {
  const nomes = Object.keys(codigos) as K[]
  const quantas = Math.max(0, ...nomes.map(nome => getValores(metadados, codigos[nome]).length))
  return Array.from(
    { length: quantas },
    (_, at) =>
      Object.fromEntries(nomes.map(nome => [nome, getValores(metadados, codigos[nome])[at] ?? ''])) as Record<
        K,
        string
      >,
  )
}

export const setLinhas = <K extends string>(
  metadados: Metadados,
  codigos: Record<K, string>,
  linhas: Record<K, string>[],
) =>
  (Object.keys(codigos) as K[]).reduce(
    (all, nome) =>
      linhas.reduce(
        (filled, linha) => setValorItem(filled, codigos[nome], linha[nome], { IsMultivalorado: true }),
        clearValorItem(all, codigos[nome]),
      ),
    metadados,
  )
