import { client } from '../../../app/client.ts'
import {
  guardarSimulacao,
  LocalSimuladorAposentadoria,
  type LocalSimuladorAposentadoriaRec,
} from '../../../records/local/retirement.ts'
import { forgetWithPerson } from '../../../runtime/database.ts'
import {
  SimuladorAposentadoriaPasso1,
  SimuladorAposentadoriaPasso2,
  SimuladorAposentadoriaPasso3,
  SimuladorAposentadoriaPasso4,
} from './contract.ts'

export const passos = [
  { tela: SimuladorAposentadoriaPasso1, nome: 'Licença-prêmio' },
  { tela: SimuladorAposentadoriaPasso2, nome: 'Regra' },
  { tela: SimuladorAposentadoriaPasso3, nome: 'Contribuições' },
  { tela: SimuladorAposentadoriaPasso4, nome: 'Resultado' },
] as const

/**
 * The simulations under way, by link. The page works with what it has in hand; the device keeps a copy, where it can, for
 * the next time.
 */
const emMaos = new Map<string, LocalSimuladorAposentadoriaRec>()
forgetWithPerson(() => emMaos.clear())
const nova = (Id: string) => LocalSimuladorAposentadoria.Rec({ Id })

/** The one for the link in use; an empty one where there is none. */
export async function simulacaoGuardada(Id = client.UserGrMatricula) {
  if (!emMaos.has(Id)) {
    const copia = await LocalSimuladorAposentadoria.get(Id).catch(console.error)
    // Something may have been chosen meanwhile.
    if (!emMaos.has(Id)) emMaos.set(Id, copia ?? nova(Id))
  }
  return emMaos.get(Id)!
}
export async function guardar(escolhas: Partial<LocalSimuladorAposentadoriaRec>) {
  const Id = client.UserGrMatricula
  await simulacaoGuardada(Id)
  emMaos.set(Id, { ...(emMaos.get(Id) ?? nova(Id)), ...escolhas })
  await guardarSimulacao({ ...escolhas, Id }).catch(console.error)
}
export async function esquecer() {
  const Id = client.UserGrMatricula
  emMaos.set(Id, nova(Id))
  await LocalSimuladorAposentadoria.delete(Id).catch(console.error)
}

/** Several codes as one text, and back. */
export const emTexto = (codigos: (string | number)[]) => codigos.join(',')
export const deTexto = (texto: string) => texto.split(',').filter(Boolean)
