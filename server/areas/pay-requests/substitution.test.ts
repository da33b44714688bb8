import { expect, test } from 'vitest'
import { writeRows } from '../../../src/app/filing/rows.ts'
import { periodos } from '../../../src/areas/pay-requests/substitution/request-kinds.ts'
import { filledIn } from '../../filing/samples.ts'
import { addRequest, fileRequest, updateRequest } from '../../filing/store.ts'
import { byName } from '../../people/people.ts'
import { setToday } from '../../runtime/clock.ts'
import './substitution.ts'

const paulo = byName('Paulo')!
const common = {
  QXCARCOMSUB: 'CCE 1.13',
  QXOPREMSUB: 'Remuneração integral do cargo em comissão',
}
const post = filledIn({ ...common, QXCARVAGSUB: 'Sim' })
const substitution = (DataInicio: string, DataFim: string, person = paulo, which = post) =>
  addRequest(person, {
    kind: 'QXPAGSUB',
    metadata: writeRows(which, periodos, [
      { DataInicio, DataFim, Motivo: 'Férias do titular', OutroMotivo: '' },
    ]),
    attachments: [{ type: 'PODESUE', document: 1 }],
  })

test('a day that another request has is paid once, unless that one was refused', () => {
  setToday('2026-12-01')
  const first = fileRequest(paulo, substitution('05/10/2026', '09/10/2026'))
  fileRequest(paulo, substitution('10/10/2026', '12/10/2026'))
  const again = substitution('09/10/2026', '09/10/2026')
  expect(() => fileRequest(paulo, again)).toThrow(`Há dias que já estão na solicitação nº ${first.id}.`)
  expect(() => fileRequest(paulo, substitution('01/12/2026', '02/12/2026'))).toThrow(
    'dias que você já trabalhou',
  )
  updateRequest(first, { state: 'INDEFERIDO' })
  expect(fileRequest(paulo, again).state).toBe('EM_ANALISE')
})

test('two people aren’t paid for standing in for one on the same days', () => {
  setToday('2027-01-04')
  const holder = filledIn({ ...common, QXCPFTITSUB: byName('Marina')!.cpf })
  const [lucia, sergio] = [byName('Lúcia')!, byName('Sérgio')!]
  fileRequest(lucia, substitution('12/10/2026', '23/10/2026', lucia, holder))
  expect(() => fileRequest(sergio, substitution('20/10/2026', '26/10/2026', sergio, holder))).toThrow(
    'Outra pessoa já pediu o pagamento por substituir este titular de 12/10 a 23/10/2026.',
  )
  expect(fileRequest(sergio, substitution('24/10/2026', '26/10/2026', sergio, holder)).state).toBe(
    'EM_ANALISE',
  )
})

test('nobody stands in for anybody after they have left', () => {
  setToday('2027-01-04')
  const antonio = byName('Antônio')!
  const refused = substitution('03/03/2014', '07/03/2014', antonio)
  expect(() => fileRequest(antonio, refused)).toThrow('dias que você já trabalhou')
  expect(fileRequest(antonio, substitution('24/02/2014', '28/02/2014', antonio)).state).toBe('EM_ANALISE')
})
