import { beforeAll, expect, test } from 'vitest'
import { erroDeRepetida } from '../../../src/areas/leave/days.ts'
import { GetDadosPasso1 } from '../../../src/areas/leave/training/contract.ts'
import {
  CarregarFerias,
  CarregarProgramacaoFerias,
  ProgramarFerias,
} from '../../../src/areas/vacation/contract.ts'
import {
  ParcelaDeGravacaoAuxRec,
  ParcelaFeriasGravarProgramacaoRec,
} from '../../../src/areas/vacation/records.ts'
import { person, post, signIn } from '../../calls.ts'
import { filledIn } from '../../filing/samples.ts'
import { addRequest, fileRequest } from '../../filing/store.ts'
import { absences } from '../../people/absences.ts'
import { inbox } from '../../people/inbox.ts'
import { setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import '../leave/training.ts'
import { payslipsOf } from '../pay/payroll.ts'
import './answers.ts'
import { putOff, toldPutOff } from './put-off.ts'
import { emptyYear, situation, storeYear, years } from './year.ts'

const linkOf = (name: string) => person(name).links[0]!
/** Asks for a year's vacation in one piece. */
async function ask(
  name: string,
  Ano: number,
  vacation: Partial<ReturnType<typeof ParcelaFeriasGravarProgramacaoRec>>,
) {
  const Parcelas = [ParcelaFeriasGravarProgramacaoRec(vacation)]
  const Request = { GrMatricula: linkOf(name).registration, Ano, Parcelas }
  return (await post(ProgramarFerias, { Request }, await signIn(name))).outputs
}
beforeAll(() => {
  setToday('2027-01-04')
  plantSeeds()
})

test('who sells ten days of a vacation has the money with the payslip of its first month', async () => {
  const asked = await ask('Marina', 2028, { DataInicio: '06/03/2028', NumeroDias: 20, AbonoPecuniario: true })
  expect(asked.MensagemErro).toBe('')
  setToday('2028-04-22')
  const sold = payslipsOf(linkOf('Marina')).flatMap(({ Ano, Mes, Rendimentos }) =>
    Rendimentos.filter(({ Nome }) => Nome.startsWith('Abono')).map(({ Nome, Valor }) => [
      Ano,
      Mes,
      Nome,
      Valor,
    ]),
  )
  expect(sold).toEqual([[2028, 3, 'Abono pecuniário de 2028', 4590.94]])
})

test('no day is granted twice', async () => {
  setToday('2027-01-06')
  const [marina, { registration }] = [person('Marina'), linkOf('Marina')]
  absences.add(registration, { group: 'FILHO', start: '2028-05-02', end: '2028-08-29' })
  const within = await ask('Marina', 2028, { DataInicio: '10/07/2028', NumeroDias: 30 })
  expect(within.MensagemErro).toContain('De 02/05/2028 a 29/08/2028 você já tem “Licença por nascimento')
  const training = filledIn({ QXDTINICAP: '20/03/2028', QXDTFIMCAP: '31/03/2028', QXJUSCAP: 'Estudo.' })
  expect(() => fileRequest(marina, addRequest(marina, { kind: 'QXLICCAP', metadata: training }))).toThrow(
    'De 06/03/2028 a 25/03/2028 você já tem “Férias”',
  )
  // The first step says the same as soon as the days are typed.
  const { Pedidas } = (await post(GetDadosPasso1, {}, await signIn('Marina'))).outputs
  expect(erroDeRepetida(Pedidas, '2028-03-20', '2028-03-31')).toContain('você já tem “Férias”')
})

test('where nobody decides, a vacation isn’t approved over a leave that was granted since', async () => {
  setToday('2027-01-06')
  expect((await ask('Lúcia', 2028, { DataInicio: '03/04/2028', NumeroDias: 30 })).MensagemErro).toBe('')
  absences.add(linkOf('Lúcia').registration, {
    group: 'CAPACITACAO',
    start: '2028-04-10',
    end: '2028-04-14',
  })
  setToday('2027-01-07')
  const { Response } = (await post(CarregarFerias, {}, await signIn('Lúcia'))).outputs
  expect(Response.Atuais.find(({ Ano }) => Ano === 2028)!.Parcelas).toEqual([])
  expect(Response.Mensagens.join()).toContain('De 10/04/2028 a 14/04/2028 você já tem')
})

test('who has been paid for ten days doesn’t take them', async () => {
  setToday('2027-01-06')
  const sold = { DataInicio: '25/03/2027', NumeroDias: 20, AbonoPecuniario: true }
  expect((await ask('Cecília', 2027, sold)).MensagemErro).toBe('')
  setToday('2027-03-20')
  const whole = { DataInicio: '02/08/2027', NumeroDias: 30 }
  expect((await ask('Cecília', 2027, whole)).MensagemErro).toContain('já foi pago')
  expect((await ask('Cecília', 2027, { ...whole, NumeroDias: 20, AbonoPecuniario: true })).MensagemErro).toBe(
    '',
  )
})

test('a leave puts off the vacations that would begin in it, also what is only asked for', () => {
  setToday('2027-01-06')
  const link = linkOf('Cecília')
  const parcela = (DataInicio: string, Codigo: 'S' | 'H', NumeroParcela = '1') =>
    ParcelaDeGravacaoAuxRec({ DataInicio, NumeroDias: 10, NumeroParcela, SituacaoParcela: situation(Codigo) })
  const second = parcela('20/05/2031', 'H', '2')
  storeYear(link, {
    ...emptyYear(2031),
    Parcelas: [parcela('05/05/2031', 'S'), second],
    asked: { at: '2027-01-06T12:00:00', before: [parcela('28/04/2031', 'H'), second] },
  })
  const leave = { start: '2031-04-20', end: '2031-05-12' }
  expect(toldPutOff(link, leave)).toContain(
    'Suas férias de 28/04 a 07/05/2031 caem nesta licença e passam para 30/05 a 08/06/2031.',
  )
  putOff(link, leave)
  const { asked, Parcelas } = years.of(link.registration).find(({ Ano }) => Ano === 2031)!
  const days = (parcelas: typeof Parcelas) => parcelas.map(({ DataInicio, DataFim }) => [DataInicio, DataFim])
  expect(days(asked!.before)).toEqual([
    ['30/05/2031', '08/06/2031'],
    ['20/05/2031', ''],
  ])
  expect(days(Parcelas)).toEqual([
    ['09/06/2031', '18/06/2031'],
    ['20/05/2031', ''],
  ])
  expect(toldPutOff(link, leave)).toBe('')
  // A few days don't move what has begun; a leave that has all of its days does.
  setToday('2031-05-23')
  const since = (end: string) => toldPutOff(link, { start: '2031-05-18', end })
  expect([since('2031-05-22'), since('2031-09-14')]).toEqual(['', expect.stringContaining('20/05 a 29/05')])
})

test('what a leader leaves too long comes to nothing, and both are told so', async () => {
  setToday('2027-01-04')
  expect((await ask('Paulo', 2027, { DataInicio: '01/03/2027', NumeroDias: 30 })).MensagemErro).toBe('')
  setToday('2027-03-05')
  const { Response } = (await post(CarregarFerias, {}, await signIn('Paulo'))).outputs
  expect(Response.Mensagens).toEqual([
    'Sua chefia não decidiu a tempo sobre a programação das férias de 2027. Escolha outros dias.',
  ])
  for (const [name, about] of [
    ['Paulo', '2027'],
    ['Marina', 'Paulo'],
  ] as const)
    expect(inbox.of(person(name).cpf)).toContainEqual(
      expect.objectContaining({ sent: '2027-03-01T00:00:00', subject: expect.stringContaining(about) }),
    )
})

test('a vacation that no longer fits into its year can be taken in the next', async () => {
  const last = async () =>
    (await post(CarregarProgramacaoFerias, { Ano: 2029 }, await signIn('Marina'))).outputs.Response.UltimoDia
  setToday('2029-12-01')
  expect(await last()).toBe('2029-12-31')
  setToday('2029-12-02')
  expect(await last()).toBe('2030-12-31')
  expect((await ask('Marina', 2029, { DataInicio: '10/12/2029', NumeroDias: 30 })).MensagemErro).toBe('')
})
