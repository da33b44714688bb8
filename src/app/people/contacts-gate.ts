import { openNamed } from '../../runtime/navigation.ts'
import { client } from '../client.ts'

/**
 * Opens the first step of a request by its screen's name. The administration reaches former servants only by their own
 * contacts: they confirm these first, and then go on to the same step.
 */
export const abrirPedido = (NomeTela: string) =>
  openNamed(client.IsExServidor ? `MeusContatosExServidor?NomeTela=${NomeTela}` : NomeTela)
