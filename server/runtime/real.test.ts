import { expect, test } from 'vitest'
import { own, screen } from '../../src/runtime/contract.ts'
import { Text } from '../../src/runtime/record.ts'
import { post, signIn } from '../calls.ts'
import { nameOf, real } from '../real-operations.ts'
import { answer } from './answer.ts'
import { answerAsReal } from './real.ts'

const Carregar = screen('Teste.Real', {}).dataAction('Carregar', { Matricula: Text, Dica: own(Text) })
real.add(nameOf(Carregar))
answer(Carregar, (_, { link }) => ({ Matricula: link!.registration, Dica: 'sim' }))

test('the real server tells nothing of what this project has added', async () => {
  const marina = await signIn('Marina')
  const told = async () => (await post(Carregar, {}, marina, '262712098341')).outputs
  expect(await told()).toEqual({ Matricula: '262712098341', Dica: 'sim' })
  answerAsReal(true)
  expect(await told()).toEqual({ Matricula: '262712098341', Dica: '' })
})
