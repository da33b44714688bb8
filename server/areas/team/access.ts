import { opens } from '../../frame/openings.ts'
import { permit } from '../../frame/permissions.ts'
import { forLeaders } from '../../people/leaders.ts'
import { openCycle } from '../../people/validation.ts'
import { unconfirmed } from './validation.ts'

forLeaders(
  'GerenciamentoEquipe',
  'SelecionarOrgaoEquipe',
  'SelecionarEquipe',
  'GraficosEquipe',
  'ConsultaServidores',
  'DetalheServidor',
  'OpcoesServidor',
  'AcompanharFerias',
  'FeriasHomologarRecusarBlock',
  'FeriasHomologadasPorMes',
  'SegurancaEquipe',
  'ValidacaoEquipeStatus',
  'ValidacaoEquipe',
  'ValidacaoEquipeIncluir',
  'ValidacaoEquipeExcluir',
  'ValidacaoEquipeAlterarPGestao',
  'ProgramaDeGestao',
  'ProgramaDeGestaoDeUmTipo',
)

permit(
  'ValidacaoEquipeAlerta',
  ({ link }) => unconfirmed(link).length > 0,
  'Nenhuma validação de equipe aguardando você.',
)
opens('validacao-equipe', ({ link }) => unconfirmed(link).length > 0 && String(openCycle()!.id))
