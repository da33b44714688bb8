import { expect, test } from 'vitest'
import { setToday } from '../runtime/clock.ts'
import { reset } from '../runtime/store.ts'
import { byName } from './people.ts'
import { asProvaVida, prove } from './proof-of-life.ts'

const helena = byName('Helena')!
const month = helena.birth.slice(5, 7)

test('a proof that is overdue stays so until it is given, and the next one comes with the next birthday', () => {
  const stands = (day: string) => {
    setToday(day)
    const { EtiquetaDireita, EstaAtrasada, DataInicio } = asProvaVida({
      person: helena,
      link: helena.links[0],
    })
    return [EtiquetaDireita, EstaAtrasada, DataInicio.slice(0, 7)]
  }
  setToday(`2026-${month}-10`)
  prove(helena)
  expect(stands(`2026-${month}-11`)).toEqual(['', false, `2027-${month}`])
  expect(stands('2027-01-02')).toEqual(['Aguarde Início', false, `2027-${month}`])
  expect(stands('2028-01-02')).toEqual(['Pendente', true, `2027-${month}`])
  prove(helena)
  expect(stands('2028-01-03')).toEqual(['', false, `2028-${month}`])
  expect(stands(`2028-${month}-01`)).toEqual(['Pendente', false, `2028-${month}`])
})

test('what somebody has never proved stays overdue when the year ends', () => {
  setToday('2027-01-04')
  reset()
  const antonio = byName('Antônio')!
  const stands = () => asProvaVida({ person: antonio, link: antonio.links[0] }).EstaAtrasada
  setToday('2027-01-04')
  expect(stands()).toBe(false)
  setToday('2028-01-02')
  expect(stands()).toBe(true)
})
