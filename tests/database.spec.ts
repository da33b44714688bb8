/*
 * Exercises the app's local database in a real browser, through the same functions the app uses.
 * Each test starts from a page onto whose `window` the modules have been put as `app`. The work is
 * done in `page.evaluate`, and only plain values come back to be compared. Where data has to
 * outlast the page, `restart` reloads it, so that what is read afterwards can't come from the
 * memory of the old modules.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './modules.ts'

/** The app's modules, as the page below has them. */
declare const app: typeof import('../src/runtime/database.ts') &
  typeof import('../src/records/local/app.ts') &
  typeof import('../src/records/local/links.ts') &
  typeof import('../src/records/local/newest-payslip.ts') &
  typeof import('../src/records/local/payslips.ts') &
  typeof import('../src/records/local/retirement.ts') &
  typeof import('../src/records/local/vacation.ts')

/**
 * Merges the exports of all modules into one object, so that later calls of `evaluate` can reach
 * them without importing again. A reload loses `window.app`, and this has to run once more.
 */
const load = (page: Page) =>
  page.evaluate(async () => {
    const files = [
      'runtime/database',
      ...['app', 'links', 'newest-payslip', 'payslips', 'retirement', 'vacation'].map(
        name => `records/local/${name}`,
      ),
    ]
    const modules = await Promise.all(files.map(file => import(`/src/${file}.ts`)))
    Object.assign(window, { app: Object.assign({}, ...modules) })
  })
// Keeps the tests of this file in order within one worker, even where the configuration runs tests
// in parallel.
test.describe.configure({ mode: 'default' })
test.beforeEach(async ({ put, page }) => {
  await put('')
  await load(page)
})
async function restart(page: Page) {
  await page.reload()
  await load(page)
}

test('the months of each registration come back after a restart, newest first and limited', async ({
  page,
}) => {
  // `month` counts from January 2000: 0 is 1/2000 and 5 is 6/2000. The 300 months end with 299,
  // which is 12/2024. Of these the newest 240 stay, 299 down to 60, so the last one is 1/2005.
  // Registration B has a single month, which must outlive the deletion of A's.
  await page.evaluate(async () => {
    const month = (at: number) => ({ Ano: 2000 + Math.floor(at / 12), Mes: (at % 12) + 1 }) as never
    await app.cacheReferencias('A', [month(0)])
    await app.cacheReferencias(
      'A',
      Array.from({ length: 300 }, (_, at) => month(at)),
    )
    await app.cacheReferencias('B', [month(5)])
  })
  await restart(page)
  const months = (registration: string) =>
    page.evaluate(async registration => {
      const rows = await app.getLocalReferenciasByGrMatricula(registration)
      return rows.map(({ Ano, Mes }) => `${Mes}/${Ano}`)
    }, registration)
  const all = await months('A')
  expect([all.length, all[0], all[11], all.at(-1)]).toEqual([240, '12/2024', '1/2024', '1/2005'])
  await page.evaluate(() => app.excluirReferencias('A'))
  expect([await months('A'), await months('B')]).toEqual([[], ['6/2000']])
})

test('a payslip is replaced whole or not at all', async ({ page }) => {
  const stored = await page.evaluate(async () => {
    const month = { Ano: 2027, Mes: 8, IdTipoFolha: 1, TipoFolha: 'Normal', Previa: false, Previa13: false }
    const lines = (names: string[]) => names.map(Nome => ({ Nome, Valor: 1234.56, Tipo: '' }))
    const cache = (registration: string, earnings: string[], deductions: string[]) =>
      app.cacheContracheque(registration, {
        ...month,
        Rendimentos: lines(earnings),
        Descontos: deductions && lines(deductions),
      })
    const steps: string[] = []
    // Notes the payslip as it is read back and, after `of`, the names in both tables whoever owns
    // them. Lines left behind by a replaced payslip would show only in the second half.
    async function look() {
      const names = [app.LocalRubricaRendimento, app.LocalRubricaDesconto].map(async table =>
        (await table.query()).map(line => line.Nome),
      )
      const payslip = await app.getContracheque('A', month)
      const own = [payslip?.Rendimentos, payslip?.Descontos].map(lines => lines?.map(line => line.Nome))
      steps.push(`${own.join(' - ')} of ${(await Promise.all(names)).join(' - ')}`)
    }

    // B's lines are stored first and must be in every later step, whatever happens to A.
    await cache('B', ['b'], ['b'])
    await cache('A', ['1', '2'], ['3', '4'])
    await look()
    await cache('A', ['5'], [])
    await look()
    // The missing deductions make the call fail, and `look` runs only if it does. The step must
    // equal the one before: `5` is still there and `6` has left no line, so the removal of the old
    // payslip was undone too.
    await cache('A', ['6'], null as never).catch(look)
    await app.excluirContracheque('A')
    await look()
    return steps
  })
  expect(stored).toEqual(['1,2 - 3,4 of b,1,2 - b,3,4', '5 -  of b,5 - b', '5 -  of b,5 - b', ' -  of b - b'])
})

// Years and instalments have to return in the order given, as `toMatchObject` compares arrays item
// by item and in length. Fields that storing adds are allowed.
test('the vacation of a registration comes back as it was stored', async ({ page }) => {
  const year = (Ano: number, codes: string[]) => ({
    Ano,
    AbonoPermitido: true,
    FluxoFerias: 'WEB',
    Parcelas: codes.map((Codigo, at) => ({
      NumeroParcela: `1.${at}`,
      DataInicio: '01/07/2027',
      SituacaoParcela: { Codigo, Descricao: '' },
    })),
  })
  const vacation = {
    GrMatricula: 'A',
    HabilitadoFeriasWeb: true,
    Atuais: [year(2027, ['S', 'H'])],
    Antigas: [year(2026, []), year(2025, ['H'])],
    Mensagens: ['Programe suas férias.'],
  }
  await page.evaluate(async vacation => {
    await app.alterarFerias({ ...vacation, GrMatricula: 'B' } as never)
    // A is stored twice, and the second time has to replace the first: a leftover `Antes` would
    // make the list of messages too long.
    await app.alterarFerias({ ...vacation, Mensagens: ['Antes'] } as never)
    await app.alterarFerias(vacation as never)
  }, vacation)
  await restart(page)
  const read = (registration: string) =>
    page.evaluate(registration => app.getFerias(registration), registration)
  expect(await read('A')).toMatchObject(vacation)
  await page.evaluate(() => app.excluirFerias('A'))
  expect(await read('A')).toBeUndefined()
  expect(await read('B')).toMatchObject({ ...vacation, GrMatricula: 'B' })
  // B's three instalments are left: two of 2027, none of 2026 and one of 2025. More would mean
  // that A's stayed behind, from either time it was stored.
  expect(await page.evaluate(async () => (await app.LocalParcelaFerias.query()).length)).toBe(3)
})

test('rows get their keys, or keep the ones they were given', async ({ page }) => {
  const keys = await page.evaluate(async () => {
    const { LocalMensagemFerias: numbered, LocalSimuladorAposentadoria: named, guardarSimulacao } = app
    // The inserts run one after the other, because the keys depend on their order: 1 is generated,
    // 7 is given, and the next generated key goes on from there with 8.
    const given = [await numbered.insert({}), await numbered.insert({ Id: 7 }), await numbered.insert({})]
    const simulation = (Id: string) => guardarSimulacao(named.Rec({ Id, passoSimulacaoAnterior: 2 }))
    await simulation('')
    const unnamed = await named.get('')
    await simulation('A')
    // Each link has its own, and what isn't given stays.
    await guardarSimulacao({ Id: 'A', coFundamentoLegal: 3 })
    // The second call for `A` gave only `coFundamentoLegal`, so its row joins the earlier 2 with
    // the new 3. The other row was never given that field and reads as 0.
    const rows = (await named.query()).map(row => [row.Id, row.passoSimulacaoAnterior, row.coFundamentoLegal])
    return [given, unnamed?.passoSimulacaoAnterior, rows]
  })
  expect(keys).toEqual([
    [1, 7, 8],
    2,
    [
      ['', 2, 0],
      ['A', 2, 3],
    ],
  ])
})

test('a row that no version of the app can read any more hides no other', async ({ page }) => {
  const read = await page.evaluate(async () => {
    const { LocalMensagemFerias: messages, transaction } = app
    const id = await messages.insert({ LocalFeriasId: 1, Mensagem: 'Programe suas férias.' })
    const row = { LocalFeriasId: 'um', Mensagem: 'Ilegível' }
    // Writes beneath the table's own `insert`, straight into the store, with text where the other
    // row has a number. The key `id + 1` is free, as only one row has been inserted.
    await transaction(async within => void within('person').put({ table: messages.name, key: id + 1, row }))
    const all = await messages.query()
    const own = await messages.query({ where: { LocalFeriasId: 1 } })
    // The unreadable row is passed over by a query, with or without a condition, and reading it by
    // its key gives `undefined` instead of failing.
    return [all.length, own.length, await messages.get(id + 1)]
  })
  expect(read).toEqual([1, 1, undefined])
})

test("clearing a person's data leaves the settings of the device", async ({ page }) => {
  const left = await page.evaluate(async () => {
    // The key of a link is made of two numbers: `Orgao` 17000 followed by `Matricula` 1234567
    // gives `170001234567`. What is shown has the short name in front instead, `MAP 1234567`.
    await app.carregarVinculosLocal({
      Vinculos: [{ Matricula: 1234567, Orgao: 17000, SiglaOrgao: 'MAP' }] as never,
    })
    await app.LocalUrlLogout.insert({ URL: '/sair' })
    const before = await app.getVinculos()
    await app.clearPerson()
    // The links are read both before and after clearing, so the empty list at the end can't come
    // from their never having been stored.
    return [before[0], await app.getVinculos(), (await app.LocalUrlLogout.query()).length]
  })
  expect(left).toMatchObject([
    { OrgaoMatricula: 'MAP 1234567', VinculoLocal: { GrMatricula: '170001234567' } },
    [],
    1,
  ])
})
