import { expect, test } from 'vitest'
import { closeMessage, message } from '../../runtime/feedback.ts'
import { conflictCheck } from './conflict-check.ts'

/** A form over what a server has, and what the last look at it has told. */
function open(stored: { Nome: string; Fone: string } | undefined) {
  const server = { stored }
  const form = { ...server.stored! }
  const { isStillSo, ...base } = conflictCheck(form, async () => server.stored)
  const look = async () => {
    closeMessage()
    const isSeen = await isStillSo()
    return [isSeen, message.value?.lines?.[1] ?? message.value?.text ?? '']
  }
  return { server, form, look, ...base }
}
const ana = { Nome: 'Ana', Fone: '1' }
const CHANGED = 'Estes dados mudaram em outra tela ou dispositivo. Confira e salve de novo.'

test('what was changed elsewhere shows before anything is saved over it, once', async () => {
  const { server, form, look } = open(ana)
  form.Nome = 'Ana Reis'
  expect(await look()).toEqual([true, ''])
  server.stored = { Nome: 'Ana', Fone: '2' }
  expect(await look()).toEqual([false, CHANGED])
  expect(form).toEqual({ Nome: 'Ana Reis', Fone: '2' })
  expect(await look()).toEqual([true, ''])

  server.stored = { Nome: 'Ana Lima', Fone: '2' }
  expect(await look()).toEqual([false, 'Salvo agora: Ana Lima'])
  expect(form.Nome).toBe('Ana Reis')
  expect(await look()).toEqual([true, ''])
  server.stored = undefined
  expect(await look()).toEqual([false, CHANGED])
})

test('what a form has sent itself is no change, though its answer got lost and more was typed', async () => {
  const { server, form, look, saved, read } = open(ana)
  form.Nome = 'Ana Reis '
  await look()
  server.stored = { ...form, Nome: 'Ana Reis' }
  form.Nome = 'Ana Reis Lima'
  expect(await look()).toEqual([true, ''])
  form.Nome = 'Ana'
  saved()
  expect(read.value.Nome).toBe('Ana Reis Lima')
})

test('whoever has typed something else in many places reads what stands there', async () => {
  const home = (...[Cep, Rua, Numero, Bairro]: string[]) => ({ Cep, Rua, Numero, Bairro })
  const form = home('1', 'Rua A', '1', 'Centro')
  const { isStillSo } = conflictCheck(form, async () => home('2', 'Rua B', '20', 'Asa Norte'))
  Object.assign(form, home('3', 'Rua C', '30', 'Asa Sul'))
  expect(await isStillSo()).toBe(false)
  expect(message.value?.lines?.[1]).toBe('Salvo agora: 2; Rua B; 20; Asa Norte')
})
