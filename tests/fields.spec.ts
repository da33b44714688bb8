import { accessible, expect, test } from './modules.ts'

test.describe.configure({ mode: 'default' })

const street = { Codigo: '081', Descricao: 'Rua' }
const avenue = { Codigo: '008', Descricao: 'Avenida' }

test('a code is chosen with its description, both or neither', async ({ page, show }) => {
  const shown = () => page.evaluate(() => (globalThis as unknown as { shown: object }).shown)
  const none = { Codigo: '', Descricao: 'Nenhum' }
  await show('/src/app/fields/CodeField.vue', {
    label: 'Tipo',
    options: [none, street],
    codigo: avenue.Codigo,
    descricao: avenue.Descricao,
  })
  const field = page.getByLabel('Tipo')
  // What was chosen before the list changed is still there.
  await expect(field.locator('option:checked')).toHaveText('Avenida')
  await accessible(page)
  await field.selectOption('Rua')
  expect(await shown()).toMatchObject({ codigo: '081', descricao: 'Rua' })
  await field.selectOption('Nenhum')
  expect(await shown()).toMatchObject({ codigo: '', descricao: '' })

  await show('/src/app/fields/CodeField.vue', {
    label: 'Tipo',
    options: [street, avenue],
    search: true,
    codigo: '',
    descricao: '',
  })
  await field.click()
  await page.getByRole('option', { name: 'Avenida' }).click()
  expect(await shown()).toMatchObject({ codigo: '008', descricao: 'Avenida' })
})

test('an amount grows from the right, and is whole when the field is left', async ({ page, show }) => {
  const value = () =>
    page.evaluate(() => (globalThis as unknown as { shown: { modelValue: string } }).shown.modelValue)
  await show('/src/app/fields/AmountField.vue', { label: 'Mensalidade', modelValue: '' })
  const field = page.getByLabel('Mensalidade')
  for (const [key, shown, kept] of [
    ['7', '7', '0,07'],
    ['5', ',75', '0,75'],
    ['0', '7,50', '7,50'],
    ['Backspace', ',75', '0,75'],
  ] as const) {
    await field.press(key)
    await expect(field).toHaveValue(shown)
    expect(await value()).toBe(kept)
  }
  await field.blur()
  await expect(field).toHaveValue('0,75')
  // A digit in the middle leaves the caret where it was typed.
  await field.fill('123456')
  await expect(field).toHaveValue('1.234,56')
  await field.press('Home')
  await field.press('ArrowRight')
  await field.pressSequentially('98')
  await expect(field).toHaveValue('198.234,56')
  await field.clear()
  await field.blur()
  await expect(field).toHaveValue('')
  expect(await value()).toBe('')
  // What the amount leaves out takes no room.
  await field.fill('Total: R$ 123.456,78')
  await expect(field).toHaveValue('123.456,78')
  // A full field takes no more, also before its end.
  await field.fill('12345678901234')
  const full = await field.inputValue()
  expect(full).toHaveLength(14)
  await field.press('Home')
  await field.press('9')
  await expect(field).toHaveValue(full)
})

test('what was written in two lines is read so', async ({ page, show }) => {
  for (const value of ['Rua das Flores\nCasa 2', 'ana@exemplo.com\nbia@exemplo.com']) {
    await show('/src/kit/InfoRow.vue', { label: 'Observação', value })
    expect(await page.locator('.value').innerText()).toBe(value)
  }
})

test('a grade takes a comma or a point, is rounded when the field is left, and is no zero when it is empty', async ({
  page,
  show,
}) => {
  const value = () =>
    page.evaluate(() => (globalThis as unknown as { shown: { modelValue?: number } }).shown.modelValue)
  await show('/src/app/fields/GradeField.vue', { label: 'Nota', modelValue: 0 })
  const field = page.getByLabel('Nota')
  await expect(field).toHaveValue('0,00')
  for (const [typed, grade, shown] of [
    ['85,755', 85.76, '85,76'],
    ['75.5', 75.5, '75,50'],
    ['7', 7, '7,00'],
    ['', undefined, ''],
    ['0', 0, '0,00'],
    ['8575', 8575, '8575,00'],
  ] as const) {
    await field.fill(typed)
    expect(await value()).toBe(grade)
    await field.blur()
    await expect(field).toHaveValue(shown)
  }
  await field.fill('100,01')
  await expect(page.getByText('Informe uma nota de 0 a 100.')).toBeVisible()
})
