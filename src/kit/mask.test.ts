import { expect, test } from 'vitest'
import { format, type Mask } from './mask.ts'

const digits = (text: string) => text.replace(/\D/g, '')
const cpf: Mask = text =>
  digits(text)
    .slice(0, 11)
    .replace(/(\d{3})(?=\d)/, '$1.')
    .replace(/(\.\d{3})(?=\d)/, '$1.')
    .replace(/(\.\d{3})(?=\d)(?!.*\.\d{3}\.)/, '$1-')
const money: Mask = text => (Number(digits(text)) / 100).toLocaleString('pt-BR', { minimumFractionDigits: 2 })
const phone: Mask = text => digits(text).replace(/^(\d{1,2})/, '($1) ')

// "|" is the caret; the first text is what the browser holds after the key, before formatting.
test.each([
  ['typing at the end', cpf, '1234|', '123.4|'],
  ['typing in the middle', cpf, '129|3.456', '129|.345.6'],
  ['typing into a full text, whose end falls off', cpf, '119|1.111.111-11', '119|.111.111-11'],
  ['a letter where only digits may stand', cpf, '12a|3', '12|3'],
  ['pasting before the rest', cpf, '98765|1', '987.65|1'],
  ['deleting a separator backwards', cpf, '123|456', '123|.456', 'deleteContentBackward'],
  ['deleting a separator forwards', cpf, '123|456', '123.|456', 'deleteContentForward'],
  ['the first digit of an amount', money, '1|', '0,01|'],
  ['the next digit of an amount', money, '0,012|', '0,12|'],
  ['a digit before the comma', money, '03|,05', '3|,05'],
  ['a digit that brings a separator', money, '1234|,56', '1.234|,56'],
  ['deleting the only digit before the comma', money, '|,05', '0|,05', 'deleteContentBackward'],
  ['deleting at the end of an amount', money, '1.234,5|', '123,45|', 'deleteContentBackward'],
  ['deleting where the mask adds a separator at the end', phone, '(61)|', '(61|) ', 'deleteContentBackward'],
])('the caret when %s', (_case, mask, typed, expected, inputType?: string) => {
  const [text, caret] = format(mask, typed.replace('|', ''), typed.indexOf('|'), inputType)
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(expected)
})
