import { expect, test } from 'vitest'
import { collection, together } from './store.ts'

test('what somebody has is found as fast among thousands of others', () => {
  const many = collection<{ text: string }>('teste.muitos')
  const owners = Array.from({ length: 10_000 }, (_, at) => `dono ${at}`)
  together(() => owners.forEach(owner => void many.add(owner, { text: owner })))
  const start = process.cpuUsage()
  for (const owner of owners) expect(many.of(owner)).toHaveLength(1)
  // What it costs, not how long it takes. Were all others read for each, it would be a hundred times as much.
  expect(process.cpuUsage(start).user).toBeLessThan(2_000_000)
})

test('what belongs together is stored whole or not at all', () => {
  const names = collection<{ name: string }>('teste.nome')
  const contents = collection<{ text: string }>('teste.conteudo')
  const store = (text: string) =>
    together(() => {
      const { id } = names.add('dono', { name: 'certidão.pdf' })
      if (!text) throw new Error('interrupted')
      contents.put('dono', { id, text })
    })
  expect(() => store('')).toThrow('interrupted')
  expect(names.of('dono')).toEqual([])
  store('%PDF')
  expect([names.of('dono'), contents.of('dono')]).toMatchObject([[{ id: 1 }], [{ id: 1, text: '%PDF' }]])
})
