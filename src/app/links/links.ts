import { ref, shallowRef, watch } from 'vue'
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
import { fromJson, list, toJson } from '../../runtime/record.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { UsarVinculo, VinculoEmUsoRec } from './link-facts.ts'

/** The registration in use, once all that depends on it is in place: whoever shows a link's data watches this. */
export const vinculoEmUso = ref(client.UserGrMatricula)
let changing = false
// Another tab may choose a link for the whole browser.
watch(
  () => client.UserGrMatricula,
  now => {
    if (!changing) vinculoEmUso.value = now
  },
)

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

/**
 * Makes the registration in `UserGrMatricula` the link in use, and renews what the app knows of it. Call it as well after
 * a change of such a fact, a consent for example.
 */
export async function AlterarVinculoAtual() {
  const GrMatricula = client.UserGrMatricula
  changing = true
  try {
    const known = await facts(GrMatricula)
    // Another one may have been chosen meanwhile, or the person have left.
    if (client.UserGrMatricula !== GrMatricula) return
    Object.assign(client, known.find(link => link.UserGrMatricula === GrMatricula) ?? known[0])
    vinculoEmUso.value = client.UserGrMatricula
  } finally {
    changing = false
  }
}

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

/** Changes the link in use. When that fails the old one stays. */
export async function usarVinculo(GrMatricula: string) {
  const before = client.UserGrMatricula
  client.UserGrMatricula = GrMatricula
  try {
    await AlterarVinculoAtual()
  } catch (fault) {
    if (client.UserGrMatricula === GrMatricula) client.UserGrMatricula = before
    throw fault
  }
  if (client.UserGrMatricula !== GrMatricula) return
  client.CodUorgLider = client.SiglaUorgLider = ''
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
