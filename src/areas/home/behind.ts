import {
  asLoad,
  ControleAcesso,
  once,
  SessaoDispositivo,
  takeSiteProperties,
} from '../../app/checks/session.ts'
import { client } from '../../app/client.ts'
import { saveUnsaved } from '../../app/filing/drafts/unsaved-texts.ts'
import { GeraCacheMensagem } from '../../app/inbox/unread.ts'
import { AtualizaLocalHomeInfo } from '../../records/local/home.ts'
import { callServer } from '../../runtime/server.ts'
import { ContarMensagens, GetSiteProperties } from './further-contract.ts'
import { CarregarPersonalizacao } from './personalise/contract.ts'

// What a home does behind the scenes, once it shows.

export { OfflineDataSync, renewNow } from '../../app/offline/synchronisation.ts'
export { ControleAcesso }

/** How the person wants to be greeted, and whether to see their pay, where they haven't chosen that on this device yet. */
const takeChosen = once(async () => {
  if (client.UsuarioExterno) return
  const { Nome, ExibeValoresContracheque: ExibeContracheque } = await callServer(CarregarPersonalizacao)
  client.UserNomeExibido = Nome === client.UserNomeCompleto ? '' : Nome
  await AtualizaLocalHomeInfo(stored => (stored?.IsEscolhido ? {} : { ExibeContracheque }))
})

/** Whether the person may be here, and what they have left unsaved, of which `refresh` shows what has become. */
async function checkAccess(refresh?: () => unknown) {
  await ControleAcesso()
  if (await saveUnsaved()) await refresh?.()
  await SessaoDispositivo()
}
const takeSite = async () => takeSiteProperties((await asLoad(callServer(GetSiteProperties))).SiteProperties)

/** Keeps for the home how many messages are unread. */
export const countMessages = () => GeraCacheMensagem(ContarMensagens)

/** Once a home is there and has a network; `show` shows what the device knows by then. */
export const seeToAll = (show: () => unknown, refresh?: () => unknown) =>
  Promise.all([checkAccess(refresh), takeSite(), countMessages().then(show), takeChosen().then(show)])
