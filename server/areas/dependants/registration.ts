import { beneficiosPedidos } from '../../../src/app/dependants/request-kinds.ts'
import { erroDoCpf, isDependenteCompleto, PRE_ESCOLA } from '../../../src/app/dependants/rules.ts'
import { readRows } from '../../../src/app/filing/rows.ts'
import { UnMaskCPF } from '../../../src/app/text/masks.ts'
import { typedDate } from '../../../src/app/text/validation.ts'
import * as correction from '../../../src/areas/dependants/correction/contract.ts'
import * as contract from '../../../src/areas/dependants/registration/contract.ts'
import { getValores, getValorItem } from '../../../src/records/requests/metadata.ts'
import {
  asDraft,
  asListItem,
  findOpen,
  isDecided,
  type Request,
  requestsOf,
  rulesFor,
  type State,
} from '../../filing/store.ts'
import { asDependenteItem, benefits, dependants, dependantsFor, enrol } from '../../people/family.ts'
import type { Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { nextMonth, today } from '../../runtime/clock.ts'
import { kinships, nationalities, possibleBenefits } from './options.ts'

const KIND = 'CDEPE'
const read = (request: Request) => (code: string) => getValorItem(request.metadata, code)
const cpfsIn = ({ metadata }: Request) => getValores(metadata, 'QXCPFDEP').map(UnMaskCPF)
const cpfOf = (request: Request) => cpfsIn(request)[0] ?? ''
const registrations = (person: Person) => requestsOf(person).filter(({ kind }) => kind === KIND)

answer(contract.GetListaDependentesFetch, (_, { person, link }) => {
  const registration = link?.registration ?? ''
  const count = (benefit: '1' | '2') => String(dependantsFor(benefit, registration, today().slice(0, 7)))
  return {
    Response: {
      MsgInformativoInclusao:
        'Para cadastrar alguém, tenha em mãos o CPF e um documento que prove o parentesco.',
      Dependentes: dependants.of(person.cpf).map(dependant => asDependenteItem(dependant, registration)),
    },
    TotalDependente: { QuantidadeImpostoRenda: count('1'), QuantidadeSalarioFamilia: count('2') },
  }
})

answer(contract.CarregarCadastros, (_, { person }) => {
  const all = registrations(person)
  const isNewest = (request: Request, at: number) =>
    !all.slice(0, at).some(newer => newer.state !== 'RASCUNHO' && cpfOf(newer) === cpfOf(request))
  return {
    DependentesComRequerimento: all
      // Of what is over, the last word on each person counts.
      .filter(
        (request, at) => !(isDecided(request) || request.state === 'CANCELADO') || isNewest(request, at),
      )
      .map(request => ({ ...asListItem(request), Cpf: cpfOf(request), Observacao: request.note })),
  }
})

/** Who can't be registered by a request: the person's dependants, and those whom others of these kinds name already. */
export const takenFor = (person: Person, code: number, kinds = [KIND]) =>
  [
    ...dependants.of(person.cpf).map(({ cpf }) => cpf),
    ...requestsOf(person)
      .filter(({ id, kind, state }) => id !== code && kinds.includes(kind) && isUnderWay(state))
      .flatMap(cpfsIn),
  ].join()
const isUnderWay = (state: State) => state === 'EM_ANALISE' || state === 'DEVOLVIDO'
/** A leave for a child brings its registration along. */
const takenForRegistration = (person: Person, code: number) =>
  takenFor(person, code, [KIND, 'QXLICGES', 'QXLICPAT', 'QXLICADO'])

answer(contract.CarregarOpcoes, ({ CodigoRequerimentoInput }, { person }) => ({
  Nacionalidades: nationalities,
  Parentescos: kinships,
  CpfsDependentes: takenForRegistration(person, Number(CodigoRequerimentoInput)),
}))
answer(correction.GetDados, ({ CodigoRequerimentoInput }, { person }) => {
  const { RequerimentoRascunho, AnexosRascunho } = asDraft(findOpen(person, CodigoRequerimentoInput))
  return { RequerimentoRascunhoCDEPE: RequerimentoRascunho, AnexosRascunho }
})

answer(contract.CarregarBeneficios, (_, { person }) => {
  const isWorking = person.links.some(({ status }) => status === 'Ativo')
  return {
    BeneficiosPossiveis: {
      Codigo: '',
      Mensagem: '',
      QtdeFilhos: dependants.of(person.cpf).filter(({ kinship }) => /^Filh/.test(kinship)).length,
      Beneficio: possibleBenefits.filter(
        ({ CodigoBeneficioDependente: code }) => code !== PRE_ESCOLA || isWorking,
      ),
    },
  }
})

/** "Filho(a)" is somebody's daughter or son. */
export const kinshipOf = (name: string, sex: string) =>
  name.replace(/o\(a\)$/, sex === 'Feminino' ? 'a' : 'o')

/** What is granted in part takes effect with the next month. */
export const startOfBenefits = ({ state }: Request) => (state === 'DEFERIDO' ? today() : `${nextMonth()}-01`)

rulesFor([KIND], {
  filed(request, person) {
    const value = read(request)
    const wrong = erroDoCpf(value('QXCPFDEP'), person.cpf, takenForRegistration(person, request.id))
    if (wrong) refuse(wrong)
    if (!whoIs(value('QXCPFDEP'))) refuse('Não encontramos ninguém com este CPF. Confira o número.')
    if (!isDependenteCompleto(value, today())) refuse('Complete os dados do dependente.')
  },
  inPart: ({ metadata }) =>
    readRows(metadata, beneficiosPedidos).some(({ Codigo }) => Codigo !== '5')
      ? 'os benefícios começam no próximo mês'
      : undefined,
  granted(request, person) {
    const value = read(request)
    const since = startOfBenefits(request)
    enrol(person.cpf, {
      cpf: cpfOf(request),
      name: value('QXNOMDEP'),
      birth: typedDate(value('QXDTNASDEP')),
      kinship: kinshipOf(value('QXPARDEP'), value('QXSEXDEP')),
      benefits: readRows(request.metadata, beneficiosPedidos)
        .filter(({ Vinculo }) => person.links.some(link => link.active && link.registration === Vinculo))
        .filter(({ Codigo }) => Codigo !== '5' && Object.hasOwn(benefits, Codigo))
        .map(({ Codigo, Vinculo }) => ({
          code: Codigo as keyof typeof benefits,
          registration: Vinculo,
          since,
        })),
    })
  },
})
