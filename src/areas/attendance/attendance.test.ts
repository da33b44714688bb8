import { expect, test } from 'vitest'
import { diasDaConta } from './accounts/days.ts'
import { semanasDe } from './blocks/calendar.ts'
import { perguntaAntesDe } from './clock/question.ts'
import {
  creditoAConsumir,
  eventosQueFaltam,
  minutosDe,
  minutosTrabalhados,
  proximosEventos,
  relogio,
  segundosTrabalhados,
  timePadding,
} from './hours.ts'
import { FrequenciaEventoItemRec } from './records.ts'

test.each([
  [0, '00:00'],
  [59, '00:59'],
  [60, '01:00'],
  [75, '01:15'],
  [-5, '-00:05'],
  [-75, '-01:15'],
  [6000, '100:00'],
])('%i minutes read %s, and back', (minutes, text) => {
  expect(timePadding(minutes)).toBe(text)
  expect(minutosDe(text)).toBe(minutes)
})

test('what is no amount of hours gives no minutes', () => {
  for (const text of ['', '1', '1:30', '01:60', '01:3', '3d']) expect(minutosDe(text), text).toBeUndefined()
})

test.each([
  ['02:30', '-02:30'],
  ['-02:30', '-02:30'],
  ['3d', '-3'],
  ['0d', '0'],
  ['0', '0'],
  ['00:00', '00:00'],
])('a credit of %s to consume reads %s', (credit, text) => {
  expect(creditoAConsumir(credit)).toBe(text)
})

test.each([
  [1, '00:00:01'],
  [3600, '01:00:00'],
  [360_000, '100:00:00'],
])('after %i seconds the counter shows %s', (seconds, text) => {
  expect(relogio(seconds)).toBe(text)
})

test('hours run from an entry to the next break or exit, and only types that fit may follow', () => {
  const day = [
    ['ENT', '08:00:00', '09:30:00', 5400, ['SIN', 'SAI']],
    ['SIN', '12:00:00', '12:40:00', 14_400, ['EIN']],
    ['EIN', '13:00:00', '13:00:10', 14_410, ['SAI']],
    ['SAI', '17:00:00', '20:00:00', 28_800, []],
  ] as const
  const events: { Tipo: string; Hora: string }[] = []
  expect([segundosTrabalhados(events, '08:00:00'), proximosEventos(events)]).toEqual([0, ['ENT']])
  for (const [Tipo, Hora, now, worked, next] of day) {
    events.push({ Tipo, Hora })
    expect([segundosTrabalhados(events, now), proximosEventos(events)], Tipo).toEqual([worked, next])
  }
})

test.each([
  ['ENT SIN', 'EIN'],
  ['ENT SAI', 'SIN'],
  ['ENT SIN SAI', 'EIN'],
  ['ENT SIN EIN SAI', ''],
])('to a day with %s one can still add: %s', (day, types) => {
  const events = day.split(' ').map(Tipo => ({ Tipo, Hora: '' }))
  expect(eventosQueFaltam(events).join(' ')).toBe(types)
})

test.each([
  ['SIN', 'ENT 08:00', '12:00', undefined],
  ['EIN', 'ENT 08:00 SIN 12:00', '12:00', 'Terminar o intervalo agora?'],
  ['EIN', 'ENT 08:00 SIN 12:00', '12:05', undefined],
  ['SAI', 'ENT 08:00 SIN 12:00 EIN 13:00', '16:59', 'Encerrar o dia agora?'],
  ['SAI', 'ENT 08:00 SIN 12:00 EIN 13:00', '17:00', undefined],
])('whether %s after %s is asked for at %s', (Tipo, day, Hora, title) => {
  const Eventos = [...day.matchAll(/(\w+) ([\d:]+)/g)].map(([, Tipo = '', Hora = '']) => ({
    ...FrequenciaEventoItemRec(),
    Tipo,
    Hora,
  }))
  expect(perguntaAntesDe(Tipo, { Eventos, HorasPrevistas: '08:00' }, Hora)?.title).toBe(title)
})

test('a sheet counts the minutes that it shows', () => {
  const events = [
    { Tipo: 'ENT', Hora: '12:00:41' },
    { Tipo: 'SAI', Hora: '18:00:02' },
  ]
  expect(minutosTrabalhados(events)).toBe(360)
})

test('a day that moved an account more than once tells of all', () => {
  const operacoes = [
    ['2027-03-09', 'Compensação', '-01:00'],
    ['2027-03-09', 'Serviço extra', '02:30'],
    ['2027-03-04', 'Serviço extra', '00:30'],
  ].map(([Data, Descricao, Valor]) => ({
    OperacaoItem: { Data: Data!, Descricao: Descricao!, Valor: Valor! },
    SaldoAnterior: '',
  }))
  expect(diasDaConta(operacoes).map(({ Data, sinal, texto }) => `${Data} ${sinal} ${texto}`)).toEqual([
    '2027-03-09 ± Compensação, -01:00; Serviço extra, 02:30',
    '2027-03-04 + Serviço extra, 00:30',
  ])
})

test('a calendar holds the days of its month, from Sunday to Saturday', () => {
  const weeks = semanasDe('2027-02')
  expect(
    weeks.map(week =>
      week
        .map(day => day.slice(8))
        .join(' ')
        .trim(),
    ),
  ).toEqual([
    '01 02 03 04 05 06',
    '07 08 09 10 11 12 13',
    '14 15 16 17 18 19 20',
    '21 22 23 24 25 26 27',
    '28',
  ])
  expect(semanasDe('2027-03').flat().at(-1)).toBe('')
})
