import { AgenciaResponseRec, BancoRec, GetListarTiposContaRec } from '../../records/people/bank.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { list, Text } from '../../runtime/record.ts'

/** The banks; with a code, that one alone. */
export const GetBanco = action(
  'GetBanco',
  { codigoBanco: Text, TokenJWT: Text },
  { Response: list(BancoRec), ...reply },
)

const CamposConta = screen('Common.CamposConta', {})
/** What a bank has to choose from. One without branches in the list has its branch typed. */
export const CarregarBanco = CamposConta.dataAction(
  'CarregarBanco',
  { ...reply, Agencias: AgenciaResponseRec, TiposConta: GetListarTiposContaRec },
  { values: { CodigoBanco: Text } },
)
