import { digitsOf } from '../../../../src/app/text/text.ts'
import { matches } from '../../../../src/kit/search.ts'
import { forLeaders } from '../../../people/leaders.ts'
import { inView } from '../../../people/team.ts'
import type { Caller } from '../../../runtime/answer.ts'
import { type Servant, servantOf } from '../who.ts'

forLeaders(
  'AreaServidor',
  'DetalheCadastroServidor',
  'AlteracaoHorariosServidor',
  'AutorizacaoIp',
  'EditarAutorizacaoIp',
  'ContasVisualizarLider',
  'HabilitarContaServidor',
  'FichaFrequenciaLider',
  'FrequenciaLider',
  'ListaValidacoesFicha',
  'OcorrenciasPeriodo',
  'AcompanhamentoDiario',
  'ManutencaoFrequencia',
  'RegistrarEvento',
  'AutorizacoesLider',
  'ListaSolicitacoesDNUItens',
  'ConfiguracoesGerais',
  'DilacaoPrazo',
  'DilacaoPrazoSolicitar',
  'ReaberturaFichaSolicitar',
  'ReaberturaFichaListar',
)

type Who = Pick<Caller, 'person' | 'link'>

/** The servant whom a leader's call names, if they are of the leader's team. */
export const memberOf = (caller: Who, Matricula: string): Servant =>
  servantOf(caller, { Matricula, modoUso: 'CHEFIA' })

/** A number may have lost its first zeros on the way here. */
const hasNumber = (text: string, asked: string) =>
  text.replace(/^0+/, '').includes(digitsOf(asked).replace(/^0+/, ''))

interface Filter {
  Nome: string
  Cpf: string
  Matricula: string
}
/** The part of the team in view that a filter leaves, by name. */
export const teamBy = (
  caller: Pick<Caller, 'person' | 'link' | 'variables'>,
  { Nome, Cpf, Matricula }: Filter,
): Servant[] =>
  inView(caller)
    .team.filter(
      ({ person, link }) =>
        matches(person.name, Nome) && hasNumber(person.cpf, Cpf) && hasNumber(link.registration, Matricula),
    )
    .sort((one, other) => one.person.name.localeCompare(other.person.name, 'pt-BR'))
