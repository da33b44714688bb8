import { getValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { Bool, exact, Text, type Value } from '../../runtime/record.ts'

/** A dependant as request wizards list them. */
export const DependenteRec = exact({
  Numero: Text,
  CPF: Text,
  Nome: Text,
  DataNascimento: Text,
  Parentesco: Text,
  ValorMensalidade: Text,
  IsSelecionado: Bool,
  IsInclusaoDependente: Bool,
})
export type DependenteRec = Value<typeof DependenteRec>

/** The dependants that a request holds in its five places; one without a name is an empty place. */
export function CarregarDadosDependentes(Metadados: ListaMetadadoRestDTOItemRec[]) {
  const ListaDependentes = [1, 2, 3, 4, 5].map(place => {
    const value = (code: string) => getValorItem(Metadados, `${code}${place}`)
    const Nome = value('NOMDEP')
    return DependenteRec({
      Nome,
      DataNascimento: value('DTNASDEP'),
      Parentesco: value('PARDEP'),
      IsSelecionado: Nome !== '',
      IsInclusaoDependente: value('VINDADEP') === 'Imediatamente',
    })
  })
  return {
    ListaDependentes,
    TotalSelecionados: ListaDependentes.filter(({ IsSelecionado }) => IsSelecionado).length,
  }
}
