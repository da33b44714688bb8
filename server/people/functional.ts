import { daysAfter, earliestOf, latestOf } from '../../src/app/text/days.ts'
import { formatDate } from '../../src/app/text/formats.ts'
import type { ContaBancariaRec } from '../../src/records/people/bank.ts'
import type { FuncaoProvimentoRec, ProvimentosFuncaoItemRec } from '../../src/records/people/career.ts'
import { ProvimentosCargoItemRec } from '../../src/records/people/career.ts'
import { GetFuncionalRestResponseRec, UnidadeFuncionalRec } from '../../src/records/people/functional.ts'
import { ValeAlimentacaoRefeicaoRec } from '../../src/records/people/functional-pay.ts'
import {
  CargoEmpregoRec,
  DadosEntradaRec,
  DadosVacanciaRec,
  FormaEntradaRec,
} from '../../src/records/people/posts.ts'
import { today } from '../runtime/clock.ts'
import { collection, type Kept } from '../runtime/store.ts'
import { mealAllowances } from './allowances.ts'
import { cadastroOf } from './cadastro.ts'
import { appointedOn, positionAt } from './career.ts'
import { hasLeft, standingOf } from './last-day.ts'
import { linkFactsOf, servedUntil } from './link-facts.ts'
import { managingUnitOf } from './managing-unit.ts'
import { type Link, type Person, type Unit, unit, units } from './people.ts'
import { modalities, participationOf } from './programme.ts'

/** A function that somebody holds or has held; days are ISO dates. */
interface Appointment {
  role: FuncaoProvimentoRec
  start: string
  end: string
  act: string
  /** How it is paid, since its first day. */
  option: string
}
/** By registration: what people have registered, once it was granted. */
const registered = collection<Appointment>('funcao', 1000)
export const registerFunction = ({ registration }: Link, appointment: Appointment) =>
  registered.add(registration, appointment)

const OPTION = 'Remuneração do cargo efetivo e 60% da função'
/** Functions that somebody no longer holds, by registration: code, name, first and last day. */
const former: Record<string, [code: string, name: string, start: string, end: string]> = {
  '170001234567': ['FCE 1.10', 'Coordenadora de Cadastro', '2018-09-03', '2022-03-13'],
  '170000456123': ['FG 2', 'Chefe da Seção de Folha', '1998-04-01', '2012-06-30'],
}
const types = { FCE: 'Função Comissionada Executiva', FG: 'Função Gratificada' }
/** Functions of the people here before the story begins. */
function earlier(link: Link): Kept<Appointment>[] {
  const held = (id: number, Codigo: string, Denominacao: string, start: string, end = '') => {
    const Tipo = Codigo.split(' ')[0] as keyof typeof types
    return {
      id,
      role: { Codigo, Descricao: types[Tipo], Tipo, Denominacao, UorgExercicio: link.unit.name },
      start,
      end,
      act: `Portaria nº ${400 + Number(start.slice(5, 7)) * 6}, de ${formatDate(daysAfter(start, -4))}`,
      option: OPTION,
    }
  }
  const before = former[link.registration]
  return [
    ...(link.role ? [held(2, 'FCE 1.13', link.role, latestOf(link.since, '2022-03-14'))] : []),
    ...(before ? [held(1, ...before)] : []),
  ]
}
/** Whoever has left, died or retired holds no post or function any longer: the last day of it. */
const endOf = (link: Link) => (hasLeft(link) || link.status === 'Aposentado' ? servedUntil(link) : '')

/** The functions held under a link, the newest first. None outlasts the link. */
export const functionsOf = (link: Link) =>
  [...registered.of(link.registration), ...earlier(link)]
    .map(each => ({ ...each, end: each.end || endOf(link) }))
    .sort((one, other) => other.start.localeCompare(one.start))
export const asFunctionItem = ({
  id: Id,
  role,
  start,
  end,
}: Kept<Appointment>): ProvimentosFuncaoItemRec => ({
  Id,
  Funcao: role,
  DataInicio: start,
  DataFim: end,
})

/** The posts held under a link, the newest first. */
export function postsOf(link: Link) {
  const { since } = linkFactsOf(link)
  const item = (Id: number, Descricao: string, DataInicio: string, DataFim = '') =>
    ProvimentosCargoItemRec({ Id, Descricao, Orgao: link.agency.name, DataInicio, DataFim })
  return link.registration.endsWith('0718204')
    ? [item(2, link.post, '1996-01-01', endOf(link)), item(1, 'Auxiliar de Acervos', since, '1995-12-31')]
    : [item(1, link.post, since, endOf(link))]
}
/** How people in each state leave the service: who still serves, or draws a pension, does so by death. */
const exits: Record<Link['status'], [code: string, name: string]> = {
  Ativo: ['04', 'Falecimento'],
  Estagiário: ['05', 'Fim do estágio'],
  Aposentado: ['03', 'Aposentadoria'],
  Desligado: ['02', 'Exoneração a pedido'],
  Pensionista: ['04', 'Falecimento'],
}
/** How one of them was entered and left. */
export function postDetail(link: Link, { Id, DataInicio, DataFim }: ProvimentosCargoItemRec) {
  const year = DataInicio.slice(0, 4)
  const published = appointedOn({ ...link, since: DataInicio })
  const [CodigoSaida, Saida] =
    DataFim === endOf(link) ? exits[link.status] : ['12', 'Reorganização da carreira']
  const act = `Portaria nº ${100 + (Number(link.registration.slice(-3)) % 800)}/${year}`
  const [Codigo, Descricao] =
    link.status === 'Estagiário'
      ? ['09', 'Termo de compromisso de estágio']
      : Id > 1
        ? ['12', 'Reorganização da carreira']
        : link.onLoanFrom
          ? ['15', 'Cessão de outro órgão']
          : ['01', 'Nomeação por concurso público']
  return {
    DadosEntrada: DadosEntradaRec({
      DataNomeacao: published,
      DataPosse: DataInicio,
      DiplomaLegal: act,
      DataPublicacao: published,
    }),
    FormaEntrada: FormaEntradaRec({
      Codigo,
      Descricao,
      DiplomaLegal: act,
    }),
    DadosVacancia: DataFim
      ? DadosVacanciaRec({
          DiplomaLegal: `Portaria nº 77/${DataFim.slice(0, 4)}`,
          DataVacancia: DataFim,
          FormaSaida: {
            Codigo: CodigoSaida,
            Descricao: Saida,
            Natureza: '',
            Observacao: '',
          },
        })
      : DadosVacanciaRec(),
  }
}

const asUnit = ({ code: Codigo, acronym: Sigla, name: Nome }: Unit, { agency }: Link) => ({
  Codigo,
  Sigla,
  Nome,
  Orgao: agency.name,
})
const asPayAccount = ({ Banco, Agencia, Conta, TipoConta, DataOpcao }: ContaBancariaRec) => ({
  BancoAgencia: [Banco.Nome, Agencia && `agência ${Agencia}`].filter(Boolean).join(', '),
  NumeroConta: Conta,
  TipoConta,
  DataOpcao,
})

/** From which agency to which one somebody is on loan, seen from either link. */
function loanOf({ links }: Person, link: Link) {
  const to = link.onLoanFrom ? link : links.find(({ onLoanFrom }) => onLoanFrom === link.registration)
  const from = links.find(({ registration }) => registration === to?.onLoanFrom) ?? link
  return { CodigoOrgaoOrigem: from.agency.code, CodigoOrgaoRequisitante: to?.agency.code ?? '' }
}

/** All that the administration holds of one employment link. */
export function functionalOf(person: Person, link: Link) {
  const facts = cadastroOf(person)
  const { since, unit: code } = linkFactsOf(link)
  const posts = postsOf(link)
  const works = link.status === 'Ativo' && !hasLeft(link)
  const intern = link.status === 'Estagiário'
  const participation = participationOf(link)
  return GetFuncionalRestResponseRec({
    DadosBasicos: {
      Nome: person.name,
      Matricula: link.registration.slice(5),
      Orgao: { Codigo: link.agency.code, Nome: link.agency.name },
      Unidade: asUnit(units.find(unit => unit.code === code) ?? link.unit, link),
      DataIngressoOrgao: since,
      DataIngressoServicoPublico: earliestOf(...person.links.map(link => linkFactsOf(link).since)),
    },
    situacaoFuncional: { codigo: works ? '01' : '02', descricao: standingOf(link) },
    RegimeJuridico: intern
      ? { Descricao: 'Lei do Estágio', Sigla: 'Estágio' }
      : { Descricao: 'Regime Jurídico Único', Sigla: 'RJU' },
    CargoEmprego: CargoEmpregoRec({
      Codigo: String(400000 + (Number(link.registration.slice(-5)) % 9000)),
      Denominacao: link.post,
      ...positionAt(link, today().slice(0, 7)),
      JornadaSemanal: `${intern ? 30 : (link.hours ?? 40)} horas`,
    }),
    RegimeJuridicoCargo: {
      Codigo: '1',
      DataInicio: since,
      Descricao: intern ? 'Estágio' : 'Regime Jurídico Único',
    },
    ...postDetail(link, posts[0]!),
    ProvimentosCargo: posts,
    ProvimentosFuncao: functionsOf(link).map(asFunctionItem),
    UnidadeGestaoPessoas: UnidadeFuncionalRec(managingUnitOf(link)),
    UnidadePagadora: asUnit(unit('COPAG'), link),
    OrgaoRequisitante: loanOf(person, link),
    ContaPagamento: asPayAccount(facts.ContaSalario),
    ProximaContaPagamento: asPayAccount(facts.ProximaContaSalario),
    CarteiraTrabalho: { Numero: person.cpf.slice(0, 7), Serie: person.cpf.slice(7), Uf: 'DF' },
    // Whoever entered under labour law had the fund until the change of regime.
    Fgts:
      since < '1990-12-12'
        ? { DataOpcao: since, Banco: 'Banco do Planalto', Conta: person.cpf.slice(2, 10) }
        : undefined,
    Formacao: { Escolaridade: facts.Escolaridade.Descricao, Titulacao: facts.Titulacao.Descricao },
    ValesAlimentacaoRefeicao: mealAllowances
      .of(link.registration)
      .toReversed()
      .map(period =>
        ValeAlimentacaoRefeicaoRec({
          Tipo: 'Auxílio-alimentação',
          DataInicio: period.since,
          DataTermino: period.until ?? (works ? '' : servedUntil(link)),
        }),
      ),
    ProgramaGestao: {
      Situacao: participation?.modality ? 'Participante' : 'Não participa',
      Modalidade: modalities[participation?.modality ?? 0] ?? '',
      DataInicio: participation?.since ?? '',
    },
  })
}
