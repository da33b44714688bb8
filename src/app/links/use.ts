import { online } from '../../device/network.ts'
import { LocalVariaveis, lerVariavel } from '../../records/local/app.ts'
import { LocalChefe } from '../../records/local/leader.ts'
import { choicesOf, guardarVinculos } from '../../records/local/links.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { transaction, unkept } from '../../runtime/database.ts'
import { Fault, UNANSWERED } from '../../runtime/faults.ts'
import { NO_NETWORK } from '../../runtime/feedback.ts'
import { fromJson, list, toJson } from '../../runtime/record.ts'
import { callServer } from '../../runtime/server.ts'
import { linkStays } from '../../runtime/variables.ts'
import { client } from '../client.ts'
import { restoreForms, stashForms } from './form-stash.ts'
import { STORED, UsarVinculo, VinculoEmUsoRec } from './link-facts.ts'
import { beginAnew, knownLinks } from './links.ts'

// Loads after the first screen, which shows the link in use and needs none of this.

let toldTo = ''
/** Whether the server has told the facts since the app started, or the person signed in. */
export const factsAreFresh = () => toldTo === client.TokenJWT

const Stored = list(VinculoEmUsoRec)
const keep = (reply: Outputs<typeof UsarVinculo>) =>
  transaction(async within => {
    await guardarVinculos(reply, within)
    await LocalChefe.deleteAll(within)
    await LocalChefe.insertAll(reply.Chefias, within)
    const VariavelValor = toJson(Stored, reply.Variaveis)
    await LocalVariaveis.update({ VariavelNome: STORED, VariavelValor }, within)
  })

/** What the client variables hold under each of the person's links; without a network, as last known. */
async function facts(GrMatricula: string) {
  if (!online.value) return fromJson(Stored, await lerVariavel(STORED))
  const reply = await callServer(UsarVinculo, { GrMatricula })
  toldTo = client.TokenJWT
  knownLinks.value = choicesOf(reply)
  await keep(reply).catch(unkept)
  return reply.Variaveis
}

let chosen = ''
/**
 * Makes a registration the link in use, once all that depends on it is known; until then, and when that fails, the old
 * one stays. Nothing else writes `UserGrMatricula` while somebody is signed in.
 */
export async function switchLink(GrMatricula: string, isWanted = () => true) {
  chosen = GrMatricula
  const { UserCPF } = client
  const known = await facts(GrMatricula)
  // Another one may have been chosen meanwhile, or the person have left.
  if (chosen !== GrMatricula || client.UserCPF !== UserCPF || !isWanted()) return
  const own = known.find(link => link.UserGrMatricula === GrMatricula) ?? known[0]
  if (!own) throw new Fault(NO_NETWORK, UNANSWERED)
  if (own.UserGrMatricula === client.UserGrMatricula) return void Object.assign(client, own)
  stashForms()
  beginAnew()
  Object.assign(client, own, { CodUorgLider: '', SiglaUorgLider: '', OcultarUorgsFilhas: false })
  restoreForms()
}
/** Renews what the app knows of the link in use, after a consent for example. A choice that is on its way comes first. */
export async function AlterarVinculoAtual() {
  await linkStays()
  await switchLink(client.UserGrMatricula)
}
