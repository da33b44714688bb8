import { expect, test } from 'vitest'
import { VerificarServidor } from '../../../src/areas/allowances/funeral/contract.ts'
import { Carregar } from '../../../src/areas/allowances/meal/contract.ts'
import * as transport from '../../../src/areas/allowances/transport/contract.ts'
import { AuxilioTransporteRec, PercursoRec } from '../../../src/areas/allowances/transport/records.ts'
import { setValorItem } from '../../../src/records/requests/metadata.ts'
import { person, post, signIn } from '../../calls.ts'
import { filledIn } from '../../filing/samples.ts'
import { addRequest, deleteRequest, fileRequest, requestsOf, updateRequest } from '../../filing/store.ts'
import { functionalOf } from '../../people/functional.ts'
import { inbox } from '../../people/inbox.ts'
import { teamOf } from '../../people/team.ts'
import { setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import { payslipsOf } from '../pay/payroll.ts'
import { deceased } from './deaths.ts'
import './death.ts'
import './funeral.ts'
import './left.ts'
import './meal.ts'
import './relocation.ts'
import './transport.ts'

plantSeeds()
const marina = person('Marina')
const [first, second] = marina.links
/** What a payslip says of these lines. */
function paid(link = first!, month = 1) {
  const payslip = payslipsOf(link).find(({ Ano, Mes }) => Ano === 2027 && Mes === month)!
  return Object.fromEntries(
    [...payslip.Rendimentos, ...payslip.Descontos]
      .filter(({ Nome }) => /auxílio/i.test(Nome))
      .map(({ Nome, Valor }) => [Nome, Valor]),
  )
}

test('a granted transport allowance is paid with the next payslip, under its own link alone', async () => {
  setToday('2027-01-05')
  const headers = await signIn('Marina')
  const save = transport.AuxilioResumo.uses(transport.SalvarRequerimento)
  const ride = PercursoRec({ Modalidade: 'Ônibus', NumeroLinha: '0.110', Tarifa: 7.5 })
  const Request = AuxilioTransporteRec({ ListaPercursosIdaRest: [ride], ListaPercursosVoltaRest: [ride] })
  const saved = await post(save, { Request }, headers)
  const send = () => post(transport.EnviarAuxilio, { Id: saved.outputs.Id }, headers)
  expect((await send()).outputs.MensagemErro).toBe('Favor informar a quantidade de dias por mês.')
  // Another tab begins no second request.
  const days = { ...Request, QuantidadeDiasSelecionado: 10, DescontoContrachequePadrao: 1 }
  const again = await post(save, { Request: days }, headers)
  expect(again.outputs.Id).toBe(saved.outputs.Id)
  expect((await send()).outputs.Sucesso).toBe(true)

  // However late anybody looks.
  setToday('2027-03-05')
  requestsOf(marina)
  expect(paid()).toEqual({
    'Auxílio-alimentação': 1175,
    'Auxílio-transporte': 150,
    'Participação no auxílio-transporte': 100,
  })
  expect(paid(second)).toEqual({ 'Auxílio-alimentação': 1175 })
})

test('a step saves what it has changed, and leaves the rest as another one has saved it', async () => {
  const headers = await signIn('Lúcia')
  const save = transport.AuxilioResumo.uses(transport.SalvarRequerimento)
  const ride = PercursoRec({ Modalidade: 'Ônibus', NumeroLinha: '0.110', Tarifa: 7.5 })
  const there = AuxilioTransporteRec({ ListaPercursosIdaRest: [ride], QuantidadeDiasSelecionado: 20 })
  const { Id } = (await post(save, { Request: there }, headers)).outputs
  // Who is on loan asks for it where they come from.
  const onLoan = await post(save, { Request: there }, headers, person('Lúcia').links[1]!.registration)
  expect(onLoan.outputs.MensagemErro).toContain('de onde você foi cedido')
  const CamposMantidos = ['ListaPercursosIdaRest', 'Id', 'constructor']
  const Request = AuxilioTransporteRec({ Id, CamposMantidos, ListaPercursosVoltaRest: [ride] })
  expect((await post(save, { Request }, headers)).outputs.Id).toBe(Id)
  const { Pedido } = (await post(transport.GetDadosResumo, {}, headers)).outputs
  expect(Pedido).toMatchObject({
    ListaPercursosIdaRest: [ride],
    ListaPercursosVoltaRest: [ride],
    QuantidadeDiasSelecionado: 0,
  })
})

test('who goes on with a draft that was deleted in another tab has it again', async () => {
  const headers = await signIn('Paulo')
  const save = transport.AuxilioResumo.uses(transport.SalvarRequerimento)
  const { Id } = (await post(save, { Request: AuxilioTransporteRec() }, headers)).outputs
  deleteRequest(requestsOf(person('Paulo')).find(({ id }) => id === Id)!)
  const { outputs } = await post(save, { Request: AuxilioTransporteRec({ Id }) }, headers)
  expect(outputs).toMatchObject({ Sucesso: true, Id: Id + 1 })
})

test('a meal allowance is paid up to the month in which it ends', () => {
  setToday('2027-01-06')
  const paulo = person('Paulo')
  // A day to begin on, where one is to end, begins nothing.
  const stray = setValorItem([], 'DTINIALI', '01/01/2020')
  const ending = (date: string) =>
    addRequest(paulo, { kind: 'QXAUXALI', metadata: setValorItem(stray, 'DTFIMALI', date) })
  expect(() => fileRequest(paulo, ending('31/12/2026'))).toThrow('de 01/01/2027 a')
  fileRequest(paulo, ending('31/01/2027'))
  expect(() => fileRequest(paulo, ending('31/01/2027'))).toThrow('ainda não foi decidida')
  setToday('2027-02-06')
  requestsOf(paulo)
  expect(paid(paulo.links[0], 1)).toMatchObject({ 'Auxílio-alimentação': 1175 })
  expect(paid(paulo.links[0], 2)).not.toHaveProperty('Auxílio-alimentação')
  expect(functionalOf(paulo, paulo.links[0]!).ValesAlimentacaoRefeicao).toMatchObject([
    { DataTermino: '2027-01-31' },
  ])
})

test('what is paid once is granted to whoever asks first', async () => {
  const [{ cpf }] = deceased as [(typeof deceased)[0]]
  const look = async () => (await post(VerificarServidor, { Cpf: cpf }, await signIn('Letícia'))).outputs
  expect((await look()).PodeSolicitar).toBe(true)
  const metadata = setValorItem([], 'QXCPFFAL', cpf)
  const claim = addRequest(person('Paulo'), { kind: 'QXAUXFUN', state: 'EM_ANALISE', metadata })
  expect((await look()).Motivo).toContain('Outra pessoa já pediu')
  updateRequest(claim, { state: 'DEFERIDO' })
  expect((await look()).AuxilioJaConcedido).toBe(true)
  deleteRequest(claim)
})

test('one move brings one allowance', () => {
  const lucia = person('Lúcia')
  const attachments = ['CORES', 'PTNOM'].map(type => ({ type, document: 1 }))
  const moveTo = (AJCODEXT: string) => {
    const values = {
      OPREMAJUCUS: 'Remuneração do cargo efetivo',
      OPRECAJ: 'Antes da mudança',
      AJCODEXT,
    }
    return fileRequest(lucia, addRequest(lucia, { kind: 'AJUCUS', metadata: filledIn(values), attachments }))
  }
  moveTo('101')
  expect(() => moveTo('101')).toThrow('por esta mudança')
  moveTo('102')
  expect(moveTo('101').state).toBe('EM_ANALISE')
})

test('a funeral allowance needs a whole phone and a death that can be true', () => {
  const [{ cpf, links }] = deceased as [(typeof deceased)[0]]
  const ask = (changes: Record<string, string>) => {
    const values = {
      QXCPFFAL: cpf,
      DTOBITO: '11/12/2026',
      FUNRELA: 'Filho(a)',
      FUNCPFREQ: person('Letícia').cpf,
      FUNTEL1: '(61) 98765-4321',
      ...changes,
    }
    const metadata = Object.entries(values).reduce(
      (all, [code, value]) => setValorItem(all, code, value),
      [] as ReturnType<typeof setValorItem>,
    )
    const attachments = ['CEOBI', 'NFFUN', 'IDREQ'].map((type, at) => ({ type, document: at + 1 }))
    const leticia = person('Letícia')
    return () => fileRequest(leticia, addRequest(leticia, { kind: 'QXAUXFUN', metadata, attachments }))
  }
  expect(ask({ FUNTEL1: '(61' })).toThrow('número completo')
  expect(ask({ FUNTEL2: '(61) 9' })).toThrow('número completo')
  expect(ask({ DTOBITO: '31/05/1984' })).toThrow('Confira a data')
  expect(links[0]!.since).toBe('1984-06-01')
  // All that is lacking is the account.
  expect(ask({})).toThrow('Confira os dados da conta.')
})

test('a colleague whose death was told belongs to the team up to that day, as all that they held ends with it', async () => {
  setToday('2027-03-10')
  const paulo = person('Paulo')
  const metadata = filledIn({ QXCPFFAL: paulo.cpf, DTOBITO: '08/03/2027' })
  const attachments = [{ type: 'CEOBI', document: 1 }]
  fileRequest(person('João'), addRequest(person('João'), { kind: 'QXCOMFAL', metadata, attachments }))
  const isInTeam = (day?: string) =>
    teamOf({ person: marina, link: first }, day).some(({ person }) => person === paulo)
  setToday('2027-03-11')
  requestsOf(person('João'))
  expect([isInTeam('2027-03-08'), isInTeam('2027-03-09'), isInTeam()]).toEqual([true, false, false])
  expect(inbox.of(marina.cpf).at(-1)!.subject).toBe('Falecimento de Paulo Henrique Lima')
  const { ProvimentosCargo, DadosVacancia, ProgramaGestao } = functionalOf(paulo, paulo.links[0]!)
  expect(ProvimentosCargo[0]!.DataFim).toBe('2027-03-08')
  expect(DadosVacancia.FormaSaida.Descricao).toBe('Falecimento')
  expect(ProgramaGestao.Situacao).toBe('Não participa')
  const { outputs } = await post(Carregar, {}, await signIn('Paulo'))
  expect(outputs.MensagemErro).toBe('O seu vínculo terminou, e com ele este auxílio.')
})
