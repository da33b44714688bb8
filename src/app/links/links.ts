import { computed, shallowRef, watch } from 'vue'
import { online } from '../../device/network.ts'
import { LocalVariaveis } from '../../records/local/app.ts'
import { LocalChefe } from '../../records/local/leader.ts'
import {
  carregarVinculosLocal,
  getVinculos,
  type TextVinculoLocalRecord,
  UltimoVinculoSelecionado,
} from '../../records/local/links.ts'
import { transaction } from '../../runtime/database.ts'
import { forgetHanded } from '../../runtime/navigation.ts'
import { fromJson, list, toJson } from '../../runtime/record.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { UsarVinculo, VinculoEmUsoRec } from './link-facts.ts'

/** The registration in use. All that depends on it changes with it, in one step. */
export const vinculoEmUso = computed(() => client.UserGrMatricula)

let fresh = false
/** Whether the server has told the facts since the app started. */
export const factsAreFresh = () => fresh

const Stored = list(VinculoEmUsoRec)
const STORED = 'Vinculos'

/** What the client variables hold under each of the person's links; without a network, as last known. */
async function facts(GrMatricula: string) {
  if (!online.value) return fromJson(Stored, (await LocalVariaveis.get(STORED))?.VariavelValor ?? '')
  const { UserCPF } = client
  const reply = await call(UsarVinculo, { GrMatricula })
  if (client.UserCPF !== UserCPF) return []
  fresh = true
  await carregarVinculosLocal(reply)
  await transaction(async within => {
    await LocalChefe.deleteAll(within)
    await LocalChefe.insertAll(reply.Chefias, within)
    const VariavelValor = toJson(Stored, reply.Variaveis)
    await LocalVariaveis.update({ VariavelNome: STORED, VariavelValor }, within)
  })
  return reply.Variaveis
}

let chosen = ''
/** Makes a registration the link in use, once all that depends on it is known; until then, and when that fails, the old one stays. */
export async function usarVinculo(GrMatricula: string) {
  chosen = GrMatricula
  const { UserCPF } = client
  const known = await facts(GrMatricula)
  // Another one may have been chosen meanwhile, or the person have left.
  if (chosen !== GrMatricula || client.UserCPF !== UserCPF) return
  const own = known.find(link => link.UserGrMatricula === GrMatricula) ?? known[0]
  if (!own) return
  if (own.UserGrMatricula !== client.UserGrMatricula) {
    forgetHanded()
    client.CodUorgLider = client.SiglaUorgLider = ''
  }
  Object.assign(client, own)
}
/** Renews what the app knows of the link in use, after a consent for example. */
export const AlterarVinculoAtual = () => usarVinculo(client.UserGrMatricula)

/** The links as last read: on the next screen they stand from the start, and nothing moves when they come. */
export const vinculosConhecidos = shallowRef<TextVinculoLocalRecord[]>([])
watch(
  () => client.UserCPF,
  () => {
    vinculosConhecidos.value = []
  },
)

let missing: Promise<void> | undefined
/** The links to choose from. Where the device has none yet, the server tells them. */
export async function vinculosDaPessoa() {
  const known = await getVinculos()
  const { UserGrMatricula } = client
  if (!UserGrMatricula || known.some(({ VinculoLocal }) => VinculoLocal.GrMatricula === UserGrMatricula))
    return known
  missing ??= AlterarVinculoAtual().finally(() => {
    missing = undefined
  })
  await missing
  return getVinculos()
}

/** The person's own choice is kept for their next sign-in. */
export async function escolherVinculo(GrMatricula: string) {
  await usarVinculo(GrMatricula)
  const Cpf = client.UserCPF
  await transaction(async within => {
    await UltimoVinculoSelecionado.deleteWhere({ where: { Cpf } }, within)
    await UltimoVinculoSelecionado.insert({ Cpf, GrMatricula }, within)
  })
}

/** The link that a person chose last on this device, if it is still theirs. */
export async function ultimoVinculo(Cpf: string) {
  const [last] = await UltimoVinculoSelecionado.query({ where: { Cpf } })
  return last?.GrMatricula ?? ''
}
