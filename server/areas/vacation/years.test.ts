import { expect, test } from 'vitest'
import { inbox } from '../../people/inbox.ts'
import { byName } from '../../people/people.ts'
import { setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import './samples.ts'
import { inForce, situation, storeYear } from './year.ts'
import { approvedOf, messagesOf, yearsOf } from './years.ts'

test('what people had planned is answered before it begins, whether or not their leader uses the app', () => {
  setToday('2027-01-04')
  plantSeeds()
  const situationOf = (name: string) =>
    yearsOf(byName(name)!.links[0]!).find(({ Ano }) => Ano === 2027)!.DescricaoSituacaoFerias
  expect(['Lúcia', 'Sérgio'].map(situationOf)).toEqual(['Aguardando homologação', 'Aguardando homologação'])
  setToday('2027-05-14')
  expect(['Lúcia', 'Sérgio'].map(situationOf)).toEqual(['Homologada', 'Aguardando homologação'])
  expect(inbox.of(byName('Lúcia')!.cpf)).toContainEqual(
    expect.objectContaining({ subject: 'Férias de 2027: programação homologada' }),
  )
  // Nobody goes on a vacation that was never approved.
  setToday('2027-07-12')
  expect(situationOf('Sérgio')).toBe('Concluída')
})

test('a vacation holds as it was approved until a change of it is', () => {
  setToday('2027-01-04')
  const link = byName('Sérgio')!.links[0]!
  const approved = () => approvedOf(link).filter(({ Ano }) => Ano === 2027)
  const before = approved()
  const { id, Ano, until, Parcelas } = yearsOf(link).find(({ Ano }) => Ano === 2027)!
  const moved = Parcelas.map(each => ({ ...each, DataInicio: '01/11/2027', SituacaoParcela: situation('S') }))
  storeYear(link, {
    id,
    Ano,
    until,
    Parcelas: moved,
    asked: { at: '2027-01-04T08:00:00', before: inForce({ Ano, until, Parcelas }) },
  })
  expect(before).toHaveLength(1)
  expect(approved()).toEqual(before)
  expect(messagesOf(link).join()).toContain(
    `Até lá, valem os dias já homologados: ${before[0]!.DataInicio.slice(0, 5)} a`,
  )
})
