import { expect, test } from './modules.ts'

declare const inputs: typeof import('../src/runtime/stored-inputs.ts')

test('what screens put aside does not pile up, and the newest is always there', async ({ page, put }) => {
  await put('')
  const found = await page.evaluate(async () => {
    Object.assign(window, { inputs: await import('/src/runtime/stored-inputs.ts' as string) })
    sessionStorage.setItem('mirtal.outro', 'fica')
    const keys: string[] = []
    for (let Ano = 0; Ano < 70; Ano++) {
      keys.push(inputs.storeInputs({ Ano }))
      await new Promise(resolve => setTimeout(resolve, 2))
    }
    // What a screen shows anew takes the place of what it showed before.
    for (let Ano = 0; Ano < 70; Ano++) keys[69] = inputs.storeInputs({ Ano: 2000 + Ano }, keys[69])
    return [keys[0]!, keys[25]!, keys[69]!]
      .map(key => JSON.stringify(inputs.storedInputs(key)))
      .concat(String(sessionStorage.length), sessionStorage.getItem('mirtal.outro')!)
  })
  expect(found).toEqual(['{}', '{"Ano":25}', '{"Ano":2069}', '51', 'fica'])
})
