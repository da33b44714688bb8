import { expect, test } from 'vitest'
import { monthsAfter } from '../../../../src/app/text/days.ts'
import { CarregarConta } from '../../../../src/areas/attendance/accounts/contract.ts'
import {
  DeleteReabertura,
  EnviarReabertura,
  GetDadosListar,
} from '../../../../src/areas/attendance/leader/reopening/contract.ts'
import { CarregarFichas, HomologarFicha } from '../../../../src/areas/attendance/leader/sheets/contract.ts'
import type { Inputs, Operation } from '../../../../src/runtime/contract.ts'
import { person, post, signIn } from '../../../calls.ts'
import { unit } from '../../../people/people.ts'
import { setToday } from '../../../runtime/clock.ts'
import { plantSeeds } from '../../../runtime/store.ts'
import { thisMonth } from '../months.ts'
import '../account-answers.ts'
import { askForTime, deadlineOf } from './deadline.ts'
import './reopening-answers.ts'
import './sheet-answers.ts'

plantSeeds()
const [marina, paulo, beatriz] = ['Marina', 'Paulo', 'Beatriz'].map(
  name => person(name).links[0]!.registration,
) as [string, string, string]
const [current, last, before] = [0, -1, -2].map(months => monthsAfter(thisMonth(), months)) as [
  string,
  string,
  string,
]

async function refusal<O extends Operation>(name: string, operation: O, inputs: Partial<Inputs<O>>) {
  const { outputs } = await post(operation, inputs, await signIn(name))
  return (outputs as Record<string, unknown>).MensagemErro
}
const notLed = 'Esta pessoa não faz parte da sua equipe.'

test.each<[string, string, Operation, object, string]>([
  ['her own sheet', 'Marina', HomologarFicha, { Matricula: marina, Competencia: last }, notLed],
  ['a stranger’s sheet', 'Marina', HomologarFicha, { Matricula: beatriz, Competencia: last }, notLed],
  [
    'a month that runs',
    'Marina',
    HomologarFicha,
    { Matricula: paulo, Competencia: current },
    'depois que o mês',
  ],
  [
    'a closed sheet',
    'Marina',
    HomologarFicha,
    { Matricula: paulo, Competencia: before },
    'já foi homologada',
  ],
  [
    'a sheet without leading',
    'Paulo',
    HomologarFicha,
    { Matricula: paulo, Competencia: last },
    'quem chefia',
  ],
  ['the team without leading', 'Paulo', CarregarFichas, {}, 'quem chefia'],
  [
    'somebody’s account',
    'Paulo',
    CarregarConta,
    { isLider: true, Conta: { NomeConta: 'Banco de horas', Matricula: marina } },
    notLed,
  ],
  [
    'to reopen an open sheet',
    'Marina',
    EnviarReabertura,
    { Matricula: paulo, Competencia: last, Motivo: 'Viagem', IsCiente: true },
    'já está aberta',
  ],
])('the server refuses %s to %s', async (_, name, operation, inputs, text) => {
  expect(await refusal(name, operation, inputs)).toContain(text)
})

test('a request to reopen a sheet that was deleted already is done with', async () => {
  const asked = { Matricula: paulo, Competencia: before, Motivo: 'Viagem', IsCiente: true }
  expect(await refusal('Marina', EnviarReabertura, asked)).toBe('')
  const { outputs } = await post(GetDadosListar, {}, await signIn('Marina'))
  const { Id: id } = outputs.Response.find(({ Motivo }) => Motivo === 'Viagem')!
  for (const _ of ['lost', 'answered']) expect(await refusal('Marina', DeleteReabertura, { id })).toBe('')
})

test('more time holds for its own unit, with those below it, and for the month that was over then', () => {
  const link = person('Cecília').links[0]!
  const deadlines = () => ['CGLOG', 'DITRA', 'CODOC'].map(acronym => deadlineOf(link, unit(acronym)))
  const { code } = unit('CGLOG')
  setToday('2027-03-05')
  askForTime(link, { date: '2027-03-20', reason: 'Viagem', unit: code, asked: '2027-03-05T10:00:00' })
  expect(deadlines()).toEqual(['2027-03-20', '2027-03-20', '2027-03-10'])
  setToday('2027-04-02')
  expect(deadlines()).toEqual(['2027-04-10', '2027-04-10', '2027-04-10'])
  setToday('')
})
