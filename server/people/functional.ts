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
import { collection, type Kept } from '../runtime/store.ts'
import { cadastroOf } from './cadastro.ts'
import { lastDayOf, linkFactsOf } from './link-facts.ts'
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
/** Functions of the sample people before the story begins. */
function earlier(link: Link): Kept<Appointment>[] {
  if (!link.role) return []
  const role = (Codigo: string, Denominacao: string): FuncaoProvimentoRec => ({
    Codigo,
    Descricao: 'Função Comissionada Executiva',
    Tipo: 'FCE',
    Denominacao,
    UorgExercicio: link.unit.name,
  })
  return [
    {
      id: 2,
      role: role('FCE 1.13', link.role),
      start: '2022-03-14',
      end: '',
      act: 'Portaria nº 418, de 10/03/2022',
      option: OPTION,
    },
    {
      id: 1,
      role: role('FCE 1.10', 'Coordenadora de Cadastro'),
      start: '2018-09-03',
      end: '2022-03-13',
      act: 'Portaria nº 1.207, de 30/08/2018',
      option: OPTION,
    },
  ]
}
/** The functions held under a link, the newest first. */
export const functionsOf = (link: Link) =>
  [...registered.of(link.registration), ...earlier(link)].sort((one, other) =>
    other.start.localeCompare(one.start),
  )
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
  const end = link.status === 'Desligado' ? lastDayOf(link) : ''
  return link.registration.endsWith('0718204')
    ? [item(2, link.post, '1996-01-01'), item(1, 'Auxiliar de Acervos', since, '1995-12-31')]
    : [item(1, link.post, since, end)]
}
/** How one of them was entered and left. */
export function postDetail(link: Link, { Id, DataInicio, DataFim }: ProvimentosCargoItemRec) {
  const year = DataInicio.slice(0, 4)
  const act = `Portaria nº ${100 + (Number(link.registration.slice(-3)) % 800)}/${year}`
  const [Codigo, Descricao] =
    link.status === 'Estagiário'
      ? ['09', 'Termo de compromisso de estágio']
      : Id > 1
        ? ['12', 'Reorganização da carreira']
        : ['01', 'Nomeação por concurso público']
  return {
    DadosEntrada: DadosEntradaRec({
      DataNomeacao: `${year}-01-05` < DataInicio ? `${year}-01-05` : DataInicio,
      DataPosse: DataInicio,
      DiplomaLegal: act,
      DataPublicacao: `${year}-01-05` < DataInicio ? `${year}-01-05` : DataInicio,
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
            Codigo: link.active ? '12' : '02',
            Descricao: link.active ? 'Reorganização da carreira' : 'Exoneração a pedido',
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

/** All that the administration holds of one employment link. */
export function functionalOf(person: Person, link: Link) {
  const facts = cadastroOf(person)
  const { since, unit: code } = linkFactsOf(link)
  const posts = postsOf(link)
  const works = link.status === 'Ativo'
  const intern = link.status === 'Estagiário'
  const participation = participationOf(link)
  return GetFuncionalRestResponseRec({
    DadosBasicos: {
      Nome: person.name,
      Matricula: link.registration.slice(5),
      Orgao: { Codigo: link.agency.code, Nome: link.agency.name },
      Unidade: asUnit(units.find(unit => unit.code === code) ?? link.unit, link),
      DataIngressoOrgao: since,
      DataIngressoServicoPublico: person.links.map(link => linkFactsOf(link).since).sort()[0]!,
    },
    situacaoFuncional: { codigo: works ? '01' : '02', descricao: link.status },
    RegimeJuridico: intern
      ? { Descricao: 'Lei do Estágio', Sigla: 'Estágio' }
      : { Descricao: 'Regime Jurídico Único', Sigla: 'RJU' },
    CargoEmprego: CargoEmpregoRec({
      Codigo: String(400000 + (Number(link.registration.slice(-5)) % 9000)),
      Denominacao: link.post,
      Classe: works ? 'Especial' : '',
      Padrao: works ? 'III' : '',
      JornadaSemanal: intern ? '30 horas' : '40 horas',
    }),
    RegimeJuridicoCargo: { Codigo: '1', DataInicio: since, Descricao: intern ? 'Estágio' : 'Estatutário' },
    ...postDetail(link, posts[0]!),
    ProvimentosCargo: posts,
    ProvimentosFuncao: functionsOf(link).map(asFunctionItem),
    UnidadeGestaoPessoas: UnidadeFuncionalRec(managingUnitOf(link)),
    UnidadePagadora: asUnit(unit('COPAG'), link),
    OrgaoRequisitante: { CodigoOrgaoOrigem: link.agency.code, CodigoOrgaoRequisitante: '' },
    ContaPagamento: asPayAccount(facts.ContaSalario),
    ProximaContaPagamento: asPayAccount(facts.ProximaContaSalario),
    CarteiraTrabalho: { Numero: person.cpf.slice(0, 7), Serie: person.cpf.slice(7), Uf: 'DF' },
    // Whoever entered under labour law had the fund until the change of regime.
    Fgts:
      since < '1990-12-12'
        ? { DataOpcao: since, Banco: 'Banco do Planalto', Conta: person.cpf.slice(2, 10) }
        : undefined,
    Formacao: { Escolaridade: facts.Escolaridade.Descricao, Titulacao: facts.Titulacao.Descricao },
    ValesAlimentacaoRefeicao: works
      ? [ValeAlimentacaoRefeicaoRec({ Tipo: 'Auxílio-alimentação', DataInicio: since })]
      : [],
    ProgramaGestao: {
      Situacao: participation?.modality ? 'Participante' : 'Não participa',
      Modalidade: modalities[participation?.modality ?? 0] ?? '',
      DataInicio: participation?.since ?? '',
    },
  })
}
