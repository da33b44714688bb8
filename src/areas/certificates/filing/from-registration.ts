import { callServer } from '../../../runtime/server.ts'
import { CarregarTelefones } from '../../personal/contract.ts'

/** Where the person lives and can be called. Whoever can't be told fills it in. */
export async function contatoDoCadastro() {
  const registration = await callServer(CarregarTelefones).catch(() => undefined)
  if (!registration) return
  const { Endereco, DadosContato } = registration.ServidorFetch
  const Telefones = [DadosContato.TelefoneCelular, DadosContato.TelefoneFixo].filter(({ Numero }) => Numero)
  return { Endereco, Telefones }
}
