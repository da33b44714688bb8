import { beforeAll, expect, test } from 'vitest'
import * as contest from '../../../src/areas/evaluation/contest/contract.ts'
import * as cycles from '../../../src/areas/evaluation/cycles/contract.ts'
import { IncluirMetaIndividualRec } from '../../../src/areas/evaluation/records/goals.ts'
import { GetAvaliacaoDesempenho, GetFatoresPares } from '../../../src/areas/evaluation/results/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { reset } from '../../runtime/store.ts'
import { cyclesOf } from './calendar.ts'
import './contest/answers.ts'
import './contest/contests.ts'
import './cycles/plan-answers.ts'
import './cycles/rating-answers.ts'
import './results/answers.ts'

const idOf = (name: string, number: number, at = 0) =>
  cyclesOf(person(name).links[at]!).find(cycle => cycle.number === number)!.id

let [paulo, sergio, marina]: Record<string, string>[] = []
beforeAll(async () => {
  reset()
  paulo = await signIn('Paulo')
  sergio = await signIn('Sérgio')
  marina = await signIn('Marina')
})

test("somebody else's plan, goal, result and file are refused, and so is rating whom one doesn't rate", async () => {
  const IdCiclo = idOf('Paulo', 12)
  const { outputs: plans } = await post(cycles.CarregarPlano, { IdCiclo }, paulo)
  const [{ id: IdPlanoTrabalho, metasIndividuais }] = plans.Planos as [(typeof plans.Planos)[0]]
  const { outputs: own } = await post(cycles.CarregarInicio, {}, paulo)
  const idAvaliacaoResultado = own.Ciclo.find(({ Id }) => Id === IdCiclo)!.IdAvaliacaoResultado
  const Request = {
    IdItemMetaIndv: metasIndividuais[0]!.Id,
    NotaProposta: 95,
    Justificativa: 'Faltou contar.',
  }
  const Anexo = {
    Arquivo: Buffer.from('%PDF-1.7').toString('base64'),
    filename: 'prova.pdf',
    extensao: 'pdf',
  }
  const item = { IdCiclo: String(IdCiclo), IdMeta: String(Request.IdItemMetaIndv) }
  await post(contest.reconsideracao.salvarMeta, { IdCiclo: item.IdCiclo, Request, Anexo }, paulo)
  const { outputs: file } = await post(contest.CarregarIdAnexo, item, paulo)
  const { outputs: content } = await post(contest.BaixarAnexo, { Id: file.Response }, paulo)
  expect([content.Nome, content.Arquivo]).toEqual([Anexo.filename, Anexo.Arquivo])

  const answers = async (headers: Record<string, string>) => [
    (await post(cycles.VerificaCienciaDaMeta, { IdPlanoTrabalho }, headers)).outputs.Sucesso,
    (await post(cycles.CarregarHistMeta, { IdMetaIndividual: Request.IdItemMetaIndv }, headers)).outputs
      .Sucesso,
    (await post(cycles.CarregarResultados, { idAvaliacaoResultado }, headers)).outputs.Sucesso,
    (await post(contest.BaixarAnexo, { Id: file.Response }, headers)).outputs.Sucesso,
  ]
  expect(await answers(paulo!)).toEqual([true, true, true, true])
  expect(await answers(sergio!)).toEqual([false, false, false, false])
  // What he has yet to send waits for him. His leader reads what he has sent, and no draft.
  const unsent = async () =>
    (await post(cycles.CarregarInicio, {}, paulo)).outputs.Pendencias.filter(
      ({ Tipo }) => Tipo === 'RASCUNHO',
    )
  expect(await unsent()).toHaveLength(1)
  expect((await answers(marina!))[3]).toBe(false)
  await post(contest.reconsideracao.enviar, { IdCiclo: item.IdCiclo }, paulo)
  expect(await unsent()).toEqual([])
  expect((await answers(marina!))[3]).toBe(true)
  expect((await answers(await signIn('Cecília')))[3]).toBe(false)

  const IdAvaliacao = own.Ciclo.find(({ Id }) => Id === idOf('Paulo', 13))!.IdAvaliacaoServidorAuto
  const factor = { idAvaliacaoFator: 1, justificativaFator: '', Nome: '', Descricao: '' }
  const rate = async (headers: Record<string, string>, notaFator = 5) => {
    const Request = { IdAvaliacao, AvaliacaoFatorDto: [{ ...factor, notaFator }] }
    return (await post(cycles.SalvarAvaliacao, { Request }, headers)).outputs
  }
  expect((await rate(await signIn('Lúcia'))).MensagemErro).toContain('não avalia esta pessoa')
  expect((await rate(sergio!, 6)).MensagemErro).toContain('uma a cinco estrelas')
  expect((await rate(sergio!)).Sucesso).toBe(true)
})

test('a goal that looks like another stands beside it', async () => {
  const IdCiclo = idOf('Paulo', 14)
  const plan = async () => (await post(cycles.CarregarPlano, { IdCiclo }, paulo)).outputs.Planos[0]!
  const { id: IdPlanoTrabalho, metasIndividuais } = await plan()
  const Request = IncluirMetaIndividualRec({ descricao: 'Atender', observacao: 'Por semana', peso: 2 })
  for (const headers of [paulo, paulo])
    expect((await post(cycles.IncluirMeta, { IdPlanoTrabalho, Request }, headers)).outputs.Sucesso).toBe(true)
  const stands = (await plan()).metasIndividuais
  expect(stands).toHaveLength(metasIndividuais.length + 2)

  const gone = { IdMetaIndividual: stands.at(-1)!.Id, Justificativa: 'Estava repetida.' }
  const exclude = async () => (await post(cycles.ExcluirMeta, gone, paulo)).outputs.MensagemErro
  expect([await exclude(), await exclude()]).toEqual(['', expect.stringContaining('já excluiu esta meta')])
})

test("a result is told of each of somebody's links, none of another employer's cycle, and none before its time", async () => {
  const ask = async (IdCiclo: number) =>
    (await post(GetFatoresPares, { IdCiclo: String(IdCiclo) }, marina)).outputs.MensagemErro
  for (const link of [0, 1]) expect(await ask(idOf('Marina', 12, link))).toBe('')
  expect(await ask(idOf('Lúcia', 12))).toContain('não é do vínculo em uso')
  expect(await ask(idOf('Marina', 13))).toContain('ainda não tem resultado')
  expect((await post(GetAvaliacaoDesempenho, {}, await signIn('Rafael'))).outputs.Sucesso).toBe(false)
})
