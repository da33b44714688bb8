import { expect, test } from './app.ts'

test('who leaves while something is being changed hears whether it was', async ({ page, server, signIn }) => {
  const subject = page.getByRole('link', { name: /Informe de rendimentos/ })
  const remove = async () => {
    await subject.click()
    await page.getByRole('button', { name: 'Excluir' }).click()
    const underWay = page.waitForRequest(/ExcluirMultiplasMensagens/)
    await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
    await underWay
    await page.goBack()
    await expect(subject).toBeVisible()
  }
  // Long enough to have left before the answer comes.
  await page.route(/ExcluirMultiplasMensagens/, async route => {
    await new Promise(resolve => setTimeout(resolve, 1500))
    await route.continue()
  })
  await signIn('Marina', '/mirtal/Mensagens')
  await server.trouble('ExcluirMultiplasMensagens', { mode: 'refuse', times: 1 })
  await remove()
  await expect(page.getByText('Não foi possível concluir.')).toBeVisible()
  await remove()
  await expect(page.getByText('Mensagem excluída.')).toBeVisible()
  await expect(subject).toBeHidden()
})
