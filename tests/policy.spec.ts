import { expect, test } from './app.ts'

test('the page runs no script of strangers, and has what cameras, detectors and files need', async ({
  page,
}) => {
  const reply = await page.goto('/mirtal/Login')
  const policy = reply!.headers()['content-security-policy']
  expect(policy).toContain("script-src 'self'")
  expect(policy).toMatch(/; frame-ancestors 'self'$/)
  const refused = await page.evaluate(async () => {
    const refused: string[] = []
    addEventListener('securitypolicyviolation', ({ effectiveDirective }) => refused.push(effectiveDirective))
    const loaded = (element: HTMLElement) =>
      new Promise(resolve => {
        for (const event of ['load', 'error', 'loadedmetadata']) element.addEventListener(event, resolve)
      })
    const add = <E extends HTMLElement>(element: E, values: Partial<E>) => {
      const done = loaded(element)
      document.body.append(Object.assign(element, values))
      return done
    }

    const svg = '<svg xmlns="http://www.w3.org/2000/svg"/>'
    const blob = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }))
    for (const src of [`data:image/svg+xml,${svg}`, blob]) await add(new Image(), { src })
    await add(document.createElement('video'), { src: blob })
    await fetch('data:,a')
    await WebAssembly.compile(new Uint8Array([0, 97, 115, 109, 1, 0, 0, 0]))
    new Worker('/scripts/trigger_1_.js').terminate()
    const allowed = refused.splice(0)

    add(document.createElement('script'), { textContent: 'document.title = "strange"' })
    await add(document.createElement('script'), { src: 'https://example.org/strange.js' })
    return { allowed, refused: [...new Set(refused)] }
  })
  expect(refused).toEqual({ allowed: [], refused: ['script-src-elem'] })
  await expect(page).not.toHaveTitle('strange')
})
