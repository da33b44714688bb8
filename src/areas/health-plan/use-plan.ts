import type { Operation } from '../../runtime/contract.ts'
import { callServer, useDataAction } from '../../runtime/server.ts'
import { GetDados } from './contract.ts'

/** The plan of the link in use, once the screen's own load has agreed to be opened for it. */
export const usePlano = (tela: Operation) => useDataAction(GetDados, { check: () => callServer(tela) })
