import type { Page } from '@playwright/test'
import { accessible, expect, loseAnswer, test } from './app.ts'

const confirm = (page: Page) => page.getByRole('button', { name: 'Confirmar presença' }).click()

test('whoever comes by the code of an event signs in and is in, also where the answer gets lost', async ({
  page,
}) => {
  await page.goto('/mirtal/Checkin?codigo=ENCONTRO')
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await page.getByRole('button', { name: 'Marina' }).click()
  await expect(page.getByRole('heading', { name: 'Encontro de Gestão de Pessoas' })).toBeVisible()
  await expect(page).toHaveURL('/mirtal/Checkin?codigo=ENCONTRO')
  for (const [label, value] of [
    ['Nome', 'Marina Duarte Campos'],
    ['E-mail', 'marina.campos@exemplo.gov.br'],
    ['Órgão', 'Ministério da Administração Pública'],
  ] as const) {
    await expect(page.getByLabel(label, { exact: true })).toHaveValue(value)
    await expect(page.getByLabel(label, { exact: true })).not.toBeEditable()
  }
  await accessible(page)
  await page.getByRole('button', { name: 'Quem vê os meus dados' }).click()
  await page.getByLabel('Ocultar meu e-mail da lista').check()
  await accessible(page)
  await page.getByRole('button', { name: 'Pronto' }).click()

  await loseAnswer(page, 'PostParticipante')
  const sent = page.waitForRequest(/PostParticipante/)
  await confirm(page)
  expect((await sent).postDataJSON().inputs.Request.participante).toMatchObject({
    ocultarEmpresaOrgao: 'false',
    ocultarEmail: 'true',
  })
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await confirm(page)
  await expect(page).toHaveURL(/\/mirtal\/CheckinSucesso/)
  await expect(page.getByText('Você está na lista de Encontro de Gestão de Pessoas.')).toBeVisible()
  await accessible(page)
  await page.goto('/mirtal/Checkin?codigo=ENCONTRO')
  await expect(page.getByText('Sua presença já está confirmada.')).toBeVisible()
})

test('a guest types what nobody knows of them, and finds it again after a refusal', async ({
  page,
  signIn,
}) => {
  await signIn('Letícia', '/mirtal/Checkin?codigo=INOVACAO')
  await confirm(page)
  await expect(page.getByText('Informe o seu nome.')).toBeVisible()
  await page.getByLabel('Nome').fill('Letícia Prado')
  await page.getByLabel('E-mail').fill('leticia@exemplo.com')
  await confirm(page)
  await expect(page).toHaveURL(/\/mirtal\/CheckinErro/)
  await expect(page.getByText('O evento terminou em')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Voltar ao check-in' }).click()
  await expect(page.getByLabel('Nome')).toHaveValue('Letícia Prado')
  await expect(page.getByLabel('E-mail')).toHaveValue('leticia@exemplo.com')

  for (const outcome of ['CheckinErro', 'CheckinSucesso']) {
    await page.goto(`/mirtal/${outcome}`)
    await expect(page).toHaveURL('/mirtal/HomeUsuarioExterno')
  }
  await page.goto('/mirtal/Checkin?codigo=NADA')
  await expect(page.getByRole('heading', { name: 'Não encontramos este evento' })).toBeVisible()
  await expect(page.getByLabel('Nome')).toHaveCount(0)
})
