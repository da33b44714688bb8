import { afterEach, expect, test, vi } from 'vitest'
import { useRascunho } from './use-draft.ts'

afterEach(() => void vi.useRealTimers())

test('over the text of another device a draft goes only once the person has written on, or leaves', async () => {
  vi.useFakeTimers()
  let [text, stored, isSeen] = ['', '', true]
  const { SetInterval, SalvarRascunho, stop } = useRascunho(
    () => text,
    async () => {
      const wasSeen = isSeen
      isSeen = true
      return wasSeen
    },
    async now => {
      stored = now
    },
  )
  const wait = async () => {
    await vi.advanceTimersByTimeAsync(30_000)
    return stored
  }
  SetInterval('')
  text = 'Faltou uma viagem'
  expect(await wait()).toBe('Faltou uma viagem')
  ;[text, stored, isSeen] = ['Faltou um curso', 'Faltou um plantão', false]
  expect(await wait()).toBe('Faltou um plantão')
  text = 'Faltou um curso e um plantão'
  expect(await wait()).toBe('Faltou um curso e um plantão')

  ;[text, stored, isSeen] = ['Faltou uma aula', 'Faltou um plantão', false]
  expect(await wait()).toBe('Faltou um plantão')
  await SalvarRascunho()
  expect(stored).toBe('Faltou uma aula')
  await stop()
})
