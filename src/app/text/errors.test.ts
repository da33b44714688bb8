import { expect, test } from 'vitest'
import { TratarErroCustomizado } from '../../runtime/custom-error.ts'
import { message } from '../../runtime/feedback.ts'
import { HandleErrorMessage } from './errors.ts'

test('refused fields show a line each, by the names that people know, and never as markup', () => {
  const errors = [
    { fieldName: 'cep', message: 'não existe' },
    { fieldName: 'x1', message: '<b>ruim</b>' },
  ]
  expect(HandleErrorMessage(JSON.stringify(errors))).toBe(
    '<div>CEP: não existe</div><div>x1: &#60;b&#62;ruim&#60;/b&#62;</div>',
  )
  expect(message.value).toMatchObject({ type: 'Error', lines: ['CEP: não existe', 'x1: <b>ruim</b>'] })
  expect(() => HandleErrorMessage('null')).toThrow()
})

test.each([
  ['producao', 'True', { message: 'T-9', redirect: true }],
  ['desenvolvimento', 'True', { message: 'Título\nT-9\nDetalhe', redirect: true }],
  ['producao', 'true', { message: 'Detalhe', redirect: false }],
])('an error of six lines from %s with the flag %s', (environment, flag, expected) => {
  const text = ['TRATARERROMIRTAL', 'Título', 'T-9', 'Detalhe', environment, flag].join('\r\n')
  expect(TratarErroCustomizado(text)).toEqual({ ticket: 'T-9', ...expected })
})

test('any other error text stays as it is', () => {
  expect(TratarErroCustomizado('Sem saldo.').message).toBe('Sem saldo.')
})
