import { GetListarUorgsRestResponseRec } from '../../records/people/units.ts'
import { action, added, screen } from '../../runtime/contract.ts'
import { exact, Integer, list, Text } from '../../runtime/record.ts'

/** In the address of a leader's screen, the unit whose team comes into view with it. */
export const EQUIPE = 'equipe'

/** The units under one that a leader may look at. */
export const GetListarUorgs = action(
  'GetListarUorgs',
  { TokenJWT: Text, CodigoOrgao: Text, CodUorgLider: Text },
  { Response: GetListarUorgsRestResponseRec },
)
export const UorgsDoFiltro = screen('GerenciamentoEquipe.SelecionarOrgaoEquipe', {}).uses(GetListarUorgs)
export const UorgsDaArvore = screen('GerenciamentoEquipe.SelecionarEquipe', {}).uses(GetListarUorgs)

/** What waits in the other units that the leader heads: in one service or, without its name, in all of them. */
export const GetOutrasUnidades = added(
  screen('GerenciamentoEquipe.OutrasUnidades', {}).dataAction(
    'GetDados',
    { Unidades: list(exact({ CodigoUorg: Text, SiglaUorg: Text, Aguardando: Integer })) },
    { values: { NomeTela: Text } },
  ),
)
