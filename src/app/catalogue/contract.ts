import { moduleAction } from '../../runtime/contract.ts'
import { Bool, exact, list, Text } from '../../runtime/record.ts'

/** The screens that the server opens to the person, or closes, beyond what holds for everybody of their kind. */
export const Telas = list(exact({ NomeTela: Text, Permitido: Bool }))
export const GetPermissoes = moduleAction('GetPermissoes', {}, { Telas })
