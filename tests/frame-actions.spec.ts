import { expect, test } from './modules.ts'

// One server of modules serves them all.
test.describe.configure({ mode: 'default' })

test('HTML from the server keeps its text and loses what could do harm', async ({ page, put }) => {
  await put('')
  const clean = (html: string) =>
    page.evaluate(async html => (await import('/src/app/text/html.ts' as string)).sanitizeHtml(html), html)
  const harmless =
    '<h2>Aviso</h2><p><b>Prazo</b></p><table><tbody><tr><td colspan="2">1</td></tr></tbody></table>'
  expect(await clean(harmless)).toBe(harmless)
  for (const [html, safe] of [
    ['<p onclick="x()">a<script>x()</script><iframe src="https://a.b"></iframe></p>', '<p>a</p>'],
    ['<form action="https://a.b"><input name="senha"><button>Entrar</button></form>', 'Entrar'],
    ['<img src="x" onerror="x()">a<style>*{display:none}</style>', 'a'],
    ['<a href="javascript:x()">a</a>', '<a>a</a>'],
    // A link without a host means the app's own.
    [
      '<a href="/mirtal/Home">a</a>',
      `<a href="${new URL(page.url()).origin}/mirtal/Home" target="_blank" rel="opener">a</a>`,
    ],
    ['<p class="veil" id="app" style="position:fixed;inset:0">a</p>', '<p>a</p>'],
    [
      '<p style="text-align: center; background: url(https://a.b)">a</p>',
      '<p style="text-align: center;">a</p>',
    ],
    [
      '<a href="https://a.b/?c=1" target="_self">a</a>',
      '<a href="https://a.b/?c=1" target="_blank" rel="noopener noreferrer">a</a>',
    ],
  ] as const)
    expect(await clean(html)).toBe(safe)
})

test('the focus finds the element that is meant', async ({ page, put }) => {
  await put(`
    <ul>
      <li><button>Um</button><h2 id="titulo" hidden>Um</h2><p id="texto">um</p></li>
      <li><button>Dois</button><h2 id="titulo">Dois</h2><p id="texto">dois</p></li>
    </ul>
    <input>
    <dialog><h2 id="aviso">No diálogo</h2></dialog><h2 id="aviso">Atrás</h2>`)
  const focus = (id: string) =>
    page.evaluate(async id => (await import('/src/app/page/accessibility.ts' as string)).SetFocus(id, 0), id)

  await focus('titulo')
  await expect(page.getByRole('heading', { name: 'Dois' })).toBeFocused()
  await page.getByRole('button', { name: 'Dois' }).focus()
  await focus('texto')
  await expect(page.getByText('dois', { exact: true })).toBeFocused()
  await focus('falta')
  await expect(page.getByText('dois', { exact: true })).toBeFocused()
  // Whoever has gone on to a field meanwhile types there.
  await page.evaluate(async () => {
    const { SetFocus } = await import('/src/app/page/accessibility.ts' as string)
    SetFocus('titulo', 0)
    const field = document.querySelector('input')!
    field.focus()
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'a', bubbles: true }))
    await new Promise(resolve => setTimeout(resolve, 50))
  })
  await expect(page.getByRole('textbox')).toBeFocused()
  await page.evaluate(() => document.querySelector('dialog')!.showModal())
  await focus('aviso')
  await expect(page.getByText('No diálogo')).toBeFocused()
})

test('what a screen reader should say is said again when it is repeated', async ({ page, put }) => {
  await put('<dialog>Diálogo</dialog>')
  const said = page.getByRole('status')
  const announce = () =>
    page.evaluate(async () => {
      const { announce } = await import('/src/app/page/accessibility.ts' as string)
      announce('Dados carregados')
      return document.querySelector('[role=status]')!.textContent
    })
  for (const open of [false, true]) {
    if (open) await page.evaluate(() => document.querySelector('dialog')!.showModal())
    expect(await announce()).toBe('')
    await expect(said).toHaveText('Dados carregados')
  }
  await expect(page.getByRole('dialog').getByRole('status')).toHaveText('Dados carregados')
})

test('a cut description opens and closes with its link', async ({ page, put }) => {
  await put(`<p id="d" class="hideContent" style="width: 10em">${'palavra '.repeat(50)}</p>
    <button><span id="t">Ver mais</span><i id="i"></i></button>`)
  const height = async () => (await page.locator('#d').boundingBox())!.height
  const toggle = () =>
    page.evaluate(async () =>
      (await import('/src/app/page/disclosure.ts' as string)).ToggleHideShowContentFromLink('d', 't', 'i'),
    )
  await toggle()
  const whole = await height()
  await expect(page.getByRole('button', { name: 'Ver menos', expanded: true })).toBeVisible()
  await toggle()
  expect(await height()).toBeLessThan(whole / 3)
  await expect(page.getByRole('button', { name: 'Ver mais', expanded: false })).toBeVisible()
})

test('the captcha is drawn when its script arrives, and once', async ({ page, put }) => {
  await put('<div id="aqui"></div>')
  let release = () => {}
  let asked = 0
  const late = new Promise<void>(resolve => {
    release = resolve
  })
  await page.route('**/local/captcha.js*', async route => {
    if (++asked === 1) return route.abort()
    await late
    await route.fulfill({
      contentType: 'text/javascript',
      body: `captcha = {
        render: (element, { sitekey }) => element.append(sitekey) ?? 7,
        getResponse: widget => 'resposta ' + widget,
        reset: widget => { captcha.getResponse = () => 'nova ' + widget },
      }`,
    })
  })
  const results = await page.evaluate(async () => {
    const { showCaptcha } = await import('/src/app/session/captcha.ts' as string)
    const failure = await showCaptcha('chave', 'aqui').catch((fault: Error) => fault.message)
    Object.assign(window, {
      twice: Promise.all([showCaptcha('chave', 'aqui'), showCaptcha('chave', 'aqui')]),
    })
    return failure
  })
  expect(results).toContain('Tente novamente')
  release()
  await expect(page.locator('#aqui')).toHaveText('chave')
  const answers = await page.evaluate(async () => {
    const { captchaReset, captchaResponse } = await import('/src/app/session/captcha.ts' as string)
    await (window as unknown as { twice: Promise<void> }).twice
    const first = captchaResponse()
    captchaReset()
    return [first, captchaResponse(), document.getElementById('aqui')!.textContent]
  })
  expect(answers).toEqual(['resposta 7', 'nova 7', 'chave'])
  expect(asked).toBe(2)
})

test('the local captcha gives an answer when it is ticked', async ({ page, put }) => {
  await put('<div id="aqui"></div>')
  const response = () =>
    page.evaluate(async () => (await import('/src/app/session/captcha.ts' as string)).captchaResponse())
  await page.evaluate(async () =>
    (await import('/src/app/session/captcha.ts' as string)).showCaptcha('local', 'aqui'),
  )
  const box = page.getByRole('checkbox', { name: 'Não sou um robô' })
  expect(await response()).toBe('')
  await box.check()
  await expect.poll(response).toMatch(/.{20}/)
  await page.evaluate(async () => (await import('/src/app/session/captcha.ts' as string)).captchaReset())
  await expect(box).not.toBeChecked()
  expect(await response()).toBe('')
})

test('events are noted on the device, whatever becomes of them', async ({ page, put }) => {
  await put('')
  const events = await page.evaluate(async () => {
    const { LogEventoAnalytics } = await import('/src/app/analytics.ts' as string)
    for (let count = 0; count < 250; count++) LogEventoAnalytics(`evento_${count}`)
    return (window as unknown as { mirtalEvents: { event: string }[] }).mirtalEvents.map(({ event }) => event)
  })
  expect([events.length, events.at(-1)]).toEqual([200, 'evento_249'])
})

test('the analytics client is started once, and its failures disturb nobody', async ({ page, put }) => {
  await put('')
  await page.route('**/client.js*', route =>
    route.fulfill({
      contentType: 'text/javascript',
      body: `export const start = ({ project }) => {
        document.title = 'started ' + project
        return {
          log(event, parameters) {
            if (event === 'ruim') throw new Error(event)
            document.title += ' ' + event + JSON.stringify(parameters)
          },
          screen: name => { document.title += ' ' + name },
        }
      }`,
    }),
  )
  const faults: Error[] = []
  page.on('pageerror', fault => faults.push(fault))
  await page.evaluate(async () => {
    const { settings } = await import('/src/app/settings.ts' as string)
    const analytics = await import('/src/app/analytics.ts' as string)
    Object.assign(settings, { analyticsClient: '/client.js', analytics: { project: 'p' } })
    analytics.LogEventoAnalyticsWeb('abrir', { vezes: 1 })
    analytics.SetScreenNameWeb('Home')
    analytics.LogEventoAnalytics('ruim')
    setTimeout(analytics.SetScreenNameWeb, 300, 'Ferias')
  })
  await expect(page).toHaveTitle('started p abrir{"vezes":1} Home Ferias')
  expect(faults).toEqual([])
})

test('an input suggests what the server knows for the text typed', async ({ page, put }) => {
  await put('<label for="area">Área</label><input id="area"><button>Outro</button>')
  const asked: string[] = []
  await page.route('**/areas?*', async route => {
    const query = new URL(route.request().url()).searchParams
    const text = query.get('texto')!
    asked.push(`${query.get('de')} ${text} ${route.request().headers().authorization}`)
    if (text === 'lento') await new Promise(resolve => setTimeout(resolve, 600))
    const areas = text.startsWith('falha')
      ? { erro: 1 }
      : [
          { nome: `${text} 1`, id: 1 },
          { nome: `${text} 2`, id: 2 },
        ]
    await route.fulfill({ json: areas })
  })
  const bind = (from: string) =>
    page.evaluate(
      async from =>
        (await import('/src/app/page/typeahead.ts' as string)).typeInput(
          `/areas?de=${from}&texto=`,
          'area',
          'senha',
        ),
      from,
    )
  await bind('antes')
  await bind('depois')
  await page.evaluate(() => {
    const input = document.getElementById('area')!
    input.addEventListener('suggestion', event => {
      document.title += (event as CustomEvent).detail
    })
  })
  const input = page.getByRole('combobox', { name: 'Área' })
  const options = page.getByRole('option')

  await input.pressSequentially('R&D #1', { delay: 20 })
  await expect(options).toHaveText(['R&D #1 1', 'R&D #1 2'])
  expect(asked).toEqual(['depois R&D #1 senha'])
  await input.press('ArrowUp')
  await expect(page.getByRole('option', { selected: true })).toHaveText('R&D #1 2')
  await input.press('Enter')
  await expect(input).toHaveValue('R&D #1 2')
  await expect(page).toHaveTitle('Teste{"nome":"R&D #1 2","id":2}')
  await expect(options).toHaveCount(0)

  // A slow reply comes too late to show under a newer text.
  await input.fill('lento')
  await expect.poll(() => asked.length).toBe(2)
  await input.fill('novo')
  await expect(options).toHaveText(['novo 1', 'novo 2'])
  await page.waitForTimeout(600)
  await options.first().click()
  await expect(input).toHaveValue('novo 1')

  await input.fill('falha')
  await expect.poll(() => asked.length).toBe(4)
  await expect(page.getByRole('status')).toHaveText('Nenhuma sugestão')
  await expect(options).toHaveCount(0)
})

test('a text prints by itself, apart from the screen', async ({ page, put }) => {
  await page.addInitScript(() => {
    window.print = () => {
      Object.assign(top!, { printed: `${document.title}: ${document.body.textContent}` })
      dispatchEvent(new Event('afterprint'))
    }
  })
  await put('<p>A tela</p>')
  const printed = await page.evaluate(async () => {
    await (await import('/src/device/print.ts' as string)).printHtml('Mensagem', '<p>Olá</p>')
    return (window as unknown as { printed: string }).printed
  })
  expect(printed).toBe('Mensagem: Olá')
  await expect(page.locator('iframe')).toHaveCount(0)
})
