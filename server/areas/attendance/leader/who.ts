import { digitsOf } from '../../../../src/app/text/text.ts'
import { matches } from '../../../../src/kit/search.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { forLeaders } from '../../../people/leaders.ts'
import { inView, type When } from '../../../people/team.ts'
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

/** The servant whom a leader's call names, if they are of the leader's team, or were on the day that it is about. */
export const memberOf = (caller: Who, Matricula: string, day?: string): Servant =>
  servantOf(caller, { Matricula, modoUso: 'CHEFIA' }, day)

/** Somebody whose sheet of a month is the caller's: they led the servant on its last day, or when the servant left. */
export const servantIn = (caller: Who, Matricula: string, month: string) =>
  memberOf(caller, Matricula, month ? `${month}-31` : undefined)

/** A number may have lost its first zeros on the way here. */
const hasNumber = (text: string, asked: string) =>
  text.replace(/^0+/, '').includes(digitsOf(asked).replace(/^0+/, ''))

export interface Filter {
  Nome: string
  Cpf: string
  Matricula: string
}
/** The part of the team in view then that a filter leaves, by name. */
export const teamBy = (
  caller: Pick<Caller, 'person' | 'link' | 'variables'>,
  { Nome, Cpf, Matricula }: Filter,
  ...when: When
): Servant[] =>
  inView(caller, ...when)
    .team.filter(
      ({ person, link }) =>
        matches(nameOf(person), Nome) &&
        hasNumber(person.cpf, Cpf) &&
        hasNumber(link.registration, Matricula),
    )
    .sort((one, other) => nameOf(one.person).localeCompare(nameOf(other.person), 'pt-BR'))
