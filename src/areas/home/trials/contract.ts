import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, DateOnly, Text } from '../../../runtime/record.ts'

// Screens on which the home's special days and the photo of the face can be tried out. They open by their addresses.

export const TesteAniversarioUsuario = screen('Testes.TesteAniversarioUsuario', {})
/** When the birthday greeting of the person showed last; the null date when it never did. */
export const GetDadosAniversario = TesteAniversarioUsuario.dataAction('GetDados', {
  DataAniversario: DateOnly,
  UltimaExibicao: DateOnly,
})
export const AlterarUltimaExibicao = TesteAniversarioUsuario.serverAction(
  'AlterarUltimaExibicao',
  { Cpf: Text, IsExcluir: Bool, NovaData: DateOnly },
  reply,
)

export const TesteBiometriaNovo2 = screen('Testes.TesteBiometriaNovo2', {})
export const TesteBiometriaNovoCaptura = screen('Testes.TesteBiometriaNovoCaptura', {})
