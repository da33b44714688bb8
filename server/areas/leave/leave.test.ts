import { beforeEach, expect, test, vi } from 'vitest'
import { writeRows } from '../../../src/app/filing/rows.ts'
import { criancas } from '../../../src/areas/leave/birth/request-kinds.ts'
import { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../src/records/requests/request.ts'
import { addDocument } from '../../filing/documents.ts'
import { filledIn } from '../../filing/samples.ts'
import { addRequest, fileRequest, giveUp, requestsOf, updateRequest } from '../../filing/store.ts'
import { absences } from '../../people/absences.ts'
import { ownerOf } from '../../people/colleagues.ts'
import { dependants } from '../../people/family.ts'
import { changeHealthPlan, healthPlanOf } from '../../people/health.ts'
import { inbox } from '../../people/inbox.ts'
import { byName } from '../../people/people.ts'
import { taxpayerNamed } from '../../people/taxpayers.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { reset } from '../../runtime/store.ts'
import { emptyYear, storeYear, years } from '../vacation/year.ts'
import './birth.ts'
import './hospital.ts'
import { openLeavesOf } from './leaves.ts'
import './samples.ts'

const marina = byName('Marina')!
vi.setSystemTime('2026-11-25T12:00')
reset()
beforeEach(reset)

const birth = { DTPARAD: '20/11/2026', QXCADDEP: 'Sim' }
const child = (name: string, Codigos: string, Documento: string, Termo = '') => {
  const { cpf, name: Nome, birth: born, sex: Sexo, mother: NomeMae } = taxpayerNamed(name)
  const Nascimento = born.split('-').reverse().join('/')
  return {
    Cpf: cpf,
    Nome,
    Nascimento,
    Sexo,
    NomeMae,
    Parentesco: 'Filho(a)',
    Codigos,
    Beneficios: '',
    Documento,
    Termo,
  }
}
/** A leave with these papers; "#2" is the code of the second. */
function leave(
  kind: string,
  metadata: ListaMetadadoRestDTOItemRec[],
  types: string[],
  { registration } = marina.links[0]!,
) {
  const person = ownerOf(registration)!
  const attachments = types.map((type, at) => ({
    type,
    document: addDocument(person.cpf, type, `${at}.pdf`).id,
  }))
  const coded = JSON.stringify(metadata).replace(/#(\d)/g, (_, at) => String(attachments[at - 1]!.document))
  return addRequest(person, { kind, link: registration, metadata: JSON.parse(coded), attachments })
}
const twins = (...children: ReturnType<typeof child>[]) => writeRows(filledIn(birth), criancas, children)
const plans = () => requestsOf(marina).filter(({ kind }) => kind === 'QXCADCON')

test('each child who shall be in the health plan has a request of its own, decided with the leave', () => {
  const children = twins(child('Alice', '1,3', '#1', '#3'), child('Otávio', '3', '#2', '#4'))
  const request = leave('QXLICGES', children, ['CENAS', 'CENAS', 'QXTERADEPLA', 'QXTERADEPLA'])
  fileRequest(marina, request)
  expect(plans()).toHaveLength(2)
  setToday(inDays(1))
  requestsOf(marina)
  expect(plans().map(({ state }) => state)).toEqual(['DEFERIDO', 'DEFERIDO'])
  // Each is told, and why.
  const letters = inbox.of(marina.cpf).map(({ html }) => html)
  for (const { id, dispatches } of plans()) {
    expect(dispatches.at(-1)!.TextoDespacho).toContain(`como a licença nº ${request.id}`)
    expect(letters).toContainEqual(expect.stringContaining(`Ver a solicitação nº ${id}<`))
  }
  expect(dependants.of(marina.cpf).slice(-2)).toMatchObject([
    { kinship: 'Filha', benefits: [{ code: '1' }, { code: '3' }] },
    { kinship: 'Filho', benefits: [{ code: '3' }] },
  ])
  // The payroll of November is closed by now.
  const inPlan = (month: string) => healthPlanOf(marina.links[0]!.registration, month)?.dependants.length
  expect([inPlan('2026-11'), inPlan('2026-12')]).toEqual([2, 4])
  expect(absences.of(marina.links[0]!.registration).at(-1)).toMatchObject({
    start: '2026-11-20',
    end: '2027-03-19',
  })
})

test('a child whose request for the health plan was given up stays out of it', () => {
  const request = leave('QXLICGES', twins(child('Alice', '1,3', '#1', '#2')), ['CENAS', 'QXTERADEPLA'])
  fileRequest(marina, request)
  giveUp(plans()[0]!)
  setToday(inDays(1))
  requestsOf(marina)
  expect(dependants.of(marina.cpf).at(-1)).toMatchObject({
    name: 'Alice Campos Ribeiro',
    benefits: [{ code: '1' }],
  })
})

test('a leave that is sent again, or given up, leaves no request for the health plan behind', () => {
  const request = leave('QXLICGES', twins(child('Alice', '3', '#1', '#2')), ['CENAS', 'QXTERADEPLA'])
  const sent = fileRequest(marina, request)
  const again = fileRequest(marina, updateRequest(sent, { state: 'DEVOLVIDO', due: '' }))
  const open = () => plans().filter(({ state }) => state === 'EM_ANALISE')
  expect(open()).toHaveLength(1)
  giveUp(again)
  expect(open()).toHaveLength(0)
})

test.each([
  ['Anexe o termo de adesão', 'QXLICGES', twins(child('Alice', '', '#1'), child('Otávio', '3', '#2'))],
  [
    'Anexe o comprovante de Otávio',
    'QXLICGES',
    twins(child('Alice', '3', '#1', '#3'), child('Otávio', '', '')),
  ],
  ['já é sua dependente', 'QXLICGES', twins(child('Davi', '', '#1'))],
  ['Complete os dados', 'QXLICGES', twins(child('Alice', '', '#1'), child('Alice', '', '#2'))],
  ['Complete os dados', 'QXLICGES', filledIn({ DTPARAD: '20/11/2099' })],
  ['Complete os dados', 'QXLICGES', filledIn({ DTPARAD: '20/11/1999' })],
  [
    'nasceu depois',
    'QXLICGES',
    writeRows(filledIn({ ...birth, DTPARAD: '20/02/2026' }), criancas, [child('Alice', '', '#1')]),
  ],
  ['já tinha 18 anos', 'QXLICADO', writeRows(filledIn(birth), criancas, [child('Renata', '', '#1')])],
  ['Complete os dados', 'QXLICGES', filledIn({ DTPARAD: '20/11/2026', QXHOUOBI: 'Sim' })],
  [
    'Complete os dados',
    'QXLICGES',
    filledIn({ DTPARAD: '20/11/2026', QXHOUOBI: 'Sim', QXDTOBI: '19/11/2026' }),
  ],
  ['não é para você', 'QXLICPAT', filledIn({ DTPARAD: '20/11/2026' })],
])('a leave is refused whole: %s', (text, kind, metadata) => {
  const request = leave(kind, metadata, ['CENAS', 'CENAS', 'QXTERADEPLA'])
  expect(() => fileRequest(marina, request)).toThrow(text)
  expect(plans()).toHaveLength(0)
})

test('who has no health plan, or no more, or is leaving it, has no place in one for a child', () => {
  const ask = () => leave('QXLICGES', twins(child('Alice', '1,3', '#1', '#2')), ['CENAS', 'QXTERADEPLA'])
  fileRequest(marina, ask())
  changeHealthPlan(marina.links[0]!.registration, '2026-11')
  setToday(inDays(1))
  requestsOf(marina)
  expect(plans().map(({ state }) => state)).toEqual(['CANCELADO'])
  expect(dependants.of(marina.cpf).at(-1)).toMatchObject({ benefits: [{ code: '1' }] })
  for (const first of ['2026-11', '2027-01']) {
    reset()
    changeHealthPlan(marina.links[0]!.registration, first)
    expect(() => fileRequest(marina, ask())).toThrow('Você não tem plano de saúde neste vínculo')
  }
})

test('a leave is asked for once for each birth, under each link', () => {
  const ask = (day: string) =>
    fileRequest(marina, leave('QXLICGES', filledIn({ DTPARAD: `${day}/11/2026` }), ['CENAS']))
  const { id } = ask('20')
  // Another date, typed by a slip, makes no second birth.
  for (const day of ['20', '19', '21'])
    expect(() => ask(day)).toThrow(`Você já pediu licença para estes dias: solicitação nº ${id}.`)
})

/** The university has granted her leave. */
const [ministry, university] = marina.links
const hospital = (kind: string, link = university, more = {}) =>
  leave(
    kind,
    filledIn({
      QXCODREQLIC: String(requestsOf(marina).find(({ kind }) => kind === 'QXLICGES')!.id),
      DTPARAD: '20/11/2026',
      QXDTINIINT: '19/11/2026',
      QXDTFININT: '24/11/2026',
      QXQTDIAINTPAR: '5',
      ...more,
    }),
    ['QXDECINT', 'CENAS'],
    link,
  )
test('an extension moves the last day once, and a closed leave is not extended', () => {
  const end = () => absences.of(university!.registration).at(-1)!.end
  expect(end()).toBe('2027-03-19')
  const decide = (kind: string) => {
    updateRequest(fileRequest(marina, hospital(kind)), { outcome: 'DEFERIDO', due: '2026-11-25T12:00:00' })
    requestsOf(marina)
  }
  // A vacation that was to begin on one of these days begins after the last one.
  const vacation = ParcelaDeGravacaoAuxRec({ DataInicio: '22/03/2027', NumeroDias: 5, NumeroParcela: '1' })
  storeYear(university!, { ...emptyYear(2031), Parcelas: [vacation] })
  decide('QXPROLICGES')
  expect(inbox.of(marina.cpf).at(-1)!.html).toContain('de 22/03 a 26/03/2027 caem nesta licença')
  decide('QXPROLICGES')
  expect(end()).toBe('2027-03-24')
  const moved = years.of(university!.registration).find(({ Ano }) => Ano === 2031)!
  expect(moved.Parcelas[0]!.DataInicio).toBe('25/03/2027')
  decide('QXENCLICGES')
  expect(() => fileRequest(marina, hospital('QXPROLICGES'))).toThrow('Escolha uma licença concedida.')
})
test.each([
  ['QXLICGES', '2027-03-24'],
  ['QXLICADO', '2027-03-19'],
])('a stay in hospital told with the leave %s has it end on %s', (kind, last) => {
  const stay = { QXHOUINT: 'Sim', QXDTINIINT: '19/11/2026', QXDTFININT: '24/11/2026' }
  const asked = leave(kind, filledIn({ DTPARAD: '20/11/2026', ...stay }), ['CENAS', 'QXDECINT'])
  updateRequest(fileRequest(marina, asked), { outcome: 'DEFERIDO', due: '2026-11-25T12:00:00' })
  requestsOf(marina)
  expect(absences.of(ministry!.registration).at(-1)!.end).toBe(last)
})
test('a leave that ended long ago changes no more', () => {
  const request = hospital('QXPROLICGES')
  setToday('2028-04-01')
  expect(() => fileRequest(marina, request)).toThrow('Escolha uma licença concedida.')
})
test('a leave changes by one request at a time, also while it waits for a correction', () => {
  const first = fileRequest(marina, hospital('QXENCLICGES'))
  const second = hospital('QXENCLICGES')
  const text = `O encerramento desta licença está em análise: solicitação nº ${first.id}.`
  expect(() => fileRequest(marina, second)).toThrow(text)
  expect(() => fileRequest(marina, hospital('QXPROLICGES'))).toThrow(text)
  const returned = updateRequest(first, { state: 'DEVOLVIDO', due: '' })
  expect(() => fileRequest(marina, second)).toThrow('espera pela sua correção')
  giveUp(fileRequest(marina, returned))
  expect(fileRequest(marina, second).state).toBe('EM_ANALISE')
})
test.each([
  ['Escolha uma licença concedida.', byName('Paulo')!.links[0], {}],
  ['Escolha uma licença concedida.', ministry, {}],
  ['Confira as datas', university, { QXDTFININT: '19/11/2026' }],
  ['Confira as datas', university, { QXDTFININT: '20/03/2027' }],
  ['Confira as datas', university, { QXDTINIINT: '19/11/2016' }],
  ['Confira os dias', university, { QXQTDIAINTPAR: '50' }],
])('what a stay in hospital changes is refused: %s', (text, link, wrong) => {
  const request = hospital('QXPROLICGES', link, wrong)
  expect(() => fileRequest(ownerOf(request.link)!, request)).toThrow(text)
})
test('each employer’s leave is offered under its own link alone', () => {
  const offered = marina.links.map(link => openLeavesOf(marina, link.registration).length)
  expect(offered).toEqual([0, 1])
})
