import { expect, test } from 'vitest'

const samples = Object.values(
  import.meta.glob<string>('../../../tests/samples/viagens/*', {
    query: '?raw',
    import: 'default',
    eager: true,
  }),
).join('\n')
const { default: guide } = await import('./README.md?raw')

test('the example in the guide is that of the samples, which compiles', () => {
  const lines = (text: string) => text.split('\n').map(line => line.trim())
  const code = [...guide.matchAll(/```(?:ts|vue)\n(.*?)```/gs)].flatMap(([, block]) => lines(block!))
  expect(code.length).toBeGreaterThan(40)
  expect(code.filter(line => !lines(samples).includes(line))).toEqual([])
})
