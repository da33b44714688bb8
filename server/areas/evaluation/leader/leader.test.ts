import { beforeEach, expect, test } from 'vitest'
import * as analysis from '../../../../src/areas/evaluation/analysis/contract.ts'
import * as leader from '../../../../src/areas/evaluation/leader/contract.ts'
import type { Operation } from '../../../../src/runtime/contract.ts'
import { person, post, signIn } from '../../../calls.ts'
import { setToday } from '../../../runtime/clock.ts'
import { reset } from '../../../runtime/store.ts'
import { cyclesOf } from '../calendar.ts'
import { fileContest, saveItem } from '../contest/contests.ts'
import { evaluationOf } from '../evaluations.ts'
import './answers.ts'
import './goal-answers.ts'
import './people-answers.ts'
import './rating-answers.ts'
import { resultOf } from '../result.ts'

const servant = (name: string) => ({ person: person(name), link: person(name).links[0]! })
const cycle = (number: number) => cyclesOf(servant('Marina').link).find(each => each.number === number)!
const evaluation = (name: string, number: number) => evaluationOf(servant(name), cycle(number))

let marina: Record<string, string>
beforeEach(async () => {
  setToday('')
  reset()
  marina = await signIn('Marina')
})

test("no leader's call answers whoever leads nobody, nor about anybody else's team", async () => {
  const calls = [...Object.values(leader), ...Object.values(analysis)].filter(
    (each): each is Operation => 'address' in each,
  )
  expect(calls.length).toBeGreaterThan(35)
  const paulo = await signIn('Paulo')
  for (const call of calls) {
    const { outputs } = await post(call, {}, paulo)
    expect([call.address, outputs.MensagemErro]).toEqual([
      call.address,
      'Este serviço é para quem chefia uma equipe.',
    ])
  }
  const beatriz = servant('Beatriz')
  const IdPlanoTrabalho = evaluationOf(beatriz, cyclesOf(beatriz.link)[0]!).plans[0]!.id
  for (const call of [leader.CarregarPlanoLider, leader.CarregarPares, leader.CarregarMetasExcluidasLider]) {
    const { outputs } = await post(call, { IdPlanoTrabalho }, marina)
    expect(outputs.MensagemErro).toBe('Esta avaliação não é de alguém da sua equipe.')
  }
})

test('whoever floats is rated by the leader who took them in, and by nobody else', async () => {
  const IdCiclo = cycle(14).id
  const search = (pagina: string, by = {}) =>
    post(leader.PesquisarVolantes, { IdCiclo, tamanho: '20', pagina, ...by }, marina)
  const { outputs: first } = await search('0')
  const { outputs: last } = await search('2')
  expect(first.VolantesComPaginacao).toMatchObject({ numberOfElements: 20, totalElements: 43, totalPages: 3 })
  expect(last.VolantesComPaginacao.numberOfElements).toBe(3)
  const Matriculas = [first, last].map(
    ({ VolantesComPaginacao }) => VolantesComPaginacao.content[0]!.Matricula,
  )
  const add = (headers: Record<string, string>, uorgChefe: number) =>
    post(leader.IncluirVolantes, { IdCiclo, uorgChefe, Matriculas }, headers)
  expect((await add(marina, 130)).outputs.MensagemErro).toContain('não chefia')
  for (const _ of 'twice') expect((await add(marina, 120)).outputs.Sucesso).toBe(true)

  const team = async (headers: Record<string, string>) =>
    (await post(leader.CarregarGerenciarCiclo, { IdCiclo }, headers)).outputs.Subordinados
  const mine = await team(marina)
  expect(mine.map(({ matricula }) => matricula).sort()).toEqual(
    [...Matriculas, ...['Paulo', 'Sérgio'].map(name => servant(name).link.registration)].sort(),
  )
  const cecilia = await signIn('Cecília')
  expect((await team(cecilia)).some(({ matricula }) => Matriculas.includes(matricula))).toBe(false)
  expect((await add(cecilia, 130)).outputs.MensagemErro).toContain('outra chefia')

  const { IdAvaliacao } = mine.find(({ volante }) => volante)!
  await post(leader.RemoverVolante, { IdAvaliacao }, marina)
  expect(await team(marina)).toHaveLength(3)
  expect((await post(leader.RemoverVolante, { IdAvaliacao }, marina)).outputs.Sucesso).toBe(false)
})

test('a goal that nobody has rated says -1, and one that was not reached 0', async () => {
  const { id: IdAvaliacao, goals } = evaluation('Paulo', 13)
  const Request = { IdAvaliacaoMeta: goals[0]!.id, alcanceMeta: 0, justificativaAvaliacaoMeta: '' }
  expect((await post(leader.SalvarMeta, { IdAvaliacao, Request }, marina)).outputs.Sucesso).toBe(true)
  const { AvaliacaoChefe } = (await post(leader.CarregarAvaliacaoDetalhe, { IdAvaliacao }, marina)).outputs
  expect(AvaliacaoChefe.Metas.map(({ alcanceMeta }) => alcanceMeta)).toEqual([0, -1, -1])
  expect(AvaliacaoChefe).toMatchObject({ Situacao: 'INI', Avaliados: 1, Itens: 8 })
  const wrong = { ...Request, alcanceMeta: -1 }
  expect((await post(leader.SalvarMeta, { IdAvaliacao, Request: wrong }, marina)).outputs.Sucesso).toBe(false)
})

test('the leader sees what time has decided, though the servant has not looked', async () => {
  const paulo = servant('Paulo')
  const { id: IdAvaliacao } = evaluation('Paulo', 11)
  const result = async () =>
    (await post(leader.CarregarResultadoIndividual, { IdAvaliacao }, marina)).outputs.Resultado
  const before = await result()
  const appealed = { goal: false, id: 1, proposed: 5, why: 'O prazo foi mudado.', file: 0 }
  saveItem(paulo, cycle(11), true, appealed)
  fileContest(paulo, cycle(11), true)
  setToday(new Date(Date.now() + 2 * 86_400_000).toISOString().slice(0, 10))
  const after = await result()
  expect(after.SituacaoRecurso.Descricao).toBe('Deferido')
  expect(after.NotaFinal).not.toBe(before.NotaFinal)
})

test('an analysis counts once all notes have a decision, and the granted ones alone change', async () => {
  const { id: IdAvaliacao, contests } = evaluation('Sérgio', 12)
  const Id = String(contests[0]!.items[0]!.id)
  const total = () => resultOf(servant('Sérgio'), cycle(12)).total!
  const before = total()
  const conclude = async () => (await post(analysis.ConcluirAnalise, { IdAvaliacao }, marina)).outputs
  expect((await conclude()).MensagemErro).toContain('Analise todas')
  const decide = async (NotaParecer: number) => {
    const Request = { Parecer: 'Conferi.', NotaParecer, Situacao: { Codigo: 'DEF', Descricao: '' } }
    return (await post(analysis.AnalisarMeta, { IdAvaliacao, Id, Request }, marina)).outputs.Sucesso
  }
  expect(await decide(0)).toBe(false)
  // A slip for 95.5 would lower what was granted.
  expect(await decide(9.55)).toBe(false)
  expect(await decide(95.5)).toBe(true)
  expect(total()).toBe(before)
  expect((await conclude()).Sucesso).toBe(true)
  expect(total()).toBeGreaterThan(before)
  expect(await decide(10)).toBe(false)
})
