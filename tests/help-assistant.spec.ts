import type { Page } from '@playwright/test'
import { accessible, expect, test } from './app.ts'
import { asPhone } from './phone.ts'

const field = (page: Page) => page.getByLabel('Sua pergunta')
async function ask(page: Page, question: string) {
  await field(page).fill(question)
  await field(page).press('Enter')
}
const answers = (page: Page) => page.getByRole('list', { name: 'Conversa' }).locator('.answer')

test('an answer comes with its references, and a question that fails is not lost', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/Home')
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByLabel('Buscar serviço').fill('legislação')
  await page.getByRole('link', { name: 'Assistente de legislação' }).click()
  await accessible(page)
  await ask(page, 'Posso dividir as férias?')
  await expect(answers(page)).toContainText('30 dias de férias por ano')
  await expect(answers(page)).toContainText('Férias, no Mirtal')
  const again = page.getByRole('button', { name: 'Gerar novamente' })
  await expect(again).toBeVisible()
  await expect(field(page)).toBeFocused()
  await expect(field(page)).toHaveValue('')
  await accessible(page)

  await ask(page, 'O sistema está indisponível?')
  await expect(page.getByText('A consulta à legislação está indisponível agora.')).toBeVisible()
  await expect(field(page)).toHaveValue('O sistema está indisponível?')
  await expect(answers(page)).toHaveCount(1)

  await ask(page, `<img src="x" alt="figura"> ${'a'.repeat(100)}`)
  await expect(answers(page).last()).toContainText('<img src="x" alt="figura">')
  await expect(page.getByAltText('figura')).toHaveCount(0)
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
  // A tap shows the rest at once.
  await answers(page).last().click()
  await expect(again).toBeVisible()
  await again.click()
  await expect(answers(page)).toHaveCount(2)
  await expect(again).toBeVisible()

  // Whoever looks something up meanwhile finds the conversation again.
  await page.getByRole('button', { name: 'Voltar' }).click()
  await page.goForward()
  await expect(answers(page)).toHaveCount(2)
  await page.getByRole('button', { name: 'Nova conversa' }).click()
  await expect(page.getByRole('heading', { name: 'O que você quer saber sobre a legislação?' })).toBeVisible()
})

test('what is dictated stands in the field and waits there', async ({ page, signIn }) => {
  const phone = await asPhone(page, {
    'SpeechRecognition.available': { available: true },
    'SpeechRecognition.requestPermissions': { speechRecognition: 'granted' },
  })
  await signIn('Marina', '/mirtal/Assistente')
  await field(page).fill('Bom dia.')
  await page.getByRole('button', { name: 'Ditar a pergunta' }).click()
  await phone.happen('SpeechRecognition.partialResults', { matches: ['quantos dias'] })
  await phone.happen('SpeechRecognition.partialResults', { matches: ['quantos dias de férias eu tenho'] })
  await expect(field(page)).toHaveValue('Bom dia. quantos dias de férias eu tenho')
  await page.getByRole('button', { name: 'Parar de ouvir' }).click()
  await expect(page.getByRole('button', { name: 'Ditar a pergunta' })).toBeVisible()
  await expect.poll(phone.calls).toContain('SpeechRecognition.stop')
  await expect(answers(page)).toHaveCount(0)

  await page.getByRole('button', { name: 'Ditar a pergunta' }).click()
  await expect.poll(async () => (await phone.calls()).at(-1)).toBe('SpeechRecognition.start')
  await phone.happen('SpeechRecognition.listeningState', { state: 'stopped', reason: 'error' })
  await expect(page.getByText('A fala não está disponível')).toBeVisible()
})

test('a browser that does not listen says so', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    for (const name of ['SpeechRecognition', 'webkitSpeechRecognition']) Reflect.deleteProperty(window, name)
  })
  await signIn('Marina', '/mirtal/Assistente')
  // The second time no less than the first.
  for (let time = 0; time < 2; time++) {
    await page.getByRole('button', { name: 'Ditar a pergunta' }).click()
    await expect(page.getByText('A fala não está disponível')).toBeVisible()
    await page.getByRole('button', { name: 'Fechar' }).click()
    await expect(page.getByText('A fala não está disponível')).toBeHidden()
  }
})
