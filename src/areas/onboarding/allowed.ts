import { CarregarIngressos } from '../../app/onboarding/contract.ts'
import { plain } from '../../kit/search.ts'
import { open } from '../../runtime/navigation.ts'
import { useServer } from '../../runtime/server.ts'
import { IngressoServidor } from './contract.ts'

/** What a request is called once its steps are closed, as `plain` has it. */
const FECHADAS = ['em analise', 'deferido', 'deferido parcialmente', 'indeferido', 'cancelado']

/** The list at home tells how a request stands. Where it doesn't, the person goes on, and the server decides. */
export function useVerificaPassoPermitido(CodigoRequerimento: string, fechado: () => unknown = () => {}) {
  const call = useServer()
  let verificado = false
  async function isFechado() {
    const lista = await call(CarregarIngressos).catch(() => undefined)
    verificado = Boolean(lista)
    const esta = lista?.ListaRequerimentosVrda.find(
      item => String(item.CodigoRequerimento) === CodigoRequerimento,
    )
    return FECHADAS.includes(plain(esta?.Situacao ?? ''))
  }
  async function VerificaPassoPermitido() {
    if (verificado || !(await isFechado())) return
    fechado()
    await open(IngressoServidor, { CodigoRequerimento }, { replace: true })
  }
  return { VerificaPassoPermitido, isFechado }
}
