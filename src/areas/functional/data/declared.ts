import { GetFuncionalRestResponseRec } from '../../../records/people/functional.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { LongInteger, type Type } from '../../../runtime/record.ts'
import { DossieConsolidadoRec } from './records.ts'

// What the flow of servants and the one of former servants declare alike: their screens show the same.

/** A part of the functional data, which a screen of its own shows. */
export const consultation = (name: string) => {
  const tela = screen(name, {})
  const outputs = { ...reply, DadosFuncionaisFetch: GetFuncionalRestResponseRec }
  return [tela, tela.dataAction('GetDadosFuncionaisFetch', outputs)] as const
}
export type CarregarConsulta = ReturnType<typeof consultation>[1]

/** One thing in full, by its number. */
export const detail = <T>(name: string, type: Type<T>) => {
  const tela = screen(name, { Id: LongInteger })
  return [tela, tela.dataAction('Carregar', { ...reply, Response: type })] as const
}

export const dossier = (name: string) => {
  const tela = screen(name, {})
  return [tela, tela.dataAction('Carregar', { ...reply, Response: DossieConsolidadoRec })] as const
}
export type CarregarDossieConsolidado = ReturnType<typeof dossier>[1]
