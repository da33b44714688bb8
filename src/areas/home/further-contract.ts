import { PessoaPerfilRestRec } from '../../records/people/home.ts'
import { reply, screen } from '../../runtime/contract.ts'
import { DateOnly, list, record, Text } from '../../runtime/record.ts'

// What the first load of a servant's home can do without.

/** What an external user's home tells of their curriculum. */
export const CurriculoResumoRec = record({
  Formacao: Text,
  AreaAtuacao: Text,
  DataAtualizacao: DateOnly,
})

export const HomeUsuarioExterno = screen('MainFlow.HomeUsuarioExterno', {})
export const CarregarCurriculoUsuarioExterno = HomeUsuarioExterno.dataAction(
  'CarregarCurriculoUsuarioExterno',
  { Curriculo: CurriculoResumoRec },
)
export const GetPessoaPerfil = HomeUsuarioExterno.serverAction(
  'GetPessoaPerfil',
  { CPF: Text, TokenJWT: Text },
  { Response: list(PessoaPerfilRestRec), ...reply },
)
