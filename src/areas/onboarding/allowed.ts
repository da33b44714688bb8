import { CarregarIngressos } from '../../app/onboarding/contract.ts'
import { plain } from '../../kit/search.ts'
import { open } from '../../runtime/navigation.ts'
import { useServer } from '../../runtime/server.ts'
import { IngressoServidor } from './contract.ts'

/** What a request is called that has ended, as `plain` has it. */
const ENCERRADAS = ['indeferido', 'cancelado', 'encerrado']
/** What a request is called whose steps are closed. */
const FECHADAS = [...ENCERRADAS, 'em analise', 'deferido', 'deferido parcialmente']

/**
 * The list at home tells how a request stands, and forgets the ones that have ended. Where it doesn't answer, the person goes
 * on, and the server decides.
 */
export function useVerificaPassoPermitido(
  CodigoRequerimento: string,
  { passo = true, fechado = () => {} }: { passo?: boolean; fechado?: () => unknown } = {},
) {
  const call = useServer()
  let verificado = false
  /** As `plain` has it; nothing where the list doesn't answer. */
  async function situacao() {
    const lista = await call(CarregarIngressos).catch(() => undefined)
    verificado = Boolean(lista)
    const esta = lista?.ListaRequerimentosVrda.find(
      item => String(item.CodigoRequerimento) === CodigoRequerimento,
    )
    return lista && plain(esta?.Situacao ?? 'encerrado')
  }
  const isFechado = async () => (passo ? FECHADAS : ENCERRADAS).includes((await situacao()) ?? '')
  async function VerificaPassoPermitido() {
    if (verificado || !(await isFechado())) return
    fechado()
    await open(IngressoServidor, { CodigoRequerimento }, { replace: true })
  }
  return { VerificaPassoPermitido, isFechado, situacao }
}
