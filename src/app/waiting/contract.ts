import { added, moduleAction } from '../../runtime/contract.ts'
import { Bool, exact, Integer, list, Text } from '../../runtime/record.ts'

/** A service in which something can't go on without the person, and how much. */
const AguardandoRec = exact({ NomeTela: Text, Quantidade: Integer })

/** A leader's screen names the unit in view: what waits there counts. Without one, everything does. */
export const GetAguardando = added(
  moduleAction(
    'GetAguardando',
    { CodUorgLider: Text, OcultarUorgsFilhas: Bool },
    { Servicos: list(AguardandoRec) },
  ),
)
