import { expect, test } from 'vitest'
import { CarregarDeclaracoes, GetDados } from '../../../src/areas/pay-papers/declarations/contract.ts'
import { setValorItem } from '../../../src/records/requests/metadata.ts'
import { post, signIn } from '../../calls.ts'
import { addRequest, fileRequest, requestsOf } from '../../filing/store.ts'
import { endOn } from '../../people/last-day.ts'
import { byName } from '../../people/people.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'
import './declarations.ts'

const paulo = byName('Paulo')!
const [bond, pay] = ['Declaração de vínculo', 'Declaração de remuneração']
const both = [bond, pay].reduce(
  (metadata, name) => setValorItem(metadata, 'QXDECTIPO', name!, { IsMultivalorado: true }),
  setValorItem([], 'QXDECTIPO', ''),
)

test('of several declarations, what is granted in part issues only what was granted', async () => {
  const headers = await signIn('Paulo')
  const issued: string[][] = []
  for (const _ of ['granted', 'returned', 'in part', 'refused']) {
    const { id } = fileRequest(paulo, addRequest(paulo, { kind: 'QXDECVIN', metadata: both }))
    setToday(inDays(1))
    requestsOf(paulo)
    const { Declaracoes } = (await post(CarregarDeclaracoes, {}, headers)).outputs
    issued.push(
      Declaracoes.filter(({ CodigoRequerimento }) => CodigoRequerimento === id).map(({ Nome }) => Nome),
    )
  }
  expect(issued).toEqual([[pay, bond], [], [bond], []])
})

test('a bond that has ended is declared as ended', async () => {
  endOn(paulo.links[0]!.registration, inDays(-1))
  fileRequest(paulo, addRequest(paulo, { kind: 'QXDECVIN', metadata: both }))
  setToday(inDays(1))
  requestsOf(paulo)
  const { text } = collection<{ text: string }>('declaracao').of(paulo.cpf).at(-1)!
  expect(text).toMatch(/ teve vínculo .* Situação: Desligado\./)
  const { ListaDecTip } = (await post(GetDados, {}, await signIn('Paulo'))).outputs
  expect(ListaDecTip.map(({ Nome }) => Nome)).toEqual([bond, pay, 'Outro Tipo'])
})
