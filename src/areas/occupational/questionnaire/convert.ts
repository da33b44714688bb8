import { fromJson } from '../../../runtime/record.ts'
import { FormularioAnamnesePostRec, FormularioAnamneseRec } from './records.ts'

/** Turns the questionnaire's JSON, as it was read, into what the server takes. */
export function ConverterListaGetToPost(anamneseGetJson: string): FormularioAnamnesePostRec {
  const { HistoricoOcupacional, ...secoes } = fromJson(FormularioAnamneseRec, anamneseGetJson)
  const { ListaDoencaTrabalho, ListaAcidenteTrabalho, ...historico } = HistoricoOcupacional
  return FormularioAnamnesePostRec({
    ...secoes,
    HistoricoOcupacional: {
      ...historico,
      ListaDoencaTrabalho: ListaDoencaTrabalho.map(({ Cid, Cif }) => ({
        CodigoCid: Cid.Codigo,
        CodigoCif: Cif.codigoCif,
      })),
      ListaAcidenteTrabalho: ListaAcidenteTrabalho.map(({ Tipo, ...item }) => ({
        ...item,
        CodigoTipo: Tipo.codigo,
      })),
    },
  })
}
