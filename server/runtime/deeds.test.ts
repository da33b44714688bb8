import { beforeEach, expect, test } from 'vitest'
import { action, byApp, screen } from '../../src/runtime/contract.ts'
import { LongInteger, Text } from '../../src/runtime/record.ts'
import { people } from '../people/people.ts'
import { answer, answerAction, app, refuse } from './answer.ts'
import { adding } from './deeds.ts'
import { startSession } from './sessions.ts'
import { collection, reset } from './store.ts'

const notes = collection<{ text: string }>('teste.deeds')
const choices = collection<{ text: string }>('teste.escolha')
const added = adding('teste.deeds', notes.get)
const Tela = screen('Teste.Anotacoes', {})
const Anotar = action('Anotar', { Texto: Text }, { Numero: LongInteger })
const Corrigir = Tela.serverAction('Corrigir', { Numero: LongInteger, Texto: Text }, {})
const Apagar = Tela.serverAction('Apagar', { Numero: LongInteger }, {})
const Escolher = Tela.serverAction('Escolher', { Texto: Text }, {})
const Virar = Tela.serverAction('Virar', { Texto: Text }, {})
let free = Promise.resolve()
answerAction(Anotar, async ({ Texto }, { person }) => {
  await free
  const { id } = notes.add(person.cpf, { text: Texto })
  added(person.cpf, id)
  return { Numero: id }
})
answer(Corrigir, ({ Numero, Texto }, { person }) => {
  notes.change(person.cpf, { id: Numero, text: Texto })
  return {}
})
answer(Apagar, ({ Numero }) => {
  notes.delete(Numero)
  return {}
})
const chosen = () => choices.of('').at(-1)?.text
answer(Escolher, ({ Texto }) => {
  choices.add('', { text: Texto })
  return {}
})
answer(Virar, ({ Texto }) => {
  if (choices.get('', 1)?.text === Texto) refuse('Já está assim.')
  choices.put('', { id: 1, text: Texto })
  return {}
})

const [marina, joao] = people as [(typeof people)[0], (typeof people)[0]]
/** Calls of one name are one that is sent again. */
async function post({ address }: { address: string }, inputs: object, deed = '', person = marina) {
  const reply = await app.request(`/${address}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${startSession(person).token}`, 'x-deed': deed },
    body: JSON.stringify({ inputs }),
  })
  const { outputs, message } = await reply.json()
  return outputs?.Numero ?? message
}
const note = (deed?: string, person = marina, at = Tela) =>
  post(at.uses(Anotar), { Texto: 'Ana' }, deed, person)
const texts = () => notes.of(marina.cpf).map(({ text }) => text)

beforeEach(() => {
  free = Promise.resolve()
  reset()
})

test('what is sent again is added once, wherever in the app that is', async () => {
  const first = await note('a')
  await post(Corrigir, { Numero: first, Texto: 'Bia' }, 'b')
  expect(await note('a', marina, screen('Teste.Outra', {}))).toBe(first)
  expect(await post(byApp(Anotar), { Texto: 'Ana' }, 'a')).toBe(first)
  expect(texts()).toEqual(['Bia'])
})

test.each([
  ['another name', () => note('b')],
  ['another person', () => note('a', joao)],
  [
    'what was deleted meanwhile',
    async (Numero: number) => {
      await post(Apagar, { Numero }, 'b')
      return note('a')
    },
  ],
])('with %s it is a deed of its own', async (_, again) => {
  const first = await note('a')
  expect(await again(first)).toBeGreaterThan(first)
})

test('one that is still under way is waited for', async () => {
  let go = () => {}
  free = new Promise(resolve => {
    go = resolve
  })
  const both = [note('a'), note('a')]
  go()
  const [first, second] = await Promise.all(both)
  expect(second).toBe(first)
  expect(texts()).toEqual(['Ana'])
})

test('who decides as before, after another decision, means it', async () => {
  for (const [Texto, deed] of [
    ['não', 'a'],
    ['sim', 'b'],
    ['não', 'a'],
  ] as const)
    await post(Escolher, { Texto }, deed)
  expect(chosen()).toBe('não')
})

test('what is refused because it has been done gets its first answer, until something else was done', async () => {
  const turn = (Texto: string, deed: string) => post(Virar, { Texto }, deed)
  expect([await turn('sim', 'a'), await turn('sim', 'a')]).toEqual([undefined, undefined])
  await turn('não', 'b')
  await turn('sim', 'c')
  expect(await turn('sim', 'a')).toBe('Já está assim.')
})
