import { LocalControleConvocacaoExame } from '../../records/local/caches.ts'
import { LocalCarteiraEspecial } from '../../records/local/cards.ts'
import {
  LocalAtestado,
  LocalAtestadoDeclaracaoMedica,
  LocalAtestadoOCR,
} from '../../records/local/certificates.ts'
import { cacheIngressos } from '../../records/local/onboarding.ts'
import { cacheContracheque, cacheReferencias } from '../../records/local/payslips.ts'
import type { ContrachequeResponseRec, ReferenciaResponseRec } from '../../records/people/payslip.ts'
import type { ListaRequerimentosHomeVrdaRec } from '../../records/requests/filed.ts'
import { type Transaction, transaction } from '../../runtime/database.ts'
import { now } from '../../runtime/record.ts'
import { client } from '../client.ts'

/**
 * The device's copies of what the server sent. Each is replaced whole. `useStored` reads and writes them for a screen;
 * what a reply brought belongs to the registration with which it was asked, and not to the one in use by then.
 */
export {
  alterarFerias as AlterarFerias,
  excluirFerias as ExcluirFerias,
  getFerias as GetFerias,
} from '../../records/local/vacation.ts'

export const CacheContracheque = (
  Contracheque: ContrachequeResponseRec,
  GrMatricula = client.UserGrMatricula,
) => cacheContracheque(GrMatricula, Contracheque)

export const CacheReferencias = (
  ReferenciaResponse: ReferenciaResponseRec[],
  GrMatricula = client.UserGrMatricula,
) => cacheReferencias(GrMatricula, ReferenciaResponse)

/** Stores the special card of a registration, as the server sent it. */
export async function CashCarteiraEspecial(GrMatricula: string, CarteiraEspecial: unknown) {
  try {
    await transaction(async within => {
      await LocalCarteiraEspecial.deleteWhere({ where: { GrMatricula } }, within)
      await LocalCarteiraEspecial.insert({ GrMatricula, CarteiraEspecial, LastSync: now() }, within)
    })
    return { Sucesso: true, MensagemErro: '' }
  } catch {
    return { Sucesso: false, MensagemErro: 'Não foi possível guardar a carteira neste dispositivo.' }
  }
}

/** Stores the requests to be brought into service for the home's card. */
export const VrdaGeraCacheCardHome = (
  ListaRequerimentosVrda: ListaRequerimentosHomeVrdaRec[],
  Cpf = client.UserCPF,
) => cacheIngressos(Cpf, ListaRequerimentosVrda)

/** Forgets the medical certificate that was being filed, with its picture and declaration. */
export function DeleteCacheAtestado(IdAtestado: number, GrMatricula = client.UserGrMatricula, Rascunho = '') {
  async function forget(within?: Transaction) {
    const own = { where: { AtestadoId: IdAtestado, GrMatricula, Rascunho } }
    for (const { Id } of await LocalAtestado.deleteWhere(own, within))
      await LocalAtestadoDeclaracaoMedica.deleteWhere({ where: { LocalAtestadoId: Id } }, within)
    await LocalAtestadoOCR.deleteWhere(own, within)
  }
  // Without a database, the page alone has it.
  return transaction(forget).catch(() => forget())
}

/** What the person answered on this device to the convocation for an exam. */
export async function ConsultarControleConvocacaoLocal(CPF: string, GrMatricula: string, IdExame: number) {
  const [Controle] = await LocalControleConvocacaoExame.query({ where: { CPF, GrMatricula, IdExame } })
  return {
    Controle: Controle ?? LocalControleConvocacaoExame.Rec(),
    Sucesso: Boolean(Controle),
    MensagemErro: Controle ? '' : 'Nenhuma resposta guardada neste dispositivo.',
  }
}
