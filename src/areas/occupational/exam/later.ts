import { client } from '../../../app/client.ts'
import { ConsultarControleConvocacaoLocal } from '../../../app/offline/caches.ts'
import { LocalControleConvocacaoExame } from '../../../records/local/caches.ts'
import { unkept } from '../../../runtime/database.ts'
import { now } from '../../../runtime/record.ts'

const consultar = (IdExame: number) =>
  ConsultarControleConvocacaoLocal(client.UserCPF, client.UserGrMatricula, IdExame)

/** The person will answer another day. A device that keeps nothing asks again the next time. */
export const lembrarDepois = (IdExame: number) => adiar(IdExame).catch(unkept)
async function adiar(IdExame: number) {
  const { Controle } = await consultar(IdExame)
  const row = {
    ...Controle,
    CPF: client.UserCPF,
    GrMatricula: client.UserGrMatricula,
    IdExame,
    DataUltimoContinuarDepois: now(),
  }
  await (row.Id ? LocalControleConvocacaoExame.update(row) : LocalControleConvocacaoExame.insert(row))
}

const DAY = 86_400_000
/** For a day after that, the convocation doesn't open by itself. */
export async function esperaResposta(IdExame: number) {
  const { DataUltimoContinuarDepois: adiada } = (await consultar(IdExame)).Controle
  return !adiada || Date.parse(now()) - Date.parse(adiada) >= DAY
}

export const esquecerConvocacao = (IdExame: number) =>
  LocalControleConvocacaoExame.deleteWhere({ where: { CPF: client.UserCPF, IdExame } }).catch(unkept)
