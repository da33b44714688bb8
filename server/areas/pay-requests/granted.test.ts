import { expect, test } from 'vitest'
import { writeRows } from '../../../src/app/filing/rows.ts'
import { periodos } from '../../../src/areas/pay-requests/substitution/request-kinds.ts'
import { filledIn } from '../../filing/samples.ts'
import { addRequest, fileRequest, requestsOf, updateRequest } from '../../filing/store.ts'
import { additions } from '../../people/allowances.ts'
import { byName } from '../../people/people.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { payslipsOf } from '../pay/payroll.ts'
import '../retirement/bonus.ts'
import './occupational.ts'
import './substitution.ts'

const lucia = byName('Lúcia')!
setToday('2027-01-04')

/** What the preview of the next payslip says of this line, once such a request has been granted. */
function paid(kind: string, metadata: ReturnType<typeof filledIn>, name: string) {
  const attachments = kind === 'QXPAGSUB' ? [{ type: 'PODESUE', document: 1 }] : []
  updateRequest(fileRequest(lucia, addRequest(lucia, { kind, metadata, attachments })), {
    outcome: 'DEFERIDO',
  })
  setToday(inDays(1))
  requestsOf(lucia)
  const [preview] = payslipsOf(lucia.links[0]!)
  return preview!.Rendimentos.find(({ Nome }) => Nome === name)?.Valor
}
const addition = (wish: string) => filledIn({ QXTPSOLADICOCUP: wish, QXTPADICOCUP: 'Insalubridade' })
const days = [
  { DataInicio: '07/12/2026', DataFim: '16/12/2026', Motivo: 'Férias do titular', OutroMotivo: '' },
]
const post = filledIn({
  QXCARCOMSUB: 'CCE 1.10',
  QXOPREMSUB: 'Minha remuneração e 60% do cargo em comissão',
  QXCARVAGSUB: 'Sim',
})

test.each([
  [
    'a tenth of the basic pay',
    'QXTPSOLADICOCUP',
    addition('Concessão'),
    'Adicional de insalubridade',
    784.05,
  ],
  [
    'the same while she nurses',
    'QXTPSOLADICOCUP',
    addition('Manutenção - Lactante'),
    'Adicional de insalubridade',
    784.05,
  ],
  [
    'nothing once it ends',
    'QXTPSOLADICOCUP',
    addition('Encerramento'),
    'Adicional de insalubridade',
    undefined,
  ],
  ['ten days of a post', 'QXPAGSUB', writeRows(post, periodos, days), 'Pagamento de substituição', 726],
  [
    'what the pension takes',
    'QXABONOPERM',
    filledIn({ QXAUTUSOLICPREM: 'NÃO AUTORIZO' }),
    'Abono de permanência',
    1350.77,
  ],
])('the payslip pays %s', (_, kind, metadata, name, amount) => {
  expect(paid(kind, metadata, name)).toBe(amount)
})

test('nobody keeps or ends an additional that they don’t receive', () => {
  const file = (wish: string) =>
    fileRequest(lucia, addRequest(lucia, { kind: 'QXTPSOLADICOCUP', metadata: addition(wish) }))
  expect(() => file('Manutenção - Lactante')).toThrow('Você não recebe um adicional')
  const [{ registration }] = lucia.links as [(typeof lucia.links)[0]]
  const { id } = additions.add(registration, {
    since: '2027-01',
    name: 'Adicional de periculosidade',
    share: 0.1,
  })
  expect(() => file('Encerramento')).toThrow('O que você recebe é outro: Adicional de periculosidade.')
  additions.delete(id)
})

test('who has the bonus for staying is not given it twice', () => {
  const again = addRequest(lucia, {
    kind: 'QXABONOPERM',
    metadata: filledIn({ QXAUTUSOLICPREM: 'AUTORIZO' }),
  })
  expect(() => fileRequest(lucia, again)).toThrow('Você já recebe o abono de permanência.')
})

test('what is granted comes with the payslip after it, however late anybody looks', () => {
  const asked = addRequest(lucia, { kind: 'QXTPSOLADICOCUP', metadata: addition('Concessão') })
  updateRequest(fileRequest(lucia, asked), { outcome: 'DEFERIDO' })
  setToday('2027-03-05')
  requestsOf(lucia)
  expect(additions.of(asked.link).at(-1)!.since).toBe('2027-01')
})
