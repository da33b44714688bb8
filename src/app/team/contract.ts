import { GetListarUorgsRestResponseRec } from '../../records/people/units.ts'
import { action, screen } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

/** The units under one that a leader may look at; without a unit, those that they head. */
export const GetListarUorgs = action(
  'GetListarUorgs',
  { TokenJWT: Text, CodigoOrgao: Text, CodUorgLider: Text },
  { Response: GetListarUorgsRestResponseRec },
)
export const UorgsDoFiltro = screen('GerenciamentoEquipe.SelecionarOrgaoEquipe', {}).uses(GetListarUorgs)
export const UorgsDaArvore = screen('GerenciamentoEquipe.SelecionarEquipe', {}).uses(GetListarUorgs)
