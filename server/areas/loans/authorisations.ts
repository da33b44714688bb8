import * as deductions from '../../../src/areas/loans/deductions/contract.ts'
import * as lending from '../../../src/areas/loans/lenders/contract.ts'
import { PORTABILIDADE } from '../../../src/areas/loans/lenders/records.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { isRunning, loans, paidOf } from '../../people/loans.ts'
import { byName, type Link } from '../../people/people.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { collection, type Kept, seed } from '../../runtime/store.ts'
import { mayAuthorise } from './access.ts'
import { ASSOCIATION, consigneeOf, entities, HEALTH, INSURER, lenders } from './consignees.ts'

interface Authorisation {
  consignee: string
  /** What a lender may do by it; other deductions have no type. */
  type: string
  /** The numbers of the contracts that move to this lender. */
  moves: string[]
  since: string
  cancelled: string
}
/** By registration: whom the person lets take amounts from the pay. */
const authorisations = collection<Authorisation>('autorizacao-consignacao', 5100)

const types = [
  {
    Codigo: '1',
    Descricao: 'Novo empréstimo',
    MensagemAtencao:
      '<p>A instituição poderá ver a sua margem e propor um contrato. <b>Nada é descontado</b> antes de você aceitar o contrato aqui.</p>',
  },
  {
    Codigo: '2',
    Descricao: 'Renegociação',
    MensagemAtencao:
      '<p>A instituição poderá trocar um contrato que você tem com ela por outro, com novo prazo e nova parcela.</p>',
  },
  {
    Codigo: PORTABILIDADE,
    Descricao: 'Portabilidade',
    MensagemAtencao:
      '<p>Os contratos que você marcar passam para a instituição escolhida. <b>Confira o custo total</b> antes de mudar.</p>',
    Portabilidade: true,
  },
]
const typeName = (type: string) => types.find(({ Codigo }) => Codigo === type)?.Descricao ?? ''

const asItem = ({ id, consignee, type, since, cancelled }: Kept<Authorisation>) => ({
  Id: id,
  Consignatario: consigneeOf(consignee)!,
  Tipo: typeName(type),
  DataAutorizacao: since,
  DataCancelamento: cancelled,
})
const listOf = ({ link }: Caller, ofLenders: boolean) =>
  authorisations
    .of(link!.registration)
    .filter(({ type }) => Boolean(type) === ofLenders)
    .reverse()
const active = ({ cancelled }: Authorisation) => !cancelled

function authorise({ person, link }: Caller, consignee: string, type = '', moves: string[] = []) {
  mayAuthorise(person)
  const same = authorisations
    .of(link!.registration)
    .find(each => active(each) && each.consignee === consignee && each.type === type)
  if (same) refuse(`${consigneeOf(consignee)!.Nome} já tem esta autorização.`)
  authorisations.add(link!.registration, { consignee, type, moves, since: today(), cancelled: '' })
  return {}
}
function cancel({ link }: Caller, id: number, ofLenders: boolean) {
  const found = authorisations.get(link!.registration, id)
  if (!found || !active(found) || Boolean(found.type) !== ofLenders)
    return refuse('Esta autorização já não está em vigor.')
  authorisations.change(link!.registration, { ...found, cancelled: today() })
  return {}
}

/** Loans of which something has been paid can move to another lender, and to one only. */
function portable({ registration }: Link) {
  const promised = authorisations
    .of(registration)
    .filter(active)
    .flatMap(({ moves }) => moves)
  return loans
    .of(registration)
    .filter(loan => isRunning(loan) && paidOf(loan) > 0 && !promised.includes(loan.number))
}

answer(lending.CarregarCadastro, (_, { person, link }) => {
  const { EmailInstitucional, EmailPessoal } = cadastroOf(person)
  return {
    TiposConsignacao: types.map(type => ({ Portabilidade: false, ...type })),
    Consignatarios: lenders,
    ContratosPortabilidade: portable(link!).map(loan => ({
      Cnpj: Number(loan.lender),
      NomeConsignatario: consigneeOf(loan.lender)?.Nome ?? '',
      Numero: loan.number,
      ValorParcela: loan.instalment,
      ParcelasRestantes: loan.of - paidOf(loan),
      IsSelecionado: false,
    })),
    EmailInstitucional,
    EmailPessoal,
  }
})
answer(lending.AutorizarConsignatario, ({ TipoConsignacao, Request }, caller) => {
  mayAuthorise(caller.person)
  const lender = lenders.find(({ Cnpj }) => Cnpj === Request.Consignatario.Cnpj)
  if (!lender || !typeName(TipoConsignacao)) return refuse('Escolha o tipo de consignação e a instituição.')
  if (TipoConsignacao !== PORTABILIDADE) return authorise(caller, lender.cnpj, TipoConsignacao)
  if (!Request.Contratos.length) return refuse('Obrigatório selecionar um contrato.')
  const movable = portable(caller.link!).filter(loan => loan.lender !== lender.cnpj)
  for (const { Cnpj, Numero } of Request.Contratos)
    if (!movable.some(loan => Number(loan.lender) === Cnpj && loan.number === Numero))
      refuse(`O contrato ${Numero} não pode mais ir para ${lender.Nome}.`)
  const moves = Request.Contratos.map(({ Numero }) => Numero)
  return authorise(caller, lender.cnpj, TipoConsignacao, moves)
})
answer(lending.CarregarConsulta, ({ DropdAutorizadas }, caller) => ({
  ConsignatariasAutorizadasFetch: listOf(caller, true)
    .filter(
      each =>
        !['ATIVAS', 'CANCELADAS'].includes(DropdAutorizadas) ||
        active(each) === (DropdAutorizadas === 'ATIVAS'),
    )
    .map(asItem),
}))
answer(lending.CarregarCancelamento, (_, caller) => ({
  ConsignatariasAutorizadasFetch: listOf(caller, true).filter(active).map(asItem),
}))
answer(lending.CancelarAutorizacao, ({ Request }, caller) => cancel(caller, Request.Id, true))

answer(deductions.CarregarCadastro, (_, caller) => {
  const authorised = listOf(caller, false)
    .filter(active)
    .map(({ consignee }) => consignee)
  return { Consignatarios: entities.filter(({ cnpj }) => !authorised.includes(cnpj)) }
})
answer(deductions.AutorizarDesconto, ({ Cnpj }, caller) => {
  const entity = entities.find(entity => entity.Cnpj === Cnpj)
  return entity ? authorise(caller, entity.cnpj) : refuse('Escolha a entidade.')
})
answer(deductions.CarregarConsulta, (_, caller) => ({
  AutorizacoesDoConsignatarioFetch: listOf(caller, false).map(asItem),
}))
answer(deductions.CarregarCancelamento, (_, caller) => ({
  AutorizacoesDoConsignatarioFetch: listOf(caller, false).filter(active).map(asItem),
}))
answer(deductions.CarregarReativacao, (_, caller) => ({
  AutorizacoesDoConsignatarioFetch: listOf(caller, false)
    .filter(each => !active(each))
    .map(asItem),
}))
answer(deductions.CancelarAutorizacao, ({ Request }, caller) => cancel(caller, Request.Id, false))
answer(deductions.RestabelecerAutorizacao, ({ Request }, caller) => {
  mayAuthorise(caller.person)
  const { registration } = caller.link!
  const found = authorisations.get(registration, Request.Id)
  if (!found || active(found) || found.type) return refuse('Esta autorização já está em vigor.')
  const again = listOf(caller, false).find(each => active(each) && each.consignee === found.consignee)
  if (again) return refuse(`${consigneeOf(found.consignee)!.Nome} já tem uma autorização em vigor.`)
  authorisations.change(registration, { ...found, since: today(), cancelled: '' })
  return {}
})

seed('autorizações de consignação', () => {
  const add = (of: string, consignee: string, type: string, since: number, cancelled = 0) =>
    authorisations.add(byName(of)!.links[0]!.registration, {
      consignee,
      type,
      moves: [],
      since: inDays(-since),
      cancelled: cancelled ? inDays(-cancelled) : '',
    })
  add('Marina', '32547698000156', '1', 2700, 1580)
  add('Marina', '11222333000181', '1', 970)
  add('Marina', '43658709000191', '1', 12)
  add('Marina', HEALTH, '', 2130)
  add('Marina', INSURER, '', 1460, 410)
  add('Marina', ASSOCIATION, '', 95)
  add('Antônio', '21436587000156', '1', 1290)
  add('Antônio', HEALTH, '', 2130)
  add('Sérgio', '32547698000156', '1', 20)
})
