import type { Screen } from '../../runtime/contract.ts'
import { Fault } from '../../runtime/faults.ts'
import { open } from '../../runtime/navigation.ts'
import { useServer } from '../../runtime/server.ts'
import { Criptografar } from './following/contract.ts'

/** Opens screens for one certificate or examination, whose plain id never stands in an address. */
export function useSecretIds() {
  const call = useServer()
  async function encrypted(id: number) {
    const { DadoCriptografado } = await call(Criptografar, { Dado: String(id) })
    // An address without an id would mean a new one.
    if (!DadoCriptografado) throw new Fault('Não foi possível abrir. Tente novamente.')
    return DadoCriptografado
  }
  return {
    encrypted,
    openFor: async (id: number, screen: Screen, input = 'IdAtestado') =>
      open(screen, { [input]: await encrypted(id) }),
  }
}
