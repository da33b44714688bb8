import { homePath } from '../../../app/catalogue/home.ts'
import { back, backTo } from '../../../runtime/navigation.ts'
import { IngressoServidor } from '../../onboarding/contract.ts'
import { PerfilProfissQuestionariosPendentes } from '../profile/contract.ts'

/** Back to the request to join or the questionnaires for which the curriculum was opened; else to whatever opened it. */
export function voltarDoCurriculo(CodRequerimentoVrda: string) {
  if (CodRequerimentoVrda === '0') return backTo(PerfilProfissQuestionariosPendentes)
  if (CodRequerimentoVrda) return backTo(IngressoServidor, { CodigoRequerimento: CodRequerimentoVrda })
  return back(homePath())
}
