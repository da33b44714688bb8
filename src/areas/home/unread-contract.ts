import { GetMensagensNaoLidasPastaEntrada } from '../../app/inbox/contract.ts'
import { Home } from './contract.ts'

export const ContarMensagens = Home.uses(GetMensagensNaoLidasPastaEntrada)
