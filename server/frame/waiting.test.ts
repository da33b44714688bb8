import { expect, test } from 'vitest'
import { GetOutrasUnidades } from '../../src/app/team/contract.ts'
import { GetAguardando } from '../../src/app/waiting/contract.ts'
import { CarregarPendentes } from '../../src/areas/loans/contracts/contract.ts'
import { ContarNaConsulta } from '../../src/areas/requests/contract.ts'
import { post, signIn } from '../calls.ts'
import { loadAreas } from '../local.ts'
import { people } from '../people/people.ts'
import { plantSeeds } from '../runtime/store.ts'

await loadAreas()
plantSeeds()

const users = people.filter(({ lacksTrustLevel }) => !lacksTrustLevel).map(({ name }) => name)
test.each(users)('what waits for %s can be told', async name => {
  const { status, outputs } = await post(GetAguardando, {}, await signIn(name))
  expect(status).toBe(200)
  expect(outputs?.Servicos.every(({ NomeTela, Quantidade }) => NomeTela && Quantidade > 0)).toBe(true)
})

test('an area tells the same number itself', async () => {
  const session = await signIn('Marina')
  const { outputs } = await post(GetAguardando, {}, session)
  const waiting = (screen: string) =>
    outputs?.Servicos.find(({ NomeTela }) => NomeTela === screen)?.Quantidade
  const loans = await post(CarregarPendentes, {}, session)
  expect(waiting('EmprestimoConsignado')).toBe(loans.outputs?.Response.Lista.length)
  const requests = await post(ContarNaConsulta, {}, session)
  expect(waiting('SolicitacoesConsulta')).toBe(requests.outputs?.QuantidadeIconeGestor)
})

test('what waits for a leader is counted over all units that they head, and in the one that they look at', async () => {
  const session = await signIn('Cecília')
  const waitingIn = async (CodUorgLider: string) => {
    const { outputs } = await post(GetAguardando, { CodUorgLider }, session)
    const screens = ['FichaFrequenciaLider', 'AvaliacaoDeDesempenhoLiderIndex']
    return screens.map(
      screen => outputs.Servicos.find(({ NomeTela }) => NomeTela === screen)?.Quantidade ?? 0,
    )
  }
  const [[sheets, grades], ...units] = [
    await waitingIn(''),
    await waitingIn('000130'),
    await waitingIn('000140'),
  ]
  expect(units.map(([sheets]) => sheets)).toEqual([24, 7])
  expect([sheets, grades]).toEqual([31, units[0]![1]! + units[1]![1]!])
})

test('from one unit a leader learns of all that waits in the other, or in one of its services', async () => {
  const session = await signIn('Cecília')
  const { outputs } = await post(GetAguardando, { CodUorgLider: '000140' }, session)
  const [team, sheets, grades] = [
    'GerenciamentoEquipe',
    'FichaFrequenciaLider',
    'AvaliacaoDeDesempenhoLiderIndex',
  ].map(screen => outputs.Servicos.find(({ NomeTela }) => NomeTela === screen)!.Quantidade)
  const other = async (NomeTela = '') =>
    (await post(GetOutrasUnidades, { NomeTela }, session)).outputs.Unidades.map(
      ({ SiglaUorg, Aguardando }) => [SiglaUorg, Aguardando],
    )
  expect(await other()).toEqual([['CODOC', team! + sheets! + grades!]])
  expect(await other('FichaFrequenciaLider')).toEqual([['CODOC', sheets]])
  expect(await other('AutorizacoesLider')).toEqual([])
})
