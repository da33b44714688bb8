import { expect, test } from 'vitest'
import { CarregarRecessos, PostEstagiarioSolicitacaoRecesso } from '../../../src/areas/interns/contract.ts'
import { CalculaDataFim } from '../../../src/areas/interns/recess.ts'
import { PostEstagiarioSolicitacaoRecessoRestRequestRec } from '../../../src/areas/interns/records.ts'
import { person, post, signIn } from '../../calls.ts'
import { daysAwayOf } from '../../people/absences.ts'
import { inDays } from '../../runtime/clock.ts'
import './answers.ts'

const rafael = await signIn('Rafael')
const periods = async () => (await post(CarregarRecessos, {}, rafael)).outputs.ResponsePeriodosAquisitivos
const ask = async (Request: Partial<ReturnType<typeof PostEstagiarioSolicitacaoRecessoRestRequestRec>>) =>
  (
    await post(
      PostEstagiarioSolicitacaoRecesso,
      { Request: PostEstagiarioSolicitacaoRecessoRestRequestRec(Request) },
      rafael,
    )
  ).outputs

test.each([
  ['2027-03-02', 10, '2027-03-11'],
  ['2028-02-29', 1, '2028-02-29'],
  ['2027-03-02', 0, ''],
  ['', 10, ''],
])('a recess from %s of %i days ends on "%s"', (inicio, dias, fim) =>
  expect(CalculaDataFim(inicio, dias)).toBe(fim),
)

test('a change names the recess that stood on the screen, and no other', async () => {
  const IdPeriodo = (await periods()).at(-1)!.Id
  const [first, last] = [inDays(20), inDays(29)]
  expect(await ask({ Tipo: 'PROGRAMAR', IdPeriodo, DataInicio: first, NumeroDias: 10 })).toMatchObject({
    Sucesso: true,
  })
  const change = { Tipo: 'ALTERAR', IdPeriodo, NumeroRecesso: 1, DataInicio: inDays(40), NumeroDias: 5 }
  expect((await ask({ ...change, DataInicioAtual: inDays(21), DataFimAtual: last })).MensagemErro).toContain(
    'mudou',
  )
  expect((await ask({ ...change, DataInicioAtual: first, DataFimAtual: last })).Sucesso).toBe(true)
  expect((await periods()).at(-1)).toMatchObject({
    DiasDisponiveis: 25,
    Recessos: [{ DataInicio: inDays(40), NumeroDias: 5 }],
  })
  expect(daysAwayOf(person('Rafael').links[0]!)).toContainEqual({
    start: inDays(40),
    end: inDays(44),
    reason: 'Recesso do estágio',
  })

  expect(
    (await ask({ Tipo: 'PROGRAMAR', IdPeriodo, DataInicio: inDays(60), NumeroDias: 26 })).MensagemErro,
  ).toContain('só 25 dias')
  expect(
    (await ask({ Tipo: 'PROGRAMAR', IdPeriodo, DataInicio: inDays(42), NumeroDias: 3 })).MensagemErro,
  ).toContain('já tem recesso')
})
