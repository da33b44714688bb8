import { once } from '../../app/checks/session.ts'
import { client } from '../../app/client.ts'
import { AtualizaLocalHomeInfo } from '../../records/local/home.ts'
import { callServer } from '../../runtime/server.ts'
import { CarregarPersonalizacao } from './personalise/contract.ts'

/** How the person wants to be greeted, and whether to see their pay, where they haven't chosen that on this device yet. */
export const takeChosen = once(async () => {
  if (client.UsuarioExterno) return
  const { Nome, ExibeValoresContracheque: ExibeContracheque } = await callServer(CarregarPersonalizacao)
  client.UserNomeExibido = Nome === client.UserNomeCompleto ? '' : Nome
  await AtualizaLocalHomeInfo(stored => (stored?.IsEscolhido ? {} : { ExibeContracheque }))
})
