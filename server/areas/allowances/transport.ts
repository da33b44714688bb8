import { problemasDoEndereco } from '../../../src/app/places/address.ts'
import * as contract from '../../../src/areas/allowances/transport/contract.ts'
import {
  CalculaDescontoContracheque,
  problemaDoPercurso,
  problemaDosValores,
  SomaValores,
} from '../../../src/areas/allowances/transport/fares.ts'
import { transporteEmMetadados } from '../../../src/areas/allowances/transport/metadata.ts'
import { AuxilioTransporteRec, PercursoRec } from '../../../src/areas/allowances/transport/records.ts'
import { keepDrafts } from '../../filing/drafts.ts'
import { findRequest, isOpen, requestsOf, startOf } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { transportAllowanceIn, transportAllowances } from '../../people/allowances.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { hasLeft } from '../../people/last-day.ts'
import { nextPaid } from '../../people/pay-months.ts'
import { byName, type Link, type Person } from '../../people/people.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer, answerAction } from '../../runtime/answer.ts'
import { inDays } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'

const KIND = 'QXAUXTRA'
const STANDARD_SHARE = 220

interface Who {
  person: Person
  link?: Link
}
/** Whoever opens the start learns why they can't have it; only the menu leaves it out. */
offer('SolicitarAuxilio', who => !ineligible(who))
function ineligible({ link }: Who) {
  if (link?.onLoanFrom)
    return 'O seu auxílio-transporte vem pelo vínculo de onde você foi cedido. Troque para ele e peça ali.'
  return link?.status === 'Ativo' && !hasLeft(link)
    ? ''
    : 'O auxílio-transporte é para servidores em atividade.'
}

/** There is one request at a time under each link: a second one would take up the rides of the first. */
const own = ({ person, link }: Who) =>
  requestsOf(person).filter(request => request.kind === KIND && request.link === link?.registration)
const openOf = (who: Who) => own(who).find(isOpen)
const waits = (who: Who) => own(who).some(({ state }) => state === 'EM_ANALISE')

const facts = ({ person, link }: Who) => ({
  EnderecoResidencial: cadastroOf(person).Endereco,
  Lotacao: link ? `${link.unit.name}, ${link.agency.name}` : '',
  DescontoContrachequePadrao: STANDARD_SHARE,
})
const inUse = ({ link }: Who) => link && transportAllowanceIn(link.registration, nextPaid())

const paidFor = (draft: AuxilioTransporteRec) => ({
  amount: SomaValores(draft).TotalMes,
  share: CalculaDescontoContracheque(draft.DescontoContrachequePadrao, draft.QuantidadeDiasSelecionado),
})

const rides = (list: PercursoRec[]) => list.map(problemaDoPercurso).find(Boolean)
const transport = keepDrafts(KIND, AuxilioTransporteRec, {
  metadados: transporteEmMetadados,
  refusal: who =>
    ineligible(who) || (waits(who) ? 'A sua solicitação anterior ainda está em análise.' : undefined),
  begin(who): Partial<AuxilioTransporteRec> {
    const running = inUse(who)
    const before = running && transport.load(who, running.request).draft
    return {
      ...facts(who),
      ...(before && {
        EnderecoLotacaoNovo: before.EnderecoLotacaoNovo,
        ListaPercursosIdaRest: before.ListaPercursosIdaRest,
        ListaPercursosVoltaRest: before.ListaPercursosVoltaRest,
        QuantidadeDiasSelecionado: before.QuantidadeDiasSelecionado,
      }),
    }
  },
  own: (_, who) => facts(who),
  checks: {
    ENDERECO: ({ EnderecoLotacaoNovo: at }) =>
      Boolean(at.Cep) && Object.values(problemasDoEndereco(at)).find(Boolean),
    IDA: ({ ListaPercursosIdaRest: list }) =>
      list.length ? rides(list) : 'Inclua ao menos uma condução de ida.',
    VOLTA: ({ ListaPercursosVoltaRest: list }) => rides(list),
    RESUMO: problemaDosValores,
  },
  granted({ id, link: registration }, person) {
    const link = person.links.find(each => each.registration === registration)
    const { draft } = transport.load({ person, link }, id)
    transportAllowances.add(registration, { since: `${nextPaid()}-01`, request: id, ...paidFor(draft) })
  },
})

answer(contract.Carregar, (_, caller) => {
  const { amount = 0, share = 0, since = '' } = inUse(caller) ?? {}
  return {
    Habilitacao: { Motivo: ineligible(caller) },
    Auxilio: { ValorMensal: amount, Desconto: share, DataInicio: since },
    Solicitacoes: startOf(caller, [KIND]),
  }
})

function load(caller: Who, code = 0) {
  const request = code ? findRequest(caller.person, code) : openOf(caller)
  const { draft, ...rest } = transport.load(caller, request?.id ?? 0)
  // The home address may have been corrected since.
  const Pedido = draft.Permissao.length ? { ...draft, ...facts(caller) } : draft
  return { Pedido, ...rest }
}
answer(contract.GetDadosPessoaisFetch, ({ CodigoRequerimentoInput }, caller) =>
  load(caller, Number(CodigoRequerimentoInput) || 0),
)
for (const step of [contract.GetDadosIda, contract.GetDadosResumo]) answer(step, (_, caller) => load(caller))
answer(contract.GetDadosVolta, (_, caller) => {
  const told = load(caller)
  const { ListaPercursosIdaRest, ListaPercursosVoltaRest } = told.Pedido
  return { ...told, ListaPercursosIdaRest, ListaPercursosVoltaRest }
})
answerAction(contract.SalvarRequerimento, ({ Request }, caller) =>
  transport.save(caller, { ...Request, Id: Request.Id || (openOf(caller)?.id ?? 0) }),
)
answer(contract.EnviarAuxilio, ({ Id }, caller) => transport.send(caller, Id))
answer(contract.CarregarEndereco, (_, { person, link }) => registrationOf(person, link))

seed('auxílio-transporte', () => {
  const paulo = byName('Paulo')!
  const ride = PercursoRec({ Modalidade: 'Ônibus', NumeroLinha: '0.147', Tarifa: 5.5 })
  const draft = {
    ...facts({ person: paulo, link: paulo.links[0] }),
    ListaPercursosIdaRest: [ride],
    ListaPercursosVoltaRest: [ride],
    QuantidadeDiasSelecionado: 22,
  }
  const granted = { state: 'DEFERIDO', known: true, ago: 150, text: '<p>Auxílio concedido.</p>' } as const
  transport.plant(paulo, granted, draft)
  const { id, link } = own({ person: paulo, link: paulo.links[0] })[0]!
  transportAllowances.add(link, { since: inDays(-150), request: id, ...paidFor(AuxilioTransporteRec(draft)) })
})
