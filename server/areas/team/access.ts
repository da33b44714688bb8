import { permit } from '../../frame/permissions.ts'
import { waits } from '../../frame/waiting.ts'
import { forLeaders } from '../../people/leaders.ts'
import { inView } from '../../people/team.ts'
import { waitingIn } from './vacation.ts'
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
waits('GerenciamentoEquipe', caller => {
  const { shown, team } = inView(caller)
  const toConfirm = unconfirmed(caller.link).filter(({ CodigoUorg }) =>
    shown.some(({ code }) => code === CodigoUorg),
  )
  return toConfirm.length + waitingIn(team).length
})
