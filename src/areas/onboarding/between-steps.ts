import { backTo, open } from '../../runtime/navigation.ts'
import { IngressoServidor, telasDosPassos } from './contract.ts'

// The steps of one request, by their numbers from 1 on.

export const previousStep = (passo: number, CodigoRequerimento: string) =>
  backTo(telasDosPassos[passo - 2] ?? IngressoServidor, { CodigoRequerimento })

export const openStep = (passo: number, CodigoRequerimento: string) =>
  open(telasDosPassos[passo - 1] ?? IngressoServidor, { CodigoRequerimento })
