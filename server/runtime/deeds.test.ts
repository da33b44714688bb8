import { beforeEach, expect, test } from 'vitest'
import { action, screen } from '../../src/runtime/contract.ts'
import { LongInteger, Text } from '../../src/runtime/record.ts'
import { people } from '../people/people.ts'
import { answer, answerAction, app, refuse } from './answer.ts'
import { startSession } from './sessions.ts'
import { collection, reset } from './store.ts'

const notes = collection<{ text: string }>('teste.deeds')
const Tela = screen('Teste.Anotacoes', {})
const Anotar = action('Anotar', { Texto: Text, TokenJWT: Text }, { Numero: LongInteger })
const Corrigir = Tela.serverAction('Corrigir', { Numero: LongInteger, Texto: Text }, {})
const Apagar = Tela.serverAction('Apagar', { Numero: LongInteger }, {})
const Contar = Tela.serverAction('Contar', {}, { Numero: LongInteger })
let free = Promise.resolve()
answerAction(Anotar, async ({ Texto }, { person }) => {
  await free
  if (!Texto) refuse('Escreva algo.')
  return { Numero: notes.add(person.cpf, { text: Texto }).id }
})
answer(Corrigir, ({ Numero, Texto }, { person }) => {
  notes.change(person.cpf, { id: Numero, text: Texto })
  return {}
})
answer(Apagar, ({ Numero }) => {
  notes.delete(Numero)
  return {}
})
answer(Contar, (_, { person }) => ({ Numero: notes.of(person.cpf).length }))

const [marina, joao] = people as [(typeof people)[0], (typeof people)[0]]
/** `deeds` are the names of calls without an answer, and last the call's own. */
async function post({ address }: { address: string }, inputs: object, deeds = '', person = marina) {
  const token = startSession(person).token
  const reply = await app.request(`/${address}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}`, 'x-deed': deeds },
    body: JSON.stringify({ inputs: { ...inputs, ...('Texto' in inputs && { TokenJWT: token }) } }),
  })
  const { outputs, message } = await reply.json()
  return outputs?.Numero ?? message
}
const note = (Texto: string, deeds?: string, person = marina, at = Tela) =>
  post(at.uses(Anotar), { Texto }, deeds, person)
const texts = () => notes.of(marina.cpf).map(({ text }) => text)

beforeEach(() => {
  free = Promise.resolve()
  reset()
})

test('what is sent again after a lost answer is the same deed, wherever in the app that is', async () => {
  const first = await note('Ana', 'a')
  expect(await note('Ana', 'a b', marina, screen('Teste.Outra', {}))).toBe(first)
  // Now the app has the answer: the same once more is meant.
  expect(await note('Ana', 'a c')).not.toBe(first)
  expect(texts()).toEqual(['Ana', 'Ana'])
})

test.each([
  ['an answer that came', 'Ana', 'b', marina],
  ['another content', 'Bia', 'a b', marina],
  ['another person', 'Ana', 'a b', joao],
])('with %s it is a deed of its own', async (_, text, deeds, person) => {
  const first = await note('Ana', 'a')
  expect(await note(text, deeds, person)).not.toBe(first)
})

test('one that is still under way is waited for', async () => {
  let go = () => {}
  free = new Promise(resolve => {
    go = resolve
  })
  const both = [note('Ana', 'a'), note('Ana', 'a b')]
  go()
  const [first, second] = await Promise.all(both)
  expect(second).toBe(first)
  expect(texts()).toEqual(['Ana'])
})

test('a call that was held up, and comes after the one that repeats it, does nothing more', async () => {
  const second = await note('Ana', 'a b')
  expect(await note('Ana', 'a')).toBe(second)
  expect(await note('Ana', 'a c')).not.toBe(second)
  expect(texts()).toEqual(['Ana', 'Ana'])
})

test('what has been changed or taken back since is done anew', async () => {
  const Numero = await note('Ana', 'a')
  await post(Corrigir, { Numero, Texto: 'Bia' }, 'a b')
  await post(Corrigir, { Numero, Texto: 'Caio' }, 'a c')
  await post(Corrigir, { Numero, Texto: 'Bia' }, 'a b d')
  expect(texts()).toEqual(['Bia'])
  await post(Apagar, { Numero }, 'a e')
  await note('Ana', 'a f')
  expect(texts()).toEqual(['Ana'])
})

test('a refusal and what only reads are answered anew', async () => {
  expect(await note('', 'a')).toBe('Escreva algo.')
  expect(await note('', 'a b')).toBe('Escreva algo.')
  expect(await post(Contar, {}, 'c')).toBe(0)
  await note('Ana', 'd')
  expect(await post(Contar, {}, 'c e')).toBe(1)
})
