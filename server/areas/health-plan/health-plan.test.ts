import { beforeEach, expect, test, vi } from 'vitest'
import { writeRows } from '../../../src/app/filing/rows.ts'
import { VerificaHabilitaLinkSaudeSuplementar } from '../../../src/app/module.ts'
import * as contract from '../../../src/areas/health-plan/contract.ts'
import { dependentes } from '../../../src/areas/health-plan/request-rows.ts'
import { screen } from '../../../src/runtime/contract.ts'
import { post, signIn } from '../../calls.ts'
import { addDocument } from '../../filing/documents.ts'
import { filledIn } from '../../filing/samples.ts'
import { addRequest, fileRequest, requestsOf } from '../../filing/store.ts'
import '../../frame/module.ts'
import { changeHealthPlan, healthCostOf, healthPlanOf } from '../../people/health.ts'
import { byName } from '../../people/people.ts'
import { taxpayerNamed } from '../../people/taxpayers.ts'
import { setToday } from '../../runtime/clock.ts'
import { reset } from '../../runtime/store.ts'
import { deductionContractsOf } from '../loans/consignations.ts'
import { payslipsOf } from '../pay/payroll.ts'
import { beneficioOf } from './benefit.ts'
import './joining.ts'
import './older.ts'
import './requests.ts'

beforeEach(() => {
  vi.setSystemTime('2026-11-10T12:00')
  setToday('2026-11-10')
  reset()
})

const plan = {
  QXTPSOLPLASAU: 'Adesão',
  QXCNPJOPE: '12.345.678/9012-34',
  OPEPLASAU: 'Horizonte Assistência Médica',
  QXNUMPLASAU: '482.330/19-2',
  PLASACONT: '482.330/19-2 - Horizonte Nacional - Quarto Individual',
  QXDTINIPLASAU: '10/11/2026',
  QXVLMENTIT: '1.234,56',
}
/** Files a request with one document of each of these types. */
function file(
  name: string,
  kind: string,
  values: Record<string, string>,
  types: string[],
  at = 0,
  who: string[] = [],
) {
  const person = byName(name)!
  const people = who.map(name => {
    const { cpf, name: Nome } = taxpayerNamed(name)
    return { Nome, Cpf: cpf, Parentesco: '', Nascimento: '', Mensalidade: '100,00' }
  })
  const attachments = types.map(type => ({ type, document: addDocument(person.cpf, type, `${type}.pdf`).id }))
  const metadata = writeRows(filledIn(values), dependentes, people)
  return fileRequest(
    person,
    addRequest(person, { kind, metadata, attachments, link: person.links[at]!.registration }),
  )
}
function decideBy(name: string, date: string) {
  setToday(date)
  requestsOf(byName(name)!)
}
const line = (name: string, month: number, text: string) =>
  payslipsOf(byName(name)!.links[0]!)
    .find(({ Ano, Mes, IdTipoFolha }) => Ano * 12 + Mes - 1 === 2026 * 12 + month - 1 && IdTipoFolha === 1)
    ?.[text.startsWith('Ress') ? 'Rendimentos' : 'Descontos'].find(({ Nome }) => Nome === text)?.Valor

test.each([
  ['with the open payroll', '2026-11-10', '10/11/2026', '2026-11'],
  ['from the 20th on with the next one', '2026-11-20', '10/11/2026', '2026-12'],
  ['no sooner than asked for', '2026-11-10', '01/02/2027', '2027-02'],
])('a granted plan begins %s', (_, day, QXDTINIPLASAU, first) => {
  setToday(day)
  const { link } = file('Sérgio', 'QXADEPLSAURES', { ...plan, QXDTINIPLASAU }, ['COPLS'])
  decideBy('Sérgio', '2026-11-21')
  expect(beneficioOf(byName('Sérgio')!, link)).toMatchObject({
    Inicio: first,
    Mensalidade: 1234.56,
    Ressarcimento: 518.52,
    DadosPlanoAtual: { PlanoNome: 'Horizonte Nacional - Quarto Individual' },
  })
  expect(healthPlanOf(link, first)).toBeDefined()
  expect(healthPlanOf(link, first === '2027-02' ? '2027-01' : '2026-10')).toBeUndefined()
})

test('a change leaves old payslips as they were, and has a contract of its own', () => {
  const change = { ...plan, QXDTINIPLASAU: '20/11/2026', QXVLMENTIT: '300,00' }
  file('Marina', 'QXPLSAUCNVCTROP', change, ['COPLS'], 0, ['Clara'])
  decideBy('Marina', '2026-12-21')
  expect([10, 11].map(month => line('Marina', month, 'Plano de saúde'))).toEqual([412.9, 400])
  expect([10, 11].map(month => line('Marina', month, 'Ressarcimento do plano de saúde'))).toEqual([
    173.42,
    undefined,
  ])
  const contracts = deductionContractsOf(byName('Marina')!.links[0]!)
  expect(
    contracts
      .filter(({ Rubrica }) => Rubrica === 'Plano de saúde')
      .map(({ NomeConsignatario, IsAtivo }) => [NomeConsignatario, IsAtivo]),
  ).toEqual([
    ['Horizonte Assistência Médica', true],
    ['Vida Plena Saúde', false],
  ])
})

test.each([
  ['Confira a operadora', { ...plan, QXNUMPLASAU: '468.102/13-5' }, []],
  ['Confira a operadora', { ...plan, QXCNPJOPE: '11.111.111/1111-11' }, []],
  ['Informe a sua mensalidade', { ...plan, QXVLMENTIT: '' }, []],
  ['O plano custaria mais do que você recebe', { ...plan, QXVLMENTIT: '50.000,00' }, []],
  ['Você já saiu deste plano', { ...plan, QXTPSOLPLASAU: 'Alteração' }, []],
  ['Confira os dependentes', plan, ['Clara']],
])('a plan is refused: %s', (text, values, who) => {
  expect(() => file('Sérgio', 'QXADEPLSAURES', values, ['COPLS'], 0, who)).toThrow(text)
})

test('whoever asked to leave a plan, or to have one, asks for nothing that would undo it', () => {
  file('Sérgio', 'QXADEPLSAURES', plan, ['COPLS'])
  expect(() => file('Sérgio', 'QXPLSAUCNVCTROP', plan, ['COPLS'])).toThrow('está em análise')
  file('Antônio', 'QXENCPLSAUCNV', { QXDTFIMPLASAU: '10/11/2026' }, ['TECACON'])
  expect(() => file('Antônio', 'QXADEPLSAURES', plan, ['COPLS'])).toThrow('está em análise')
})

test('only whole years are proved, and those of a private plan', () => {
  const toProve = (name: string) =>
    beneficioOf(byName(name)!, byName(name)!.links[0]!.registration).AnosAComprovar
  expect(toProve('Marina')).toEqual(['2025'])
  file('Antônio', 'QXADEPLSAURES', plan, ['COPLS'])
  decideBy('Antônio', '2026-11-21')
  expect(toProve('Antônio')).toEqual([])
  setToday('2027-01-02')
  expect(toProve('Antônio')).toEqual(['2026'])
  expect(toProve('Marina')).toEqual(['2026', '2025'])
})

test('what a year has paid is proved as its own plan was, whatever plan somebody has by now', async () => {
  const change = { ...plan, QXTPSOLPLASAU: 'Alteração', QXDTINIPLASAU: '20/11/2026' }
  file('Marina', 'QXPLSAUCNVCTROP', change, ['COPLS'])
  decideBy('Marina', '2027-01-04')
  const { BeneficioSaude } = (await post(contract.GetDados, {}, await signIn('Marina'))).outputs
  expect([BeneficioSaude.DadosPlanoAtual, BeneficioSaude.PlanosAComprovar]).toMatchObject([
    { NomeInstituicaoRessarc: 'Horizonte Assistência Médica' },
    ['2026', '2025'].map(Ano => ({ Ano, Plano: { NomeInstituicaoRessarc: 'Vida Plena Saúde' } })),
  ])
  expect(file('Marina', 'QXQUIPLSAU', { QXANOPLASAU: '2026' }, ['QXDECQUIT']).state).toBe('EM_ANALISE')
})

test('a year with two operators is proved for both', () => {
  const change = { ...plan, QXTPSOLPLASAU: 'Alteração', QXDTINIPLASAU: '20/11/2026' }
  const { link } = file('Marina', 'QXADEPLSAURES', change, ['COPLS'])
  decideBy('Marina', '2027-01-04')
  expect(beneficioOf(byName('Marina')!, link).PlanosAComprovar).toMatchObject([
    {
      Ano: '2026',
      Plano: { NomeInstituicaoRessarc: 'Horizonte Assistência Médica' },
      OutrasOperadoras: ['Vida Plena Saúde'],
    },
    { Ano: '2025', Plano: { NomeInstituicaoRessarc: 'Vida Plena Saúde' }, OutrasOperadoras: [] },
  ])
  const declarations = ['QXDECQUIT', 'QXDECQUIT']
  expect(file('Marina', 'QXQUIPLSAU', { QXANOPLASAU: '2026' }, declarations).attachments).toHaveLength(2)
})

test('a plan that is about to end does so, also with another child in it', () => {
  const { link } = file('Antônio', 'QXENCPLSAUCNV', { QXDTFIMPLASAU: '10/03/2027' }, ['TECACON'])
  decideBy('Antônio', '2026-11-11')
  changeHealthPlan(link, '2026-12', healthPlanOf(link, '2026-12'))
  expect(['2026-12', '2027-02', '2027-03'].map(month => Boolean(healthPlanOf(link, month)))).toEqual([
    true,
    true,
    false,
  ])
})

test.each([
  ['Marina', 'leaving', contract.GetDadosEncerrar, true],
  ['Marina', 'leaving a suspended plan', contract.GetDadosEncerrarQuitacao, false],
  ['Marina', 'proving', contract.GetDadosQuitacao, true],
  ['Marina', 'proving a suspended plan', contract.GetDadosQuitacaoRegularizacao, false],
  ['Antônio', 'leaving a private plan', contract.GetDadosEncerrar, false],
  ['Antônio', 'proving a private plan', contract.GetDadosQuitacao, false],
])('the first step says whether the form is for this plan: %s, %s', async (name, _, load, fits) => {
  expect((await post(load, {}, await signIn(name))).outputs.Sucesso).toBe(fits)
})

test('a suspended plan pays again once the year is proved, and no other way is open to it', () => {
  const second = byName('Lúcia')!.links[1]!.registration
  const benefit = () => beneficioOf(byName('Lúcia')!, second)
  expect(benefit()).toMatchObject({ SituacaoPlano: 'S', Ressarcimento: 0, AnosAComprovar: ['2024'] })
  const year = { QXANOPLASAU: '2024' }
  expect(() => file('Lúcia', 'QXQUIPLSAUCNPJ', year, ['COPLS', 'COPBA', 'BOBAN'], 1)).toThrow(
    'pede outro formulário',
  )
  expect(() => file('Lúcia', 'QXREGPLSAU', { QXANOPLASAU: '2025' }, ['QXDECQUIT'], 1)).toThrow(
    'Escolha um ano',
  )
  // Another plan, granted for later, doesn't keep this one suspended.
  changeHealthPlan(second, '2027-03', healthPlanOf(second, '2026-11'))
  file('Lúcia', 'QXREGPLSAU', year, ['QXDECQUIT'], 1)
  decideBy('Lúcia', '2026-11-11')
  expect(benefit()).toMatchObject({ SituacaoPlano: 'A', Ressarcimento: 133.94, MotivoSuspensao: '' })
  expect(healthCostOf(healthPlanOf(second, '2026-12'), '2026-12').refund).toBe(133.94)
})

test('who leaves a plan pays no more from the next payroll on', () => {
  file('Antônio', 'QXENCPLSAUCNV', { QXDTFIMPLASAU: '10/11/2026' }, ['TECACON'])
  decideBy('Antônio', '2026-11-21')
  expect([10, 11].map(month => line('Antônio', month, 'Plano de saúde'))).toEqual([688.4, undefined])
  expect(beneficioOf(byName('Antônio')!, byName('Antônio')!.links[0]!.registration).SituacaoPlano).toBe('')
})

test('a child who was born into the plan while a change of it waited stays in it', () => {
  const { link, modified } = file('Helena', 'QXADEPLSAURES', { ...plan, QXTPSOLPLASAU: 'Alteração' }, [
    'COPLS',
  ])
  const present = healthPlanOf(link, '2026-11')!
  const child = { cpf: taxpayerNamed('Alice').cpf, fee: 90 }
  const entered = (date: string) => ({ ...present, dependants: [{ ...child, entered: date }] })
  changeHealthPlan(link, '2026-11', entered(`${modified.slice(0, 10)}T23:00:00`))
  decideBy('Helena', '2026-11-11')
  expect(healthPlanOf(link, '2026-12')).toMatchObject({ fee: 1234.56, dependants: [child] })
})

test('the older form tells the month, and changes the same plan', () => {
  const change = {
    QXFORADEPLASAU: 'Convênio do órgão',
    PLASACONT: 'Completo',
    QXPLAANT: 'Completo',
    QXMESPLASAU: 'dezembro de 2026',
    QXVLMENTIT: '500,00',
  }
  const { link } = file('Helena', 'QXALTPLSAU', change, ['COPLS'])
  decideBy('Helena', '2026-11-11')
  expect(healthPlanOf(link, '2026-11')?.name).toBe('Essencial')
  expect(healthPlanOf(link, '2026-12')).toMatchObject({
    name: 'Completo',
    modality: 'QXPLSAUCNVCTROP',
    fee: 500,
  })
})

test('the older form names no operator for a change: the plan tells whose it is', () => {
  const change = {
    QXFORADEPLASAU: 'Plano que eu contratei',
    OPEPLASAU: 'Vida Plena Saúde',
    PLASACONT: '471.206/14-9 - Horizonte Nacional',
    QXVLMENTIT: '500,00',
  }
  const { link } = file('Helena', 'QXALTPLSAU', change, ['COPLS', 'QXTERMIG'])
  decideBy('Helena', '2026-11-11')
  expect(healthPlanOf(link, '2026-12')).toMatchObject({
    operator: 'Horizonte Assistência Médica',
    name: 'Horizonte Nacional',
  })
})

test.each([
  ['Sérgio', true],
  ['Antônio', true],
  ['Helena', true],
  ['Rafael', false],
  ['João', false],
])('%s has a way to the health plan: %s', async (name, isOpen) => {
  const session = await signIn(name)
  expect(
    (await post(screen('Common.Menu', {}).uses(VerificaHabilitaLinkSaudeSuplementar), {}, session)).outputs,
  ).toEqual({ Habilita: isOpen })
  const { status, outputs: hub } = await post(contract.GetDados, {}, session)
  expect([status, hub?.Sucesso]).toEqual([200, isOpen])
})
