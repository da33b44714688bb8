import { accessible, expect, test } from './app.ts'

test('the bar of destinations stands at the bottom up to 1024 px, and in the header from there', async ({
  page,
  signIn,
}) => {
  await signIn('Marina')
  const bar = page.getByRole('navigation', { name: 'Principal' })
  await expect(bar.getByRole('link', { name: 'Início' })).toHaveAttribute('aria-current', 'page')
  for (const [width, inHeader] of [
    [1024, 0],
    [1025, 1],
  ] as const) {
    await page.setViewportSize({ width, height: 700 })
    await expect(page.getByRole('banner').getByRole('navigation', { name: 'Principal' })).toHaveCount(
      inHeader,
    )
    const { y } = (await bar.boundingBox())!
    expect(y > 500).toBe(!inHeader)
    await accessible(page)
  }
})
