import {
  EstadoCiviltemRec,
  TipoDeficienciaItemRec,
  TitulacaoItemRec,
} from '../../../records/people/other-data.ts'
import { CodigoDescricaoSimplesRec } from '../../../records/requests/lookups.ts'
import { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'
import { savedDraft, withStanding } from '../../filing/contract.ts'

const load = {
  /** The correction that is open or under analysis. */
  ...savedDraft,
  /** What the record holds, under the codes of a correction. */
  DadosAtuais: list(ListaMetadadoRestDTOItemRec),
  /** The person's own fields that a correction under another link is about to change. */
  EmAnaliseEmOutroVinculo: list(Text),
}

export const OutrosDadosCadastroCore = screen('OutrosDadosCadastroServidor.OutrosDadosCadastroCore', {})
export const CarregarServidor = withStanding(OutrosDadosCadastroCore.dataAction('Carregar', load))
export const OutrosDadosCadastroPensionistaCore = screen(
  'OutrosDadosCadastroPensionista.OutrosDadosCadastroPensionistaCore',
  {},
)
export const CarregarPensionista = withStanding(
  OutrosDadosCadastroPensionistaCore.dataAction('Carregar', load),
)

// What can be chosen, each asked by the form that needs it.

const form = (name: string) => screen(`OutrosDadosCadastroServidor.${name}`, {})
export const CarregarDominioEstadoCivil = form('OutrosDadosEstadoCivil').dataAction(
  'CarregarDominioEstadoCivil',
  { ...reply, Response: list(EstadoCiviltemRec) },
)
export const CarregarDominioDeficienciaFisica = form('OutrosDadosDeficiencia').dataAction(
  'CarregarDominioDeficienciaFisica',
  { ...reply, Response: list(TipoDeficienciaItemRec) },
)
export const CarregarDominioEscolaridade = form('OutrosDadosEscolaridade').dataAction(
  'CarregarDominioEscolaridade',
  { ...reply, Response: list(EstadoCiviltemRec) },
)
export const CarregarDominioTitulacao = form('OutrosDadosTitulacao').dataAction('CarregarDominioTitulacao', {
  ...reply,
  Response: list(TitulacaoItemRec),
})

const search = { TokenJWT: Text, TipoConsulta: Text, TextoBusca: Text }
const found = { ...reply, Response: list(CodigoDescricaoSimplesRec) }
/** Finds people by name or CPF. */
export const BuscarChefia = form('OutrosDadosChefia').serverAction('BuscarChefia', search, found)
/** Finds units by name or code. */
export const BuscarUnidade = form('OutrosDadosUnidadeAtuacao').serverAction('BuscarUnidade', search, found)
