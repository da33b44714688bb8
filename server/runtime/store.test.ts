import { expect, test } from 'vitest'
import { collection, together } from './store.ts'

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
