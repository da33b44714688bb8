import { expect, test } from 'vitest'
import { action, moduleAction, screen } from './contract.ts'
import { LongInteger, Text } from './record.ts'

const Ferias = screen('Ferias.FeriasServidor', { Ano: LongInteger })
const Agora = action('DateTimeNow', {}, { CurrentDateTime: Text }, 'C5k+WNwQbQ465Uuof07Xpg')
const Excluir = action('ExcluirRascunho', { Codigo: Text }, {})

test('each form of call has its own address', () => {
  expect(Ferias.path).toBe('/mirtal/FeriasServidor')
  expect(Ferias.dataAction('Carregar', {}).address).toBe(
    'screenservices/mirtal/Ferias/FeriasServidor/DataActionCarregar',
  )
  expect(Ferias.dataSet('GetMeses', Text).address).toBe(
    'screenservices/mirtal/Ferias/FeriasServidor/ScreenDataSetGetMeses',
  )
  expect(Ferias.uses(Agora).address).toBe('screenservices/mirtal/Ferias/FeriasServidor/ActionDateTimeNow')
  expect(moduleAction('DateTimeNow', {}, {}).address).toBe('screenservices/mirtal/ActionDateTimeNow')
})

test('a given version is kept, and any other follows the declaration', () => {
  expect(Ferias.uses(Agora).version).toBe('C5k+WNwQbQ465Uuof07Xpg')
  const versions = [
    Ferias.uses(Excluir),
    Ferias.dataAction('Carregar', { Nome: Text }),
    Ferias.dataAction('Carregar', { Nome: LongInteger }),
    screen('Ferias.ExtratoFerias', {}).dataAction('Carregar', { Nome: Text }),
  ].map(operation => operation.version)
  expect(new Set(versions).size).toBe(4)
  for (const version of versions) expect(version).toMatch(/^[\w+]{22}$/)
  expect(screen('Ferias.ExtratoFerias', {}).uses(Excluir).version).toBe(versions[0])
})
