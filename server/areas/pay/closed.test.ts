import { expect, test } from 'vitest'
import { addRequest, fileRequest, requestsOf, rulesFor, updateRequest } from '../../filing/store.ts'
import { loadAreas } from '../../local.ts'
import { mealAllowances, payOnce } from '../../people/allowances.ts'
import { enrol } from '../../people/family.ts'
import { changeHealthPlan } from '../../people/health.ts'
import { changeLink } from '../../people/link-facts.ts'
import { accept, loans } from '../../people/loans.ts'
import { dateOf, monthOf } from '../../people/pay-months.ts'
import { type Link, people } from '../../people/people.ts'
import { setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import { payslipsOf } from './payroll.ts'

await loadAreas()

/** What a request may bring. Most of it counts from long ago, and would change every payslip that is reckoned once more. */
const effects: ((link: Link) => unknown)[] = [
  link => payOnce(link.registration, 'Ajuda de custo', { share: 1 }),
  link => changeLink(link, { since: '1999-01-04' }),
  ({ registration }) => mealAllowances.add(registration, { since: '2020-01-01' }),
  ({ registration }) => changeHealthPlan(registration, '2024-01'),
  ({ registration }) => loans.of(registration).forEach(loan => void accept(registration, loan)),
  ({ registration }) => {
    const benefits = [{ code: '4' as const, registration, since: '2020-01-01' }]
    const child = { cpf: '', name: 'Teresa', birth: '2022-05-10', kinship: 'Filha', benefits }
    enrol(people.find(({ links }) => links.some(link => link.registration === registration))!.cpf, child)
  },
]
rulesFor(['TESTE'], {
  granted: ({ link, id }, { links }) =>
    effects[id % effects.length]!(links.find(({ registration }) => registration === link)!),
})
/** Half of it is granted before a payroll closes, half after; either way, nobody looks before the next one is about to. */
function ask(day: string) {
  setToday(day)
  for (const person of people)
    for (const { registration: link } of person.links)
      updateRequest(fileRequest(person, addRequest(person, { kind: 'TESTE', link })), { outcome: 'DEFERIDO' })
}

test('for two years, what was paid stays as it was, and is what the last preview said', () => {
  setToday('2027-01-02')
  plantSeeds()
  const known = new Map<string, object>()
  function compare(day: string) {
    setToday(day)
    people.forEach(requestsOf)
    for (const link of people.flatMap(({ links }) => links))
      for (const { Previa, Previa13, ...payslip } of payslipsOf(link)) {
        const name = [link.registration, payslip.Ano, payslip.Mes, payslip.IdTipoFolha].join()
        expect(payslip, `${name} on ${day}`).toMatchObject(known.get(name) ?? {})
        if (!Previa || day.endsWith('19')) known.set(name, payslip)
      }
  }
  for (let month = monthOf('2027-01'); month < monthOf('2029-01'); month++) {
    ask(`${dateOf(month)}-05`)
    compare(`${dateOf(month)}-19`)
    compare(`${dateOf(month)}-20`)
    ask(`${dateOf(month)}-27`)
  }
  expect(known.size).toBeGreaterThan(500)
})
