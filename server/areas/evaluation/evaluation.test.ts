import { beforeEach, expect, test } from 'vitest'
import { daysAfter } from '../../../src/app/text/days.ts'
import { person } from '../../calls.ts'
import { colleagues } from '../../people/colleagues.ts'
import { inbox } from '../../people/inbox.ts'
import { endOn } from '../../people/last-day.ts'
import { changeLink } from '../../people/link-facts.ts'
import { unit } from '../../people/people.ts'
import { inDays, setToday, today } from '../../runtime/clock.ts'
import { reset } from '../../runtime/store.ts'
import { cyclesOf } from './calendar.ts'
import { conclude, contestable, contestOf, fileContest, saveItem, settledOf } from './contest/contests.ts'
import { hasFile, keepFile } from './contest/files.ts'
import { change, evaluationOf, goalsOf } from './evaluations.ts'
import { indications, ratedBy, roleOf, type Servant } from './raters.ts'
import { resultOf } from './result.ts'
import { weigh } from './weigh.ts'

const who = (name: string, at = 0): Servant => ({ person: person(name), link: person(name).links[at]! })
const [marina, paulo, sergio] = [who('Marina'), who('Paulo'), who('Sérgio')]
const cycle = (number: number, of = marina) => cyclesOf(of.link).find(each => each.number === number)!

beforeEach(() => {
  setToday('')
  reset()
})

test.each<[[number | undefined, number][], number | undefined]>([
  // A third each would add up to 99.99.
  [
    [
      [100, 1],
      [100, 1],
      [100, 1],
    ],
    100,
  ],
  [
    [
      [78.5, 3],
      [92, 5],
      [100, 2],
    ],
    89.55,
  ],
  // What nobody has graded counts nothing.
  [
    [
      [80, 5],
      [undefined, 3],
      [60, 1],
    ],
    76.67,
  ],
  [[[undefined, 1]], undefined],
  [[[0, 1]], 0],
])('%j has the mean %s, to which its lines add up', (lines, total) => {
  const found = weigh(lines.map(([value, weight]) => ({ value, weight })))
  expect(found.total).toBe(total)
  const sum = found.shares.reduce<number>((all, share) => all + (share ?? 0), 0)
  expect(Number(sum.toFixed(2))).toBe(total ?? 0)
})

test.each(['', '2028-02-29', '2031-12-31'])('some cycle is in each phase on the day "%s"', date => {
  if (date) setToday(date)
  const phases = cyclesOf(marina.link).map(({ phase }) => phase.code)
  expect(phases.slice(0, 5)).toEqual(['METAS', 'AVALIACAO', 'RECONSIDERACAO', 'RECONSIDERACAO', 'ENCERRADO'])
  const phase = cycle(cyclesOf(marina.link)[0]!.number).phase
  expect([phase.start <= today(), phase.end >= today()]).toEqual([true, true])
})

test('everybody knows whom they rate, and as what', () => {
  expect([roleOf(marina, paulo, 13), roleOf(paulo, marina, 13)]).toEqual(['CHEFIA', 'SUBORDINADO'])
  expect([roleOf(paulo, sergio, 13), roleOf(sergio, paulo, 13)]).toEqual(['PAR', 'PAR'])
  expect(roleOf(who('Marina', 1), paulo, 13)).toBeUndefined()
  expect(roleOf(paulo, who('Beatriz'), 13)).toBeUndefined()
  expect(ratedBy(paulo, 'PAR', 13)).toHaveLength(2)
  indications.add(sergio.link.registration, { cycle: 13, peer: paulo.link.registration, indicated: false })
  expect([roleOf(paulo, sergio, 13), roleOf(paulo, sergio, 12)]).toEqual([undefined, 'PAR'])
})

test('whoever moves or dies changes no result that is there, and is rated no more', () => {
  const results = () => [marina, paulo, sergio].map(servant => resultOf(servant, cycle(12, servant)).total)
  const before = results()
  changeLink(paulo.link, { unit: unit('CGLOG').code })
  // It was over a while before anybody told of it.
  endOn(sergio.link.registration, inDays(-120))
  expect(results()).toEqual(before)
  const roles = (rated: Servant) => [12, 13].map(number => roleOf(marina, rated, number))
  expect([roles(paulo), roles(sergio)]).toEqual([
    ['CHEFIA', undefined],
    ['CHEFIA', undefined],
  ])
})

test('people who never sign in have an evaluation like all others, and interns have none', () => {
  const colleague = { person: colleagues[0]!, link: colleagues[0]!.links[0]! }
  expect(resultOf(colleague, cycle(12, colleague)).total).toBeGreaterThan(50)
  expect(() => evaluationOf(who('Rafael'), cycle(12))).toThrow('servidores em atividade')
  const plans = (servant: Servant) => evaluationOf(servant, cycle(14, servant)).plans.length
  expect([plans(paulo), plans(who('Lúcia')), plans(who('Lúcia', 1))]).toEqual([1, 2, 1])
  expect(goalsOf(evaluationOf(sergio, cycle(14)))).toEqual([])
})

test('a factor that nobody has graded has no grade, and no zero', () => {
  const evaluation = evaluationOf(paulo, cycle(13))
  expect(resultOf(paulo, cycle(13)).factorsBy('AUTO')[0]!.stars).toBeUndefined()
  change(paulo, evaluation, ({ ratings }) =>
    ratings.push({
      role: 'AUTO',
      by: paulo.link.registration,
      goals: {},
      factors: { 1: { note: 4, why: '' } },
    }),
  )
  const [first, second] = resultOf(paulo, cycle(13)).factorsBy('AUTO')
  expect([first!.stars, first!.share, second!.stars, second!.share]).toEqual([4, 80, undefined, undefined])
})

test('of what is granted the result changes, and what is not can be appealed', () => {
  const before = resultOf(paulo, cycle(12))
  const [goal] = before.goals
  const propose = (goal: boolean, id: number, proposed: number, appeal = false) =>
    saveItem(paulo, cycle(12), appeal, { goal, id, proposed, why: 'Faltou contar.', file: 0 })
  expect(() => fileContest(paulo, cycle(12), false)).toThrow('ao menos uma nota')
  // 7.85 is a slip for 78.5 or more: once granted, it would stay.
  for (const slip of [goal!.value!, 7.85])
    expect(() => propose(true, goal!.goal.id, slip)).toThrow('maior que a atual')
  expect(() => propose(false, 2, 1)).toThrow('maior que a atual')
  const highest = before.goals.find(({ value }) => value === 100)!.goal.id
  expect(() => propose(true, highest, 100)).toThrow('não pode mais')
  propose(true, goal!.goal.id, 99.5)
  propose(false, 2, 5)
  fileContest(paulo, cycle(12), false)
  expect(contestable(paulo, cycle(12), evaluationOf(paulo, cycle(12)), false)).toEqual([])
  expect(() => propose(false, 3, 5)).toThrow('não pode mais')

  const decision = { opinion: '', by: 'Marina', at: '' }
  conclude(paulo, cycle(12), false, ({ goal, before, proposed }) => ({
    ...decision,
    granted: goal,
    note: goal ? proposed : before,
  }))
  const after = resultOf(paulo, cycle(12))
  expect([after.goals[0]!.value, after.total! > before.total!]).toEqual([99.5, true])
  expect(after.factorsBy('CHEFIA')).toEqual(before.factorsBy('CHEFIA'))
  const evaluation = evaluationOf(paulo, cycle(12))
  expect(contestOf(evaluation, false)!.state).toBe('DEF')
  expect(contestable(paulo, cycle(12), evaluation, true)).toMatchObject([{ goal: false, id: 2 }])
  setToday(inDays(400))
  expect(contestable(paulo, cycle(12), evaluation, true)).toEqual([])
})

test('what was never sent goes with its files at the deadline, and the servant hears of it', () => {
  const [file, other] = ['prova.pdf', 'outra.pdf'].map(filename =>
    keepFile(paulo, { Arquivo: btoa('%PDF-1.7'), filename, extensao: 'pdf' }),
  )
  const why = 'Faltou contar.'
  saveItem(paulo, cycle(12), false, { goal: false, id: 1, proposed: 5, why, file: file! })
  const { end } = cycle(12).phases[2]!
  const left = (date: string) => {
    setToday(date)
    return [settledOf(paulo, cycle(12)).contests.length, hasFile(paulo, file!), hasFile(paulo, other!)]
  }
  expect([left(end), left(daysAfter(end, 9))]).toEqual([
    [1, true, true],
    [0, false, true],
  ])
  const told = inbox.of(paulo.person.cpf).filter(({ subject }) => subject.includes('prazo encerrado'))
  expect(told.map(({ sent }) => sent)).toEqual([`${daysAfter(end, 1)}T00:00:00`])
})

test('the administration answers the next day, a leader until the cycle ends', () => {
  const stateOf = (servant: Servant) => contestOf(settledOf(servant, cycle(12)), false)!.state
  for (const servant of [marina, paulo]) {
    saveItem(servant, cycle(12), false, { goal: false, id: 1, proposed: 5, why: 'Faltou contar.', file: 0 })
    fileContest(servant, cycle(12), false)
  }
  const states = (days: number) => {
    setToday(days ? inDays(days) : '')
    return [marina, paulo].map(stateOf)
  }
  expect(states(0)).toEqual(['ANA', 'ANA'])
  expect(states(1)).toEqual(['DEF', 'ANA'])
  expect(states(400)).toEqual(['DEF', 'SAN'])
  const told = ({ person }: Servant) => inbox.of(person.cpf).map(({ subject }) => subject)
  expect(told(paulo)).toContain('Reconsideração do CICLO 12: sem análise')
  expect(told(marina)).toContain(`Reconsideração de ${paulo.person.name}: sem análise`)
})
