/*
 * Follows messages and surveys from the list to the single item and back: reading, printing,
 * downloading, deleting, searching and answering. The numbers hang together: 45 messages come in
 * portions that begin with 20, three are unread, and two surveys wait. Tests that need the whole
 * list call loadAll, which presses "Carregar mais" until the button is gone. Several steps hold up
 * or refuse an answer on purpose, to see that the screen neither loses its place nor believes
 * something that didn't happen.
 */
import type { Page } from '@playwright/test'
import { accessible, expect, loseAnswer, test } from './app.ts'

const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name })
const NEWEST = '/mirtal/MensagemDetalhe?IdMensagem=48245'

test('a message shows its text, links and attachments, and is printed whole', async ({
  page,
  server,
  signIn,
}) => {
  // An init script runs in frames as well. Only inside a frame is print replaced, by one that
  // leaves the title and text in the window above, where the end of the test reads them.
  await page.addInitScript(() => {
    // The browser's own window for printing would stand over the page.
    if (parent !== window)
      window.print = () => {
        ;(parent as typeof window & { printed: string }).printed =
          `${document.title}: ${document.body.textContent}`
      }
  })
  await signIn('Marina', NEWEST)
  await expect(heading(page, 'Informe de rendimentos')).toBeVisible()
  await expect(page.getByRole('cell', { name: '15/01' })).toBeVisible()
  await accessible(page)

  await page.getByRole('link', { name: 'contracheques do ano' }).click()
  await expect(heading(page, 'Contracheques')).toBeVisible()
  await page.goBack()

  const file = page.waitForEvent('download')
  await page.getByRole('button', { name: /Calendário da declaração/ }).click()
  // The name of the file is made from "Calendário da declaração" without its accents and spaces.
  expect((await file).suggestedFilename()).toBe('Calendariodadeclaracao.pdf')
  await server.trouble('ActionGetAnexo', { mode: 'fail', text: 'O arquivo não foi encontrado.', times: 1 })
  await page.getByRole('button', { name: /Calendário da declaração/ }).click()
  await expect(page.getByText('O arquivo não foi encontrado.')).toBeVisible()

  await page.getByRole('button', { name: 'Imprimir' }).click()
  // Polled, because the frame prints some time after the press and the value is undefined until
  // then. The s flag lets the pattern run across line breaks from the subject to the table cell.
  await expect
    .poll(() => page.evaluate(() => (window as typeof window & { printed: string }).printed))
    .toMatch(/^Mensagem: *Informe de rendimentos.*Coordenação de Pagamento.*15\/01/s)
})

/**
 * Rows are recognised by words from their senders, so a message whose link has none of these words
 * would not be counted.
 */
const rows = (page: Page) =>
  page.getByRole('main').getByRole('link', { name: /Coordenação|Gestão|Saúde|Escola|Equipe/ })
const more = (page: Page) => page.getByRole('button', { name: 'Carregar mais' })
/**
 * The first row is awaited because isVisible() answers at once: on a list still loading there is
 * no button yet, and the loop would end before it began. After a press the count must grow before
 * the button is looked at again, or one portion could be asked for twice.
 */
async function loadAll(page: Page) {
  await expect(rows(page).first()).toBeVisible()
  while (await more(page).isVisible()) {
    const before = await rows(page).count()
    await more(page).click()
    await expect.poll(() => rows(page).count()).toBeGreaterThan(before)
  }
}
const unread = (page: Page, count: number) =>
  expect(page.getByText(`${count} não lidas`, { exact: true })).toBeVisible()

test('a message opens its screen under the link that it is about, unless the person has gone on by then', {
  tag: '@real',
}, async ({ page, signIn }) => {
  const link = page.getByLabel('Trocar de vínculo')
  await signIn('Marina', '/mirtal/MinhaSaude')
  await link.selectOption({ index: 1 })
  await expect(page.getByText('Vínculo UFP 2098341')).toBeVisible()
  await page.goto('/mirtal/Mensagens')
  const message = page.getByRole('main').getByText('Exame periódico: próximas etapas')
  await message.click()
  // Holds the change of link open until the test lets it go, so that the person has certainly left
  // before the answer arrives.
  const held = Promise.withResolvers<void>()
  await page.route('**/ActionUsarVinculo', async route => {
    await held.promise
    await route.continue()
  })
  const way = page.getByRole('link', { name: 'Minha saúde' })
  const asked = page.waitForRequest('**/ActionUsarVinculo')
  await way.click()
  await asked
  await page.goBack()
  await expect(page.getByRole('searchbox')).toBeVisible()
  const answered = page.waitForResponse('**/ActionUsarVinculo')
  // The wait for the response was set up before this release, so the answer can't slip by. The
  // network then falls quiet, which gives a late answer the time to move the page, if it were to
  // do so.
  held.resolve()
  await answered
  await page.waitForLoadState('networkidle')
  // Can only be clicked if the list is still there, so the late answer hasn't opened the health
  // screen.
  await message.click()
  const loads: string[] = []
  page.on('request', call => {
    if (call.url().endsWith('/ActionExibirAtestado')) loads.push(call.url())
  })
  await way.click()
  await expect(page).toHaveURL(/MinhaSaude$/)
  await expect(page.getByText('Vínculo MAP 1234567')).toBeVisible()
  await page.waitForLoadState('networkidle')
  // Exactly one load: the screen must not ask first under the link being left and then again under
  // the new one.
  expect(loads).toHaveLength(1)
})

test('what is ticked is deleted for good, and paging on leaves nothing out', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/Mensagens')
  await expect(rows(page)).toHaveCount(20)
  await accessible(page)
  await page.getByRole('button', { name: 'Selecionar' }).click()
  const tick = (subject: string) => page.getByRole('checkbox', { name: new RegExp(subject) })
  await tick('Exame periódico').check()
  await tick('Recesso de fim de ano').check()
  // A tick that the search hides is not meant.
  await tick('Programe as férias').check()
  const search = page.getByRole('searchbox', { name: 'Buscar mensagens' })
  // Typed without accents, it must still find "férias" and "próximo". Of the three ticks only one
  // is in sight, so the button counts one.
  await search.fill('ferias do proximo')
  await expect(page.getByRole('button', { name: 'Excluir (1)' })).toBeVisible()
  // With this tick taken away two are left, which the search had hidden but not cleared.
  await tick('Programe as férias').uncheck()
  await search.fill('')
  const remove = page.getByRole('button', { name: 'Excluir (2)' })
  await accessible(page)

  await server.trouble('ActionExcluirMultiplasMensagens', { mode: 'refuse', times: 1 })
  const question = page.getByRole('alertdialog')
  // Serves for the refused attempt and the successful one alike: the question closes in both
  // cases, so only what follows tells them apart.
  const confirm = async () => {
    await remove.click()
    await expect(question).toContainText('Deseja excluir definitivamente a(s) mensagem(ns) selecionada(s)?')
    await question.getByRole('button', { name: 'Excluir' }).click()
    await expect(question).toBeHidden()
  }
  await confirm()
  await expect(page.locator('.feedback')).toContainText('Não foi possível concluir')
  // After a refusal the ticks have to remain, so the second attempt needs no new selection.
  await expect(tick('Exame periódico')).toBeChecked()
  await confirm()
  await expect(rows(page)).toHaveCount(18)

  await loadAll(page)
  const all = await rows(page).evaluateAll(links => links.map(link => link.getAttribute('href')))
  // Of 45 messages two are deleted, which leaves 43. The set shows that none came twice, the
  // length that none is missing. Paging by position alone would skip two here, since the rows
  // moved up.
  expect(new Set(all).size).toBe(43)
  expect(all).toHaveLength(43)
  await page.reload()
  // A reload keeps as many rows as had been loaded and doesn't fall back to the first portion.
  await expect(rows(page)).toHaveCount(43)
})

test('a word finds the oldest message, and Back leads to the same place of the list', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina')
  const bell = page.getByRole('link', { name: /^Mensagens \d/ })
  await expect(bell).toContainText('3')
  await bell.click()
  const search = page.getByRole('searchbox', { name: 'Buscar mensagens' })
  await search.fill('bom proveito')
  await expect(rows(page)).toHaveText([/Boas-vindas/])
  await search.fill('')
  await expect(rows(page)).toHaveCount(20)

  await loadAll(page)
  await unread(page, 3)
  // Counted from zero, this is the forty-first row, far beyond the first twenty. Coming back to it
  // needs the later portions as well.
  const old = rows(page).nth(40)
  await expect(old).toContainText('Não lida')
  await old.scrollIntoViewIfNeeded()
  const place = () => page.evaluate(() => Math.round(scrollY))
  await old.click()
  await expect(heading(page, 'Teletrabalho')).toBeVisible()
  // However slow the list is.
  await server.trouble('Mensagens/DataActionCarregar', { mode: 'wait', ms: 2000, times: 1 })
  // The list takes two seconds to answer now, and the scroll position must be right all the same.
  await page.getByRole('button', { name: 'Voltar' }).click()
  await expect(old).toBeInViewport()
  // Being in view isn't enough, as a list cut short could show the row near the top. The page has
  // to be scrolled down as well.
  await expect.poll(place).toBeGreaterThan(1000)
  await unread(page, 2)
  await expect(old).not.toContainText('Não lida')
  await expect(rows(page)).toHaveCount(45)

  await old.click()
  await page.getByRole('button', { name: 'Excluir' }).click()
  const question = page.getByRole('alertdialog')
  await expect(question).toContainText('Deseja excluir definitivamente a mensagem?')
  await question.getByRole('button', { name: 'Excluir' }).click()
  // One fewer than 45, without loading the portions again.
  await expect(rows(page)).toHaveCount(44)
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(bell).toContainText('2')

  // A count that is refused changes nothing.
  await server.trouble('ActionGetMensagensNaoLidasPastaEntrada', { mode: 'refuse' })
  // Awaiting the refusal matters: the bell already shows 2, so checking it sooner would prove
  // nothing.
  const asked = page.waitForResponse(/ActionGetMensagensNaoLidasPastaEntrada/)
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await asked
  await expect(bell).toContainText('2')
})

test('a survey keeps its answers until it is sent, and then waits no longer', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/Mensagens')
  const surveys = page.getByRole('tab', { name: 'Pesquisas (2)' })
  await surveys.click()
  const survey = page.getByRole('link', { name: /Como é trabalhar aqui/ })
  await survey.click()
  await expect(page.getByText('Ninguém saberá o que você respondeu.')).toBeVisible()
  await accessible(page)
  await page.getByLabel('O que você mudaria primeiro?').fill('A iluminação')
  await page.getByRole('radio', { name: 'Muito bem' }).check()
  await page.goBack()
  // Back leads to the tab of surveys from which the person came, not to the messages.
  await expect(surveys).toHaveAttribute('aria-selected', 'true')

  await survey.click()
  await expect(page.getByLabel('O que você mudaria primeiro?')).toHaveValue('A iluminação')
  await expect(page.getByRole('radio', { name: 'Muito bem' })).toBeChecked()
  await page.getByRole('checkbox', { name: 'Teletrabalho' }).check()
  for (const part of ['Espaço e mobiliário', 'Computadores e rede', 'Conversa com a chefia'])
    await page.getByRole('radiogroup', { name: part }).getByRole('radio', { name: 'Bom' }).check()

  const send = page.getByRole('button', { name: 'Enviar respostas' })
  await send.click()
  const term = page.getByRole('region', { name: 'Como usamos as respostas' })
  // The first press sends nothing: it takes the person to the terms, which must be read to the
  // end. With the focus there, the End key scrolls them.
  await expect(term).toBeFocused()
  await expect(page.getByText('Leia até o fim para enviar.')).toHaveCount(1)
  await page.keyboard.press('End')
  await expect(page.getByText('Leia até o fim para enviar.')).toHaveCount(0)
  await send.click()
  // With the terms read, the press goes on to check the answers, and exactly one is missing: the
  // question about length of service.
  await expect(page.getByText('Responda para enviar.')).toHaveCount(1)
  await page.getByLabel('Há quanto tempo').selectOption('Mais de 5 anos')
  await accessible(page)

  await server.trouble('ActionEnviarRespostas', { mode: 'refuse', text: 'Tente mais tarde.', times: 1 })
  await send.click()
  await expect(page.locator('.feedback')).toContainText('Tente mais tarde.')
  // The answers arrive, though nobody hears of it: the next press finds them there.
  await loseAnswer(page, 'EnviarRespostas')
  await send.click()
  await expect(page.locator('.feedback')).toContainText('Não foi possível falar com o serviço.')
  // The service has these answers already, so the same press must end in thanks and not in a
  // second submission or an error.
  await send.click()
  await expect(heading(page, 'Obrigado por responder!')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Voltar às pesquisas' }).click()
  await expect(page.getByRole('tab', { name: 'Pesquisas (1)' })).toHaveAttribute('aria-selected', 'true')
  // Nobody is thanked for what they didn't send.
  await page.goto('/mirtal/ResultadoPesquisa')
  // Opened directly, the page of thanks gives way to the list, where the answered survey is gone
  // and one remains.
  await expect(page.getByRole('tab', { name: 'Pesquisas (1)' })).toHaveAttribute('aria-selected', 'true')
  await expect(survey).toBeHidden()

  // Where the device keeps nothing, a survey has its questions all the same, and what was sent is no failure.
  await page.addInitScript(() => {
    indexedDB.open = () => {
      throw new Error('Sem banco de dados')
    }
  })
  // An init script takes effect at the next load, so the page is reloaded before the remaining
  // survey is opened. From here on opening the database throws at once.
  await page.reload()
  await page.getByRole('link', { name: /O que achou do aplicativo/ }).click()
  await page.getByRole('radio').last().check()
  await send.click()
  await expect(heading(page, 'Obrigado por responder!')).toBeVisible()
})
