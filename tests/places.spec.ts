import { accessible, expect, test } from './modules.ts'

// One server of modules serves them all.
test.describe.configure({ mode: 'default' })

const NOTHING = { Codigo: '', Descricao: '' }
const EMPTY = {
  Cep: '',
  TipoLogradouro: NOTHING,
  Logradouro: '',
  Numero: '',
  Complemento: '',
  Bairro: '',
  Estado: { Sigla: '', Nome: '', Codigo: '' },
  Municipio: NOTHING,
}

test.beforeEach(({ show }) =>
  show('/src/app/places/Common.AddressForm.vue', { modelValue: structuredClone(EMPTY) }),
)

test('a postal code fills in what it tells, and leaves the rest to the person', async ({ page }) => {
  const field = (name: string) => page.getByLabel(name, { exact: true })
  await expect(field('Estado').getByRole('option')).toHaveCount(27)
  await field('CEP').pressSequentially('70040906')
  await expect(field('CEP')).toHaveValue('70.040-906')
  await expect(field('Rua')).toHaveValue('de Autarquias Sul Quadra 1')
  await expect(field('Cidade').locator('option:checked')).toHaveText('Brasília')
  await expect(field('Estado').locator('option:checked')).toHaveText('Distrito Federal')
  await accessible(page)
  await page.screenshot({ path: 'test-results/address.png', fullPage: true })

  // A code for the whole town: what the last one told goes, what the person wrote stays.
  await field('Bairro').fill('Pampulha')
  await field('CEP').fill('31270-901')
  await expect(field('Cidade').locator('option:checked')).toHaveText('Belo Horizonte')
  await expect(field('Rua')).toHaveValue('')
  await expect(field('Bairro')).toHaveValue('Pampulha')

  await field('CEP').fill('99999999')
  await expect(page.getByText('CEP não encontrado. Preencha o endereço.').first()).toBeVisible()
  await field('Rua').fill('Rua Nova')
  await expect(field('Cidade').locator('option:checked')).toHaveText('Belo Horizonte')
})

test('what is typed stays, and what belonged to the old street goes with it', async ({
  page,
  server,
  show,
}) => {
  const field = (name: string) => page.getByLabel(name, { exact: true })
  // An address that is there already, as in a record.
  await show('/src/app/places/Common.AddressForm.vue', {
    modelValue: {
      ...EMPTY,
      Cep: '70.040-906',
      Logradouro: 'de Autarquias Sul',
      Numero: '12',
      Complemento: 'Sala 3',
    },
  })
  let answer = async () => {}
  await page.route(/getCep/, route => {
    answer = () => route.continue()
  })
  await field('CEP').fill('31270-901')
  // The old street never stands under the new code, also not while its own is looked for.
  await expect(field('Rua')).toHaveValue('')
  await field('Rua').fill('Rua do Ouro')
  await answer()
  await page.unroute(/getCep/)
  await expect(field('Cidade').locator('option:checked')).toHaveText('Belo Horizonte')
  await expect(field('Rua')).toHaveValue('Rua do Ouro')
  await expect(field('Número (opcional)')).toHaveValue('')
  await expect(field('Complemento (opcional)')).toHaveValue('')

  await field('CEP').fill('70040-906')
  await expect(field('Rua')).toHaveValue('de Autarquias Sul Quadra 1')
  await field('CEP').fill('99999999')
  await expect(page.getByText('CEP não encontrado. Preencha o endereço.').first()).toBeVisible()
  await expect(field('Rua')).toHaveValue('')

  await field('CEP').fill('70040-906')
  await expect(field('Rua')).toHaveValue('de Autarquias Sul Quadra 1')
  await server.trouble('getCep', { mode: 'refuse', text: 'Busca indisponível.', times: 2 })
  // The same code, typed again, takes nothing away; another one does, though nobody can tell its street.
  await field('CEP').fill('70040-90')
  await field('CEP').fill('70040-906')
  await expect(page.getByText('Busca indisponível.').first()).toBeVisible()
  await expect(field('Rua')).toHaveValue('de Autarquias Sul Quadra 1')
  await field('CEP').fill('31270-901')
  await expect(field('Rua')).toHaveValue('')
})

test('municipalities never show under another state', async ({ page, server }) => {
  const state = page.getByLabel('Estado')
  const city = page.getByLabel('Cidade')
  await state.selectOption('Goiás')
  await city.selectOption('Anápolis')

  await server.trouble('ActionGetMunicipio', { mode: 'wait', ms: 700, times: 1 })
  await state.selectOption('Acre')
  await expect(city.locator('option:checked')).toHaveText('Carregando…')
  await state.selectOption('Roraima')
  await expect(city.getByRole('option', { name: 'Boa Vista' })).toBeAttached()
  await page.waitForTimeout(800)
  await expect(city.getByRole('option', { name: 'Rio Branco' })).not.toBeAttached()

  await server.trouble('ActionGetMunicipio', { mode: 'refuse', text: 'Lista indisponível.', times: 1 })
  await state.selectOption('Amapá')
  await expect(page.getByText('Lista indisponível.')).toBeVisible()
  await expect(city.getByRole('option')).toHaveCount(0)
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await city.selectOption('Oiapoque')
  expect(await page.evaluate(() => (globalThis as unknown as { shown: object }).shown)).toMatchObject({
    modelValue: { Estado: { Sigla: 'AP' }, Municipio: { Descricao: 'Oiapoque' } },
  })
})
