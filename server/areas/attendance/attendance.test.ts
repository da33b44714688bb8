import { afterAll, beforeAll, expect, test } from 'vitest'
import { CarregarDia } from '../../../src/areas/attendance/leader/day/contract.ts'
import {
  CarregarDetalhe,
  PostFrequenciaHorariosServidor,
} from '../../../src/areas/attendance/leader/team/contract.ts'
import {
  GetOcorrenciasCompativeis,
  PostFrequenciaOcorrencia,
} from '../../../src/areas/attendance/occurrences/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { holidayOn } from '../../people/holidays.ts'
import { setToday } from '../../runtime/clock.ts'
import { restsOf } from './accounts.ts'
import { changeDay, findDay } from './days.ts'
import './leader/day-answers.ts'
import './leader/team-answers.ts'
import './occurrence-answers.ts'

beforeAll(() => setToday('2027-03-10T12:00'))
afterAll(() => setToday(''))

test.each([
  ['2025-04-18', 'Sexta-feira Santa'],
  ['2026-02-17', 'Carnaval'],
  ['2027-02-08', 'Carnaval'],
  ['2027-03-26', 'Sexta-feira Santa'],
  ['2027-05-27', 'Corpus Christi'],
  ['2027-09-07', 'Independência do Brasil'],
  ['2038-04-23', 'Sexta-feira Santa'],
  ['2027-03-28', undefined],
])('%s: %s', (date, name) => {
  expect(holidayOn(date)).toBe(name)
})

test.each(['2027-02-31', 'amanhã', ''])('nothing is informed for "%s", which no calendar has', async Data => {
  const { status, outputs } = await post(GetOcorrenciasCompativeis, { Data }, await signIn('Sérgio'))
  expect([status, outputs.MensagemErro]).toEqual([200, 'Esta data não existe.'])
})

test.each([
  [
    [150, -120, 150],
    [30, 0, 150],
  ],
  [
    [-60, -30, 70],
    [0, -20, 0],
  ],
  [
    [100, -130, 20],
    [0, -10, 0],
  ],
  [
    [60, 60, -90, 10],
    [0, 30, 0, 10],
  ],
])('of %j there remain %j', (amounts, rests) => {
  expect(restsOf(amounts)).toEqual(rests)
})

const [EXCUSED, FROM_BANK] = [4, 6] as const
test.each<[string, number, number, number, string]>([
  ['08:00 12:00 13:00', 0, EXCUSED, -240, 'Falta a saída'],
  ['08:00 12:00 13:00', 240, EXCUSED, 0, ''],
  ['08:00 12:00 13:00 17:00', 240, EXCUSED, 0, ''],
  ['08:00 12:00 13:00 18:00', 480, EXCUSED, 60, ''],
  ['08:00 12:00 13:00 17:00', 60, FROM_BANK, 60, ''],
  ['', 480, EXCUSED, 0, ''],
  ['', 240, EXCUSED, -240, 'Sem registros'],
])('a day with "%s" and %i minutes of occurrence %i', (times, minutes, kind, balance, lacks) => {
  const { link, date } = { link: person('Sérgio').links[0]!, date: '2027-03-08' }
  const types = ['ENT', 'SIN', 'EIN', 'SAI']
  changeDay(link, date, () => ({
    events: times
      .split(' ')
      .filter(Boolean)
      .map((time, at) => ({ time: `${time}:00`, type: types[at]!, by: 'SRV' })),
    occurrences: minutes ? [{ id: 1, kind, minutes, justification: '', reason: '' }] : [],
  }))
  expect(findDay(link, date)).toMatchObject({ balance, lacks })
})

test('who left early with an excuse is not still at work the day after', async () => {
  const [link, date] = [person('Paulo').links[0]!, '2027-03-09']
  changeDay(link, date, () => ({
    events: [{ time: '08:00:00', type: 'ENT', by: 'SRV' }],
    occurrences: [{ id: 1, kind: EXCUSED, minutes: 480, justification: '', reason: '' }],
  }))
  const { outputs } = await post(CarregarDia, { Data: date }, await signIn('Marina'))
  const day = outputs.Response.Servidores.find(({ Servidor }) => Servidor.Matricula === link.registration)
  expect(day).toMatchObject({ Situacao: 'Consulta médica ou exame', Pendente: false })
})

test('two like occurrences of one day count both', async () => {
  const [link, Data] = [person('Sérgio').links[0]!, '2027-03-08']
  changeDay(link, Data, () => ({ events: [], occurrences: [] }))
  const Request = { IdOcorrenciaCompativel: EXCUSED, Horas: '01:00', Justificativa: 'Exame', Motivo: '' }
  const sergio = await signIn('Sérgio')
  for (const headers of [sergio, sergio])
    expect((await post(PostFrequenciaOcorrencia, { Data, Request }, headers)).outputs.MensagemErro).toBe('')
  expect(findDay(link, Data).balance).toBe(-360)
})

test('the team is at work today, also those who never sign in here', async () => {
  const { Response } = (await post(CarregarDia, {}, await signIn('Cecília'))).outputs
  const present = Response.Servidores.filter(({ Horarios }) => Horarios.Hora_ENT)
  expect(present.length).toBeGreaterThan(10)
  // It is noon.
  for (const { Horarios } of present) expect(Horarios.Hora_SAI).toBe('')
})

test('a schedule that is sent again stands once', async () => {
  const [marina, Matricula] = [await signIn('Marina'), person('Rafael').links[0]!.registration]
  const Horario = { entrada: '09:00', saida: '13:00', saidaIntervalo: '00:00', entradaIntervalo: '00:00' }
  const Request = {
    Horario,
    JornadaEspecialCodigoMotivo: 'OA2',
    JornadaEspecialQuantidadeHoras: '20:00',
  }
  for (const _ of [1, 2]) await post(PostFrequenciaHorariosServidor, { Matricula, Request }, marina)
  const { outputs } = await post(CarregarDetalhe, { Matricula }, marina)
  expect(outputs.Response.HorariosEspeciais.map(({ Jornada }) => Jornada)).toEqual(['20:00'])
})
