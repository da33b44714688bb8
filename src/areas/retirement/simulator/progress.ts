import { client } from '../../../app/client.ts'
import {
  guardarSimulacao,
  LocalSimuladorAposentadoria,
  type LocalSimuladorAposentadoriaRec,
} from '../../../records/local/retirement.ts'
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

/** The simulation under way for the link in use; an empty one where there is none. */
export const simulacaoGuardada = async () =>
  (await LocalSimuladorAposentadoria.get(client.UserGrMatricula)) ??
  LocalSimuladorAposentadoria.Rec({ Id: client.UserGrMatricula })
export const guardar = (escolhas: Partial<LocalSimuladorAposentadoriaRec>) =>
  guardarSimulacao({ ...escolhas, Id: client.UserGrMatricula })
export const esquecer = () => LocalSimuladorAposentadoria.delete(client.UserGrMatricula)

/** Several codes as one text, and back. */
export const emTexto = (codigos: (string | number)[]) => codigos.join(',')
export const deTexto = (texto: string) => texto.split(',').filter(Boolean)
