import { expect, test } from 'vitest'
import { DarCienciaRequerimento } from '../../../src/app/filing/screens.ts'
import { inicio } from '../../../src/areas/housing/contract.ts'
import { screen } from '../../../src/runtime/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { addRequest, requestsOf, updateRequest } from '../../filing/store.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import '../requests/answers.ts'
import './answers.ts'
import { change } from './drafts.ts'
import { objectionTo } from './rights.ts'

test('somebody lives where they moved last, from that day on, whichever decision they read', async () => {
  setToday('2027-01-04')
  plantSeeds()
  const paulo = person('Paulo')
  const move = (ago: number, DataMudanca: string, ValorMensalPrevisto: number) =>
    change.plant(paulo, { state: 'DEFERIDO', ago }, { DataMudanca, ValorMensalPrevisto })
  const rent = async () =>
    (await post(inicio.GetDados, {}, await signIn('Paulo'))).outputs.Recebe.Valor.replace(/\D/g, '')
  move(20, inDays(-15), 2100)
  const [older] = requestsOf(paulo)
  move(2, inDays(-1), 2300)
  move(1, inDays(10), 2500)
  const CodigoRequerimento = String(older!.id)
  const read = screen('Solicitacoes.SolicitacaoDetalhe', {}).uses(DarCienciaRequerimento)
  await post(read, { Request: { CodigoRequerimento } as never }, await signIn('Paulo'))
  expect(requestsOf(paulo).find(({ id }) => id === older!.id)!.known).toBe(true)
  expect(await rent()).toBe('230000')
  setToday(inDays(10))
  expect(await rent()).toBe('250000')
})

test('somebody with two links has their rent paid under one of them', () => {
  const lucia = person('Lúcia')
  const objections = () => lucia.links.map(link => objectionTo('AUX', { person: lucia, link }))
  expect(objections()).toEqual([undefined, undefined])
  const claim = addRequest(lucia, { kind: 'AUX', state: 'EM_ANALISE' })
  expect(objections()).toEqual(Array(2).fill('A sua solicitação de auxílio-moradia ainda está em análise.'))
  updateRequest(claim, { state: 'DEFERIDO' })
  expect(objections()).toEqual(Array(2).fill('Você já recebe o auxílio-moradia.'))
  const moving = lucia.links.map(link => objectionTo('MIA', { person: lucia, link }))
  expect(moving).toEqual([undefined, expect.stringContaining('é de outro vínculo')])
})
