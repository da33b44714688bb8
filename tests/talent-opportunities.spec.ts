import type { Page } from '@playwright/test'
import { accessible, day, expect, loseAnswer, pdf, test } from './app.ts'

const notices = (page: Page) => page.getByRole('link', { name: /Falta|Encerrado/ }).locator('b')
const NOTICE = 'Análise de dados para a gestão de pessoas'

test('notices come by their days, the open ones first of all', async ({ page, signIn }) => {
  await signIn('João', '/mirtal/Oportunidades')
  const open = [NOTICE, 'Gestão de projetos de abastecimento', 'Atendimento ao estudante']
  await expect(notices(page)).toHaveText(open)
  for (const days of ['Faltam 2 dias', 'Faltam 9 dias', 'Faltam 10 dias'])
    await expect(page.getByText(days)).toBeVisible()
  await accessible(page)
  await page.getByRole('heading', { name: 'Filtrar' }).click()
  await page.getByLabel('Inscrições').selectOption('Todas')
  await expect(notices(page)).toHaveText([...open, 'Chefia da Divisão de Acervos'])
  await page.getByRole('link', { name: /Chefia/ }).click()
  await expect(page.getByRole('tab', { name: 'Etapas' })).toBeVisible()
  await page.goBack()
  await expect(notices(page)).toHaveCount(4)
})

test('whoever applies too late learns it, and is offered it no longer', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/OportunidadeDetalhe?IdEditalInput=101&IdOportunidadeInput=1')
  const apply = page.getByRole('button', { name: 'Quero me candidatar' })
  await apply.click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await server.post('/local/today', { date: day(3) })
  await page.getByRole('button', { name: 'Aceitar e enviar' }).click()
  await expect(page.getByRole('alert')).toContainText('já terminaram')
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(apply).toBeHidden()
})

test('a search narrows the notices, and is there again after one of them', async ({ page, signIn }) => {
  await signIn('Letícia', '/mirtal/BuscarOportunidades')
  await expect(page.getByRole('heading', { name: '3 editais' })).toBeVisible()
  await page.getByLabel('Buscar área, tarefa ou órgão').fill('estudante')
  await expect(page.getByRole('heading', { name: '1 edital' })).toBeVisible()
  await page.getByLabel('Buscar área, tarefa ou órgão').fill('')
  await expect(page.getByRole('heading', { name: '3 editais' })).toBeVisible()
  await page.getByRole('heading', { name: 'Filtrar' }).click()
  await page.getByRole('combobox', { name: 'Cidade' }).click()
  await page.getByRole('option', { name: 'Recife/PE' }).click()
  await page.getByRole('button', { name: 'Filtrar' }).click()
  await expect(page.getByRole('heading', { name: '1 edital' })).toBeVisible()
  await accessible(page)
  await page.getByRole('link', { name: /abastecimento/ }).click()
  await expect(page.getByRole('heading', { name: 'Gestão de projetos de abastecimento' })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('heading', { name: '1 edital' })).toBeVisible()
})

test('a shared link leads whoever signs in to the notice, whose texts run nothing', async ({ page }) => {
  await page.goto('/mirtal/page1.html?id=101&page=EditalDetalhe')
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await page.getByRole('button', { name: 'Marina' }).click()
  await expect(page.getByRole('heading', { name: NOTICE })).toBeVisible()
  await page.getByRole('tab', { name: 'Sobre o edital' }).click()
  await expect(page.getByText('torna pública a seleção')).toBeVisible()
  await accessible(page)
  expect(await page.evaluate(() => 'invaded' in window)).toBe(false)

  // A browser without a share sheet copies the link.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.getByRole('button', { name: 'Compartilhar' }).click()
  await expect(page.getByText('Link copiado.')).toBeVisible()
  const link = `https://${new URL(page.url()).host}/mirtal/page1.html?id=101&page=EditalDetalhe`
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(link)

  await page.goto('/mirtal/page1.html?id=101&page=MeusDadosPessoais')
  await expect(page).toHaveURL('/mirtal/Home')
})

test('applying is one way, and can be taken back with its documents', { tag: '@real' }, async ({
  page,
  signIn,
}) => {
  await signIn('João', '/mirtal/OportunidadeDetalhe?IdEditalInput=101&IdOportunidadeInput=1')
  const apply = page.getByRole('button', { name: 'Quero me candidatar' })
  await apply.click()
  await page.getByRole('button', { name: 'Criar currículo' }).click()
  await expect(page.getByRole('heading', { name: 'Termos da candidatura' })).toBeFocused()
  await accessible(page)
  // The application arrives, though nobody hears of it: the next press finds it there.
  const send = page.getByRole('button', { name: 'Aceitar e enviar' })
  await loseAnswer(page, 'PostOportunidadesInscricao')
  await send.click()
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await send.click()
  await expect(page.getByText('Candidatura enviada.')).toBeVisible()
  const withdraw = page.getByRole('button', { name: 'Desistir da candidatura' })
  await expect(withdraw).toBeVisible()

  await page.getByRole('link', { name: 'Anexar documento' }).click()
  await page.getByLabel('O que é?').selectOption('Diploma')
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('dialog').getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles(pdf)
  await accessible(page)
  // A phone may end the app behind its camera.
  await expect(page.getByRole('button', { name: pdf.name })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('button', { name: pdf.name })).toBeVisible()
  await loseAnswer(page, 'PostOportunidadeDocumento')
  await page.getByRole('button', { name: 'Anexar', exact: true }).click()
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await page.getByRole('button', { name: 'Anexar', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Remover Diploma' })).toHaveCount(1)

  await withdraw.click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Desistir' }).click()
  await expect(apply).toBeVisible()
  await expect(page.getByRole('button', { name: 'Remover Diploma' })).toBeHidden()
})

test('a profile is answered page by page, once its term has been read', async ({ page, signIn }) => {
  await signIn('Camila', '/mirtal/PerfilProfissQuestionariosPendentes')
  await page.getByRole('button', { name: /Analista Administrativo/ }).click()
  const accept = page.getByRole('button', { name: 'Aceitar e responder' })
  await accept.click()
  await expect(page.getByText('Leia até o fim para aceitar.')).toBeVisible()
  await accessible(page)
  await page.getByRole('region', { name: 'Termo de uso' }).press('End')
  await expect(page.getByText('Lido', { exact: true })).toBeVisible()
  await accept.click()

  const questions = page.getByRole('group')
  const answer = async (option: string) => {
    await expect(questions).toHaveCount(3)
    for (const question of await questions.all()) await question.getByLabel(option, { exact: true }).check()
  }
  const next = page.getByRole('button', { name: 'Avançar' })
  await answer('Concordo')
  await accessible(page)
  // Though the server has the answers, this page stays until the person goes on.
  await loseAnswer(page, 'PostPerfilProfissRespostas')
  await next.click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  // What is changed while the answers are on their way is not lost.
  let arrive = () => {}
  const arrival = new Promise<void>(resolve => {
    arrive = resolve
  })
  await page.route('**/ActionPostPerfilProfissRespostas', route => arrival.then(() => route.continue()), {
    times: 1,
  })
  const sending = page.waitForRequest(/ActionPostPerfilProfissRespostas/)
  await next.click()
  await sending
  await questions.first().getByLabel('Concordo em parte', { exact: true }).check()
  arrive()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()
  await answer('Discordo')
  await page.getByRole('button', { name: 'Voltar' }).last().click()
  await expect(page.getByText('Etapa 1 de 3')).toBeVisible()
  await expect(questions.first().getByLabel('Concordo em parte', { exact: true })).toBeChecked()
  await next.click()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()
  await expect(questions.first().getByLabel('Discordo', { exact: true })).toBeChecked()
  await next.click()
  await expect(page.getByText('Etapa 3 de 3')).toBeVisible()

  // The request's number alone finds the page that comes next, and the answers before it.
  const code = new URL(page.url()).searchParams.get('codigoRequerimento')
  await page.goto(`/mirtal/PerfilProfissiografico?codigoRequerimento=${code}&paginaGrupo=2`)
  await expect(questions.first().getByLabel('Discordo', { exact: true })).toBeChecked()
  await page.goto(`/mirtal/PerfilProfissiografico?codigoRequerimento=${code}`)
  await expect(page.getByText('Etapa 3 de 3')).toBeVisible()
  await page.getByLabel('Respondi com sinceridade.').check()
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Falta isto para continuar.')).toBeVisible()

  // What was changed last is saved before the whole is sent.
  await answer('Concordo')
  const calls: string[] = []
  page.on('request', request => calls.push(request.url().split('/').at(-1)!))
  // It arrives, though nobody hears of it: the next press finds it there.
  await loseAnswer(page, 'PostPerfilProfissQuestionarioCandidato')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Perfil enviado' })).toBeVisible()
  expect(calls.filter(call => call.startsWith('Action')).slice(0, 2)).toEqual([
    'ActionPostPerfilProfissRespostas',
    'ActionPostPerfilProfissQuestionarioCandidato',
  ])
})

test('from the curriculum a candidate comes back to the request that led there', async ({ page, signIn }) => {
  await signIn('Camila', '/')
  await page.getByRole('button', { name: /Ingresso no serviço público/ }).click()
  await page.getByRole('button', { name: 'Abrir o currículo' }).click()
  await expect(page.getByRole('button', { name: 'Escreva sobre você' })).toBeVisible()
  await page.getByRole('button', { name: 'Voltar', exact: true }).click()
  await expect(page.getByRole('heading', { name: 'Ingresso no serviço público' })).toBeVisible()

  await page.goto('/mirtal/PerfilProfissQuestionariosPendentes')
  await page.getByRole('button', { name: /Meu currículo/ }).click()
  await expect(page.getByRole('heading', { name: 'Meu currículo' })).toBeVisible()
  await page.getByRole('button', { name: 'Voltar', exact: true }).click()
  await expect(page).toHaveURL('/mirtal/PerfilProfissQuestionariosPendentes')
})
