import { expect, test } from 'vitest'
import { own, screen } from '../../src/runtime/contract.ts'
import { Text } from '../../src/runtime/record.ts'
import { post, signIn } from '../calls.ts'
import { answer } from './answer.ts'
import { answerAsReal } from './real.ts'

const Carregar = screen('Teste.Real', {}).dataAction('Carregar', { Matricula: Text, Dica: own(Text) })
answer(Carregar, (_, { link }) => ({ Matricula: link!.registration, Dica: 'sim' }))

test('what this project has added the real server neither tells nor hears', async () => {
  const headers = { ...(await signIn('Marina')), 'x-link': '262712098341' }
  const told = async () => (await post(Carregar, {}, headers)).outputs
  expect(await told()).toEqual({ Matricula: '262712098341', Dica: 'sim' })
  answerAsReal(true)
  expect(await told()).toEqual({ Matricula: '170001234567', Dica: '' })
})
