import { EntradaRec } from '../../records/people/home.ts'
import { added, moduleAction, screen } from '../../runtime/contract.ts'
import { Bool, exact, list, Text } from '../../runtime/record.ts'
import { ofServices } from './services.ts'

const TodosAutoServico = screen('AutoServico.TodosAutoServico', {})
/** All self-services that are open to the person. */
export const GetTodosAutoatendimentoes = ofServices(
  TodosAutoServico.dataSet('GetAutoatendimentoes', EntradaRec),
)

/** The screens that the server opens to the person, or closes, beyond what holds for everybody of their kind. */
export const Telas = list(exact({ NomeTela: Text, Permitido: Bool }))
export const GetPermissoes = added(moduleAction('GetPermissoes', {}, { Telas }), async () =>
  (await import('./from-services.ts')).fromServices(),
)
