import { moduleAction } from '../../runtime/contract.ts'
import { exact, Integer, list, Text } from '../../runtime/record.ts'

/** A service in which something can't go on without the person, and how much. */
const AguardandoRec = exact({ NomeTela: Text, Quantidade: Integer })

export const GetAguardando = moduleAction('GetAguardando', {}, { Servicos: list(AguardandoRec) })
