import { moduleAction } from '../../runtime/contract.ts'
import { exact, Integer, list, Text, type Value } from '../../runtime/record.ts'

/** A service in which something can't go on without the person, and how much. */
export const AguardandoRec = exact({ NomeTela: Text, Nome: Text, Icone: Text, Quantidade: Integer })
export type AguardandoRec = Value<typeof AguardandoRec>

export const GetAguardando = moduleAction('GetAguardando', {}, { Servicos: list(AguardandoRec) })
