import { own, reply } from '../../../runtime/contract.ts'
import { list, Text, Yes } from '../../../runtime/record.ts'
import { ListaServidoreResponseItemRec } from '../records.ts'

/** What each screen gets that tells how the validation of the team stands. */
export const situacaoDoLider = {
  ResponseSituacaoLider: list(ListaServidoreResponseItemRec),
  /** Whether the cycle is under way, so that the team can still be validated in it. */
  IsCicloAberto: own(Yes),
  /** The registration of whoever heads the unit in view. */
  ChefeTitularGrMatricula: Text,
  ...reply,
}
