import { computed, onScopeDispose, shallowReactive, shallowRef, watch } from 'vue'
import { online } from '../../device/network.ts'
import { LocalVariaveis, lerVariavel } from '../../records/local/app.ts'
import { LocalChefe } from '../../records/local/leader.ts'
import {
  choicesOf,
  getVinculos,
  guardarVinculos,
  type TextVinculoLocalRecord,
} from '../../records/local/links.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { transaction, unkept } from '../../runtime/database.ts'
import { Fault, UNANSWERED } from '../../runtime/faults.ts'
import { NO_NETWORK } from '../../runtime/feedback.ts'
import { transition } from '../../runtime/navigation.ts'
import { fromJson, list, toJson } from '../../runtime/record.ts'
import { call } from '../../runtime/server.ts'
import { choosesLink, linkStays } from '../../runtime/variables.ts'
import { client } from '../client.ts'
import { layAside, takeUp } from './in-hand.ts'
import { UsarVinculo, VinculoEmUsoRec } from './link-facts.ts'

/** The registration in use. All that depends on it changes with it, in one step. */
export const vinculoEmUso = computed(() => client.UserGrMatricula)

export const beginnings = shallowRef(0)
/**
 * Has the present screen begin anew, where another link comes into use or another team into view: nothing that it held is
 * left to stand under the new name.
 */
export const beginAnew = () => {
  transition.value = 'None'
  beginnings.value++
}

/** The links to choose from, as last told; on the next screen they stand from the start, and nothing moves. */
export const vinculosConhecidos = shallowRef<TextVinculoLocalRecord[]>([])
watch(
  () => client.UserCPF,
  () => {
    vinculosConhecidos.value = []
  },
  { flush: 'sync' },
)

/** Whether the person has to be told which link counts. */
export const hasSeveral = computed(() => vinculosConhecidos.value.length > 1)

let toldTo = ''
/** Whether the server has told the facts since the app started, or the person signed in. */
export const factsAreFresh = () => toldTo === client.TokenJWT

const Stored = list(VinculoEmUsoRec)
const STORED = 'Vinculos'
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
  const reply = await call(UsarVinculo, { GrMatricula })
  toldTo = client.TokenJWT
  vinculosConhecidos.value = choicesOf(reply)
  await keep(reply).catch(unkept)
  return reply.Variaveis
}

let chosen = ''
/**
 * Makes a registration the link in use, once all that depends on it is known; until then, and when that fails, the old
 * one stays. Nothing else writes `UserGrMatricula` while somebody is signed in.
 */
export async function usarVinculo(GrMatricula: string) {
  chosen = GrMatricula
  const { UserCPF } = client
  const known = await facts(GrMatricula)
  // Another one may have been chosen meanwhile, or the person have left.
  if (chosen !== GrMatricula || client.UserCPF !== UserCPF) return
  const own = known.find(link => link.UserGrMatricula === GrMatricula) ?? known[0]
  if (!own) throw new Fault(NO_NETWORK, UNANSWERED)
  if (own.UserGrMatricula === client.UserGrMatricula) return void Object.assign(client, own)
  layAside()
  beginAnew()
  Object.assign(client, own, { CodUorgLider: '', SiglaUorgLider: '', OcultarUorgsFilhas: false })
  takeUp()
}
/** Renews what the app knows of the link in use, after a consent for example. A choice that is on its way comes first. */
export async function AlterarVinculoAtual() {
  await linkStays()
  await usarVinculo(client.UserGrMatricula)
}

let missing: Promise<void> | undefined
/** Has the links to choose from known. Where the device has none, the server tells them. */
export async function lerVinculos() {
  if (vinculosConhecidos.value.length) return
  const { UserGrMatricula } = client
  const stored = await getVinculos().catch(() => [])
  if (!UserGrMatricula || client.UserGrMatricula !== UserGrMatricula) return
  if (stored.some(({ VinculoLocal }) => VinculoLocal.GrMatricula === UserGrMatricula)) {
    vinculosConhecidos.value = stored
    return
  }
  missing ??= AlterarVinculoAtual().finally(() => {
    missing = undefined
  })
  await missing
}

/** The person's own choice: whatever they change meanwhile waits for it. */
export async function escolherVinculo(GrMatricula: string) {
  const choice = usarVinculo(GrMatricula)
  choosesLink(choice)
  await choice
}

const fixing = shallowReactive(new Set<() => boolean>())
/** Whether something is open that belongs to the link in use, so that no other can be chosen. */
export const isFixed = computed(() => [...fixing].some(isFilledIn => isFilledIn()))
/** For a screen on which something is filled in for one link: from the start, or as soon as `isFilledIn` says so. */
export function fixLink(isFilledIn = () => true) {
  const own = () => isFilledIn()
  fixing.add(own)
  onScopeDispose(() => fixing.delete(own))
}
