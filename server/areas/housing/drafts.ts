import { formatDate } from '../../../src/app/text/formats.ts'
import { typedDate } from '../../../src/app/text/validation.ts'
import { isWhole } from '../../../src/areas/housing/address.ts'
import { limitesDaMudanca } from '../../../src/areas/housing/change/date.ts'
import * as records from '../../../src/areas/housing/records.ts'
import { objecaoAoPeriodo } from '../../../src/areas/housing/reimbursement/period.ts'
import * as metadata from '../../../src/areas/housing/request-metadata.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import type { EnderecoRec } from '../../../src/records/requests/places.ts'
import { keepDrafts } from '../../filing/drafts.ts'
import { requestsOf } from '../../filing/store.ts'
import { payOnce, withNextPay } from '../../people/allowances.ts'
import { servedUntil } from '../../people/link-facts.ts'
import type { Link, Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { today } from '../../runtime/clock.ts'
import { limitsOf, nextPeriod } from './period.ts'
import { benefitOf, grantedTo, objectionTo } from './rights.ts'

interface Who {
  person: Person
  link?: Link
}

const texts = {
  AUX: [
    'Não tenho imóvel próprio na cidade onde vou trabalhar.',
    'Ninguém que mora comigo recebe auxílio-moradia.',
    'Não moro em imóvel funcional.',
  ],
  IMV: [
    'O imóvel não é meu nem de quem mora comigo.',
    'O imóvel fica na cidade onde trabalho.',
    'Vou informar qualquer mudança de endereço.',
  ],
}
type Declaracoes = records.MoradiaDeclaracoesRec[]
/** The words are the server's, whatever the app sends. */
const declarations = (kind: keyof typeof texts, confirmed: Declaracoes = []) =>
  texts[kind].map((Descricao, at) => ({
    Id: at + 1,
    Descricao,
    Verificada: confirmed.some(({ Id, Verificada }) => Id === at + 1 && Verificada),
  }))

const address = ({ Endereco }: { Endereco: EnderecoRec }) =>
  !isWhole(Endereco) && 'Informe o endereço completo.'
const amount = ({ ValorMensalPrevisto }: { ValorMensalPrevisto: number }) =>
  !(ValorMensalPrevisto > 0) && 'Informe o valor mensal.'
const confirmed = ({ Declaracoes }: { Declaracoes: Declaracoes }) =>
  !Declaracoes.every(({ Verificada }) => Verificada) && 'Confirme todas as declarações.'
function residents({ Residentes }: { Residentes: records.ResidentesMoradiaRec[] }) {
  const unknown = Residentes.find(({ Cpf }) => whoIs(Cpf)?.status !== 'Regular')
  return unknown && `O CPF de ${unknown.Nome} não está regular.`
}

const outside = ({ min, max }: { min: string; max: string }, ...days: string[]) =>
  days.some(day => day < min || day > max) && `Informe datas de ${formatDate(min)} a ${formatDate(max)}.`

/** Who they are is for the registry to say. */
const registered = (residents: records.ResidentesMoradiaRec[]) =>
  residents.map(resident => {
    const { name: Nome = resident.Nome, birth: DataNascimento = resident.DataNascimento } =
      whoIs(resident.Cpf) ?? {}
    return { ...resident, Nome, DataNascimento }
  })

export const benefit = keepDrafts('AUX', records.PostMoradiaBeneficioRequestRec, {
  metadados: metadata.beneficioEmMetadados,
  refusal: who => objectionTo('AUX', who),
  begin: () => ({ Declaracoes: declarations('AUX') }),
  own: ({ Declaracoes, Residentes }) => ({
    Declaracoes: declarations('AUX', Declaracoes),
    Residentes: registered(Residentes),
  }),
  checks: { MORADIA: draft => amount(draft) || address(draft), RESIDENTES: residents, DECLARACAO: confirmed },
})

const post = ({ link }: Who) => ({
  Orgao: link?.agency.name ?? '',
  Unidade: link?.unit.name ?? '',
  Cargo: link?.post ?? '',
  Funcao: link?.role ?? '',
})
export const property = keepDrafts('IMV', records.GetMoradiaImovelResponseRec, {
  metadados: metadata.imovelEmMetadados,
  refusal: who => objectionTo('IMV', who),
  begin: who => ({
    ...post(who),
    AcessoFormFuncaoOuCargoEnum: who.link?.role ? '' : 'CARGO',
    Declaracoes: declarations('IMV'),
  }),
  own({ AcessoFormFuncaoOuCargoEnum: sent, Declaracoes, Residentes }, who, before) {
    const AcessoFormFuncaoOuCargoEnum = sent || before?.AcessoFormFuncaoOuCargoEnum || ''
    const { Cargo, Funcao, ...place } = post(who)
    const FuncaoOuCargo = { FUNCAO: Funcao, CARGO: Cargo }[AcessoFormFuncaoOuCargoEnum] ?? ''
    return {
      ...place,
      Cargo,
      Funcao,
      AcessoFormFuncaoOuCargoEnum,
      FuncaoOuCargo,
      Declaracoes: declarations('IMV', Declaracoes),
      Residentes: registered(Residentes),
    }
  },
  checks: {
    DADOS_FUNCIONAIS: ({ FuncaoOuCargo }) => !FuncaoOuCargo && 'Diga o que dá direito ao auxílio.',
    RESIDENTES: residents,
    DECLARACAO: confirmed,
    MORADIA: draft => (!draft.TipoImovel && 'Informe o tipo de imóvel.') || amount(draft) || address(draft),
  },
})

/**
 * Where the administration believes that somebody lives, and what that costs a month: what was granted last tells. A move
 * counts from its day on.
 */
export function dwelling({ person, link }: Who) {
  const last = requestsOf(person).find(
    ({ kind, state, link: under, metadata }) =>
      ['AUX', 'IMV', 'MIA'].includes(kind) &&
      state.startsWith('DEFERIDO') &&
      under === link?.registration &&
      typedDate(getValorItem(metadata, 'MORDATA')) <= today(),
  )
  const told = (code: string) => getValorItem(last?.metadata ?? [], code)
  return { Endereco: told('MORENDER'), Valor: told('MORVALOR') }
}
export const change = keepDrafts('MIA', records.PostMoradiaMudancaRequestRec, {
  metadados: metadata.mudancaEmMetadados,
  refusal: who => objectionTo('MIA', who),
  begin: who => ({ Cpf: who.person.cpf, MoradiaOrigem: dwelling(who).Endereco }),
  own: ({ Residentes }, { person }) => ({ Cpf: person.cpf, Residentes: registered(Residentes) }),
  checks: {
    MUDANCA: draft =>
      (!draft.DataMudanca && 'Informe a data da mudança.') ||
      outside(limitesDaMudanca(today()), draft.DataMudanca) ||
      amount(draft),
    MORADIA: address,
    RESIDENTES: residents,
  },
})

/** Rent that is paid back comes with the payslip. */
export const payRent = (registration: string, amount: number) =>
  payOnce(registration, 'Auxílio-moradia', { amount })

type Reimbursement = records.MoradiaRessarcimentoSolicitarRascunhoRestRec
const reimbursementOf = (kind: string) => {
  /** What the person has asked for under this link, refused and given up ones aside. */
  const asked = (who: Who): Reimbursement[] =>
    requestsOf(who.person)
      .filter(
        ({ kind: its, link, state }) =>
          its === kind && link === who.link?.registration && !['INDEFERIDO', 'CANCELADO'].includes(state),
      )
      .map(({ id }) => kept.read(who, id))
  const standing = (who: Who) => asked(who).filter(({ Estado }) => Estado !== 'RASCUNHO')
  const limits = (who: Who) => limitsOf(today(), grantedTo(who), who.link && servedUntil(who.link))
  const kept = keepDrafts(kind, records.MoradiaRessarcimentoSolicitarRascunhoRestRec, {
    metadados: metadata.ressarcimentoEmMetadados,
    refusal: (who: Who) => objectionTo('RCM', who),
    // It comes back every month.
    begin(who: Who): Partial<Reimbursement> {
      const last = asked(who).sort((one, other) => other.DataTermino.localeCompare(one.DataTermino))[0]
      const granted = benefitOf(who)
      const Valor = last?.Valor ?? (granted && benefit.read(who, granted.id).ValorMensalPrevisto)
      return {
        Cpf: who.person.cpf,
        Valor,
        ...nextPeriod(last?.DataTermino, limits(who)),
      }
    },
    own: (_, { person }) => ({ Cpf: person.cpf }),
    next: withNextPay,
    granted({ id, link: registration }, person) {
      const link = person.links.find(each => each.registration === registration)
      payRent(registration, kept.read({ person, link }, id).Valor)
    },
    checks: {
      RESSARCIMENTO: (draft, who) =>
        (!(draft.DataInicio && draft.DataTermino) && 'Informe o período.') ||
        outside(limits(who), draft.DataInicio, draft.DataTermino) ||
        objecaoAoPeriodo(draft, standing(who)) ||
        (!(draft.Valor > 0) && 'Informe o valor pago.'),
    },
  })
  return { ...kept, standing, limits }
}
export const reimbursement = reimbursementOf('RCM')
export const formerReimbursement = reimbursementOf('RCMEX')
