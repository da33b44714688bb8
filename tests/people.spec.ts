import { accessible, expect, test } from './modules.ts'

const NOBODY = { Cpf: '', DataNascimento: '', Nome: '', NomeMae: '', Sexo: '', SituacaoCadastral: '' }

test('a CPF finds its person, and nobody stands under the number of another', async ({
  page,
  show,
  server,
}) => {
  await show('/src/app/people/CpfField.vue', { modelValue: { ...NOBODY }, label: 'CPF da mãe' })
  const field = page.getByLabel('CPF da mãe')
  const found = () =>
    page.evaluate(() => (globalThis as unknown as { shown: { modelValue: object } }).shown.modelValue)
  await field.pressSequentially('16180339805')
  await expect(page.getByText('Letícia Prado Gonçalves').first()).toBeVisible()
  expect(await found()).toMatchObject({ Cpf: '161.803.398-05', DataNascimento: '1996-07-23' })
  await accessible(page)

  // The former person goes with the first changed digit, and a late reply doesn't bring them back.
  await field.press('Backspace')
  expect(await found()).toEqual({ ...NOBODY, Cpf: '161.803.398-0' })
  await server.trouble('ActionConsultaCPFVantor', { mode: 'wait', ms: 500, times: 1 })
  await field.press('5')
  await field.press('Backspace')
  await field.press('6')
  await expect(page.getByText('Não encontramos ninguém com este CPF.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeHidden()
  await page.waitForTimeout(600)
  expect(await found()).toEqual({ ...NOBODY, Cpf: '161.803.398-06' })

  await server.trouble('ActionConsultaCPFVantor', { mode: 'fail', text: 'Consulta parada.', times: 1 })
  await field.fill('161.803.398-05')
  await expect(page.getByText('Consulta parada.')).toBeVisible()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByText('Letícia Prado Gonçalves').first()).toBeVisible()
  await expect(page.getByText('Consulta parada.')).toBeHidden()
})

test('a host has the other data open the stable union, and send; both flags clear by themselves', async ({
  page,
  show,
}) => {
  const core = 'OutrosDadosCadastroPensionista.OutrosDadosCadastroPensionistaCore.vue'
  await show(`/src/app/people/other-data/${core}`, {
    IniciarCarregamento: true,
    ExecutarAcao: false,
    IsAbrirPopupUniaoEstavel: true,
  })
  const flags = () =>
    page.evaluate(() => {
      const { shown } = globalThis as unknown as { shown: Record<string, boolean> }
      return [shown.ExecutarAcao, shown.IsAbrirPopupUniaoEstavel]
    })
  await page.getByLabel('Estado civil correto').selectOption('Viúvo(a)')
  await page.getByRole('button', { name: 'Fechar', exact: true }).click()
  await expect.poll(flags).toEqual([false, false])
  await page.evaluate(() => {
    Object.assign((globalThis as unknown as { shown: object }).shown, { ExecutarAcao: true })
  })
  await expect.poll(flags).toEqual([false, false])
})
