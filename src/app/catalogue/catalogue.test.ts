import { expect, test } from 'vitest'
import { type Entry, searchEntries } from './catalogue.ts'

test('a search ignores accents, case, hyphens and number, and finds labels before other words', () => {
  const entry = (label: string, words = '') => ({ label, words, group: 'Financeiro' }) as Entry
  const entries = [
    entry('Afastamentos', 'férias licença'),
    entry('Histórico de férias'),
    entry('Férias'),
    entry('Contracheque', 'salário pagamento'),
    entry('Minhas solicitações'),
    entry('Nova solicitação'),
    entry('Órgão'),
    entry('Identidade', 'RG'),
  ]
  const found = (query: string) => searchEntries(entries, query).map(({ label }) => label)
  expect(found('FERIAS')).toEqual(['Férias', 'Histórico de férias', 'Afastamentos'])
  expect(found('salario finan')).toEqual(['Contracheque'])
  expect(found('contra-cheques')).toEqual(['Contracheque'])
  expect(found('quando cai meu salário')).toEqual(['Contracheque'])
  expect(found('licença de férias no pagamento')[0]).toBe('Afastamentos')
  expect(found('minha passagem')).toEqual([])
  expect(found(' ')).toEqual([])
  expect(found('rg')).toEqual(['Identidade'])
  expect(found('gão')).toEqual(['Órgão'])
  for (const typed of ['solicitacao', 'solicitações', 'solicitaçõ'])
    expect(found(typed)).toEqual(['Minhas solicitações', 'Nova solicitação'])
})

test('each entry opens a screen that is there, and stands once', () => {
  const files = { ...import.meta.glob(['../../areas/**/*.*.vue', '!**/blocks/**']) }
  const catalogues = import.meta.glob<Entry[]>('../../areas/**/catalogue.ts', {
    eager: true,
    import: 'default',
  })
  const named = Object.values(catalogues).flatMap(entries => entries.map(({ screen }) => screen))
  const screens = Object.keys(files).map(file => file.split('.').at(-2)!)
  expect(named.filter(name => !screens.includes(name))).toEqual([])
  expect(named.filter((name, at) => named.indexOf(name) !== at)).toEqual([])
})

test('what screens place has no address of its own: nobody would hand it its properties', () => {
  const files = import.meta.glob<string>(['../../areas/**/*.*.vue', '!**/blocks/**'], {
    eager: true,
    query: '?raw',
    import: 'default',
  })
  const blocks = Object.entries(files).filter(([, text]) => text.includes('defineProps'))
  expect(blocks.map(([file]) => file)).toEqual([])
})
