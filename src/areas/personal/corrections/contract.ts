import { reply, screen } from '../../../runtime/contract.ts'

export const OutrosDadosCadastoCorrecao = screen('OutrosDadosCadastroServidor.OutrosDadosCadastoCorrecao', {})
export const CarregarCorrecao = OutrosDadosCadastoCorrecao.dataAction('Carregar', reply)

// The same data to read, with the way to their correction.
export const OutrosDadosCadastoFuncionais = screen(
  'OutrosDadosCadastroServidor.OutrosDadosCadastoFuncionais',
  {},
)
export const CarregarFuncionais = OutrosDadosCadastoFuncionais.dataAction('Carregar', reply)
export const OutrosDadosCadastoPessoais = screen('OutrosDadosCadastroServidor.OutrosDadosCadastoPessoais', {})
export const CarregarPessoais = OutrosDadosCadastoPessoais.dataAction('Carregar', reply)
