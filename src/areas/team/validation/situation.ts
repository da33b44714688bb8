import { reply } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'
import { ListaServidoreResponseItemRec } from '../records.ts'

/** What each screen gets that tells how the validation of the team stands. */
export const situacaoDoLider = {
  ResponseSituacaoLider: list(ListaServidoreResponseItemRec),
  /** The registration of whoever heads the unit in view. */
  ChefeTitularGrMatricula: Text,
  ...reply,
}
