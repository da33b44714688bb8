import { GetMoradiaPermissao } from '../../../src/app/catalogue/housing-contract.ts'
import * as contract from '../../../src/areas/housing/contract.ts'
import {
  DesistirMoradia,
  type FluxoRessarcimento,
  GravarRessarcimento,
  type inicioDe,
} from '../../../src/areas/housing/flow.ts'
import * as former from '../../../src/areas/housing/former/contract.ts'
import { answerStoredDocuments } from '../../filing/answers.ts'
import {
  asDetail,
  asListItem,
  dispatch,
  findRequest,
  giveUp,
  isOpen,
  type Request,
  requestsOf,
} from '../../filing/store.ts'
import { answer, answerAction, type Caller, refuse } from '../../runtime/answer.ts'
import './discount.ts'
import * as drafts from './drafts.ts'
import { grantedTo, hasHousing, REFUSAL, servicesFor } from './rights.ts'
import './samples.ts'

answerAction(GetMoradiaPermissao, (_, { person }) => {
  // It is about the person: under which link, each request says itself.
  if (!person.links.some(link => hasHousing({ person, link }))) refuse(REFUSAL)
  const Servico = [...new Set(person.links.flatMap(link => servicesFor({ person, link })))]
  return { Response: { Cpf: Number(person.cpf), PermissaoAcesso: true, Servico } }
})

// The homes.

/** Under which codes each flow keeps its kinds. */
const kindsOf = {
  AUX: ['AUX'],
  IMV: ['IMV'],
  MIA: ['MIA', 'MIAEX'],
  RCM: ['RCM', 'RCMEX'],
}
const codesOf = (kind: string) => (Object.hasOwn(kindsOf, kind) ? kindsOf[kind as keyof typeof kindsOf] : [])
const own = ({ person, link }: Pick<Caller, 'person' | 'link'>, kinds: string[]) =>
  requestsOf(person).filter(request => kinds.includes(request.kind) && request.link === link?.registration)

function answerHome({ GetDados, Pesquisar }: ReturnType<typeof inicioDe>) {
  answer(GetDados, (_, caller) => ({
    Recebe: { Desde: grantedTo(caller) ?? '', ...drafts.dwelling(caller) },
    Pendentes: own(caller, Object.values(kindsOf).flat()).filter(isOpen).map(asListItem),
  }))
  answer(Pesquisar, (search, caller) => {
    const found = own(caller, codesOf(search.TipoSolicitacaoSelecionada)).filter(
      ({ id, state, created }) =>
        state !== 'RASCUNHO' &&
        String(id).includes(search.NumeroRessarcimento.trim()) &&
        created.startsWith(search.DataSolicitacao) &&
        created.slice(0, 10) >= search.DataInicioSolicitacao &&
        created.slice(0, 10) <= (search.DataFimSolicitacao || '9999'),
    )
    found.sort((one, other) => other.created.localeCompare(one.created) || other.id - one.id)
    if (search.OrdenacaoSelecionada === 'ANTIGAS') found.reverse()
    return { Processos: found.map(asListItem) }
  })
}
answerHome(contract.inicio)
answerHome(former.inicio)

// The wizards.

for (const load of [
  contract.GetBeneficioP1,
  contract.GetBeneficioP2,
  contract.GetBeneficioP3,
  contract.GetBeneficioP4,
  contract.GetBeneficioP5,
])
  answer(load, ({ Id }, caller) => {
    const { draft, ...rest } = drafts.benefit.load(caller, Id)
    return { Request: draft, ...rest }
  })
for (const load of [contract.GetImovelP1, contract.GetImovelP3, contract.GetImovelP5])
  answer(load, ({ Id }, caller) => {
    const { draft, ...rest } = drafts.property.load(caller, Id)
    return { MoradiaImovelRest: draft, ...rest }
  })
for (const load of [contract.GetImovelP2, contract.GetImovelP4])
  answer(load, ({ Id }, caller) => {
    const { draft, ...rest } = drafts.property.load(caller, Id)
    return { Request: draft, ...rest }
  })
for (const load of [
  contract.GetMudancaP1,
  contract.GetMudancaP2,
  contract.GetMudancaP3,
  contract.GetMudancaP4,
])
  answer(load, ({ Id }, caller) => {
    const { draft, ...rest } = drafts.change.load(caller, Id)
    return { Request: draft, ...rest }
  })

answerAction(contract.GravarBeneficio, ({ Request }, caller) => drafts.benefit.save(caller, Request))
answerAction(contract.GravarImovel, ({ Request }, caller) => drafts.property.save(caller, Request))
answerAction(contract.GravarMudanca, ({ Request }, caller) => drafts.change.save(caller, Request))
answer(contract.SolicitarBeneficio, ({ Id }, caller) => drafts.benefit.send(caller, Id))
answer(contract.SolicitarImovel, ({ Id }, caller) => drafts.property.send(caller, Id))
answer(contract.SolicitarMudanca, ({ Id }, caller) => drafts.change.send(caller, Id))

// The details.

function detail(Tipo: string, { person }: Caller, Id: number) {
  const request = findRequest(person, Id)
  if (!codesOf(Tipo).includes(request.kind)) refuse('Solicitação não encontrada.')
  const { RequerimentoDetalheRestDTO: RequerimentoDetalhe } = asDetail(request).ServicoDetalharRequerimentoDTO
  return {
    pedido: {
      Id: request.id,
      Tipo,
      Permissao: isOpen(request) ? ['EDITAR'] : [],
      Historico: request.dispatches,
    },
    mais: { RequerimentoDetalhe, ObservacaoGestor: request.note },
  }
}
answer(contract.GetBeneficioDetalhe, ({ Id }, caller) => {
  const { pedido, mais } = detail('AUX', caller, Id)
  return { RequestRest: pedido, ...mais }
})
answer(contract.GetImovelDetalhe, ({ Id }, caller) => {
  const { pedido, mais } = detail('IMV', caller, Id)
  return { MoradiaImovelRest: pedido, ...mais }
})
answer(contract.GetMudancaDetalhe, ({ Id }, caller) => {
  const { pedido, mais } = detail('MIA', caller, Id)
  return { MoradiaMudancaFetch: pedido, ...mais }
})

const escaped = (text: string) => text.replace(/[&<]/g, sign => (sign === '&' ? '&amp;' : '&lt;'))
answerAction(DesistirMoradia, ({ Request: { Id, Despacho } }, { person }) => {
  const request: Request = findRequest(person, Id)
  if (!Object.values(kindsOf).flat().includes(request.kind)) refuse('Solicitação não encontrada.')
  const text = Despacho.trim().slice(0, 500)
  const said = dispatch(escaped(text) || 'Você desistiu.', 'Desistência', undefined, person.name)
  giveUp(request, { dispatches: [...request.dispatches, said] })
  return {}
})

// The reimbursement, in both flows.

function answerReimbursement(flow: FluxoRessarcimento, kept: typeof drafts.reimbursement) {
  for (const load of [flow.GetDadosP1, flow.GetDadosP2, flow.GetDadosP3])
    answer(load, ({ Id }, caller) => {
      const { draft, ...rest } = kept.load(caller, Id)
      const { min, max } = kept.limits(caller)
      return {
        Request: draft,
        ...rest,
        Pedidos: kept.standing(caller),
        PrimeiroDia: min,
        UltimoDia: max,
      }
    })
  answer(flow.Solicitar, ({ Id }, caller) => kept.send(caller, Id))
  answer(flow.GetDetalhe, ({ Id }, caller) => {
    const { pedido, mais } = detail('RCM', caller, Id)
    return { MoradiaRessarcimentoProcessosdetalhe: pedido, ...mais }
  })
  answer(flow.GetHistorico, ({ Id }, caller) => ({
    Historico: detail('RCM', caller, Id).pedido.Historico,
    Solicitacoes: own(caller, kindsOf.RCM).map(asListItem),
  }))
  answerStoredDocuments(flow.BuscaDocumentosGed)
}
answerReimbursement(contract.ressarcimento, drafts.reimbursement)
answerReimbursement(former.ressarcimento, drafts.formerReimbursement)
answerAction(GravarRessarcimento, ({ Request }, caller) =>
  (caller.person.formerServant ? drafts.formerReimbursement : drafts.reimbursement).save(caller, Request),
)
