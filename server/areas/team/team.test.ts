import { expect, test } from 'vitest'
import { writeRows } from '../../../src/app/filing/rows.ts'
import { GetGraficos } from '../../../src/areas/team/charts/contract.ts'
import { CarregaDados, DeslogarDispositivosDaEquipe } from '../../../src/areas/team/devices/contract.ts'
import { GetDadosEquipe, GetStatusValidacaoEquipe } from '../../../src/areas/team/home/contract.ts'
import { GetServidor, GetServidores } from '../../../src/areas/team/members/contract.ts'
import {
  PostManterPorMatriculasProgramaGestao,
  ProgramaDeGestao,
} from '../../../src/areas/team/programme/contract.ts'
import {
  GetFeriasAHomologar,
  HomologarSolicitacaoFerias,
  RecusarSolicitacaoFerias,
} from '../../../src/areas/team/vacation/contract.ts'
import { BuscarServidor, ValidarCadastro } from '../../../src/areas/team/validation/contract.ts'
import { exclusoes, inclusoes, UNIDADE } from '../../../src/areas/team/validation/request-kinds.ts'
import { person, post, signIn } from '../../calls.ts'
import { filledIn } from '../../filing/samples.ts'
import { addRequest, fileRequest, requestsOf } from '../../filing/store.ts'
import { VACATION } from '../../people/absences.ts'
import { colleagues } from '../../people/colleagues.ts'
import { sessionRows } from '../../people/devices.ts'
import { inbox } from '../../people/inbox.ts'
import type { Person } from '../../people/people.ts'
import { participationOf } from '../../people/programme.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import '../vacation/samples.ts'
import './access.ts'
import './corrections.ts'
import './devices.ts'
import './home.ts'
import './programme.ts'
import { absenceIn } from './presence.ts'
import './search.ts'

plantSeeds()
const salvar = ProgramaDeGestao.uses(PostManterPorMatriculasProgramaGestao)
const change = (name: string, IndicadorProgramaGestao: string, CodigoTipoProgramaGestao = 0) => ({
  Request: {
    cpfUsuarioTransacao: Number(person('Beatriz').cpf),
    ListaServidoresProgramaGestao: [
      {
        Matricula: Number(person(name).links[0]!.registration),
        IndicadorProgramaGestao,
        CodigoTipoProgramaGestao,
      },
    ],
  },
})

test('a leader reaches their own team, and nobody else reaches any', async () => {
  const [marina, paulo] = [await signIn('Marina'), await signIn('Paulo')]
  const cecilia = await signIn('Cecília')
  const [session] = sessionRows(person('Cecília'), false)
  const { links } = person('Beatriz')
  const Request = { Matricula: links[0]!.registration, Ano: 2027, DataSolicitacao: '', Motivo: 'Não.' }
  const strangers = [
    [GetServidor, { Matricula: links[0]!.registration }],
    [HomologarSolicitacaoFerias, { Request }],
    [RecusarSolicitacaoFerias, { Request }],
    [salvar, change('Beatriz', 'N')],
    [DeslogarDispositivosDaEquipe, { SessaAtivaLista: [session] }],
  ] as const
  for (const [operation, inputs] of strangers) {
    const { outputs } = await post(operation as typeof GetServidor, inputs as never, marina)
    expect([operation.address, Object.values(outputs).includes(false)]).toEqual([operation.address, true])
  }
  expect((await post(GetDadosEquipe, {}, cecilia)).status).toBe(200)
  for (const operation of [GetDadosEquipe, GetGraficos, CarregaDados, GetFeriasAHomologar, salvar]) {
    const { outputs } = await post(operation as typeof GetDadosEquipe, {}, paulo)
    expect(JSON.stringify(outputs)).toContain('Este serviço é para quem chefia uma equipe.')
  }
})

test('sessions whose end was not heard of can be ended again', async () => {
  const marina = await signIn('Marina')
  await signIn('Sérgio')
  const SessaAtivaLista = sessionRows(person('Sérgio'), false)
  const end = async () =>
    (await post(DeslogarDispositivosDaEquipe, { SessaAtivaLista }, marina)).outputs.IsSucesso
  expect(SessaAtivaLista).toHaveLength(1)
  expect([await end(), await end()]).toEqual([true, true])
  expect(sessionRows(person('Sérgio'), false)).toEqual([])
})

test('in each month and on each day a person counts once, and a total finds just as many', async () => {
  const cecilia = await signIn('Cecília')
  const { TotalizadoresDia, TotalizadoresMes } = (await post(GetGraficos, {}, cecilia)).outputs
  const all = [...TotalizadoresDia.TotaisDiarios, ...TotalizadoresMes.TotaisMensais]
  expect(TotalizadoresMes.TotaisMensais).toHaveLength(12)
  for (const { QtdTotalServidores, QtdEmAtividade, QtdEmFerias, QtdAfastados } of all)
    expect(QtdEmAtividade + QtdEmFerias + QtdAfastados).toBe(QtdTotalServidores)
  const { Dia, MesAno, QtdEmFerias } = TotalizadoresMes.TotaisMensais[3]!
  const asked = { Dia, Mes: MesAno.slice(0, 2), Ano: MesAno.slice(2), Codigo: '2' }
  expect((await post(GetServidores, asked, cecilia)).outputs.Response.Lista).toHaveLength(QtdEmFerias)
})

test('who takes part does so in some way, and who doesn’t has none', async () => {
  const marina = await signIn('Marina')
  const link = person('Sérgio').links[0]!
  const save = async (indicator: string, type = 0) =>
    (await post(salvar, change('Sérgio', indicator, type), marina)).outputs.MensagemErro
  expect(await save('S')).toContain('modalidade')
  expect(await save('S', 3)).toBe('')
  expect(participationOf(link)?.modality).toBe(3)
  expect(await save('N', 3)).toBe('')
  expect(participationOf(link)?.modality).toBe(0)
})

test('a page that has gone is empty, and a search looks on all of them', async () => {
  const cecilia = await signIn('Cecília')
  const page = async (PaginaAtual: number, FiltroNome = '') =>
    (await post(GetFeriasAHomologar, { PaginaAtual, FiltroNome }, cecilia)).outputs.Response
  const { TotalPaginas, Ferias } = await page(99)
  expect([TotalPaginas > 0, Ferias]).toEqual([true, []])
  const { Servidor } = (await page(TotalPaginas)).Ferias.at(-1)!
  expect((await page(1, Servidor.Nome)).Ferias.map(each => each.Servidor)).toEqual([Servidor])
})

test('a month with a vacation in it names the vacation, whatever else fell into it', () => {
  const licence = { start: '2027-03-01', end: '2027-03-05', reason: 'Licença' }
  const vacation = { start: '2027-03-20', end: '2027-04-08', reason: VACATION }
  const away = [licence, vacation]
  expect(absenceIn(away, '2027-03-01', '2027-03-31')).toBe(vacation)
  expect(absenceIn(away, '2027-03-02')).toBe(licence)
  expect(absenceIn(away, '2027-03-10')).toBeUndefined()
})

test('whoever has not told how they take part in the programme is not said to stay out', async () => {
  const { links } = colleagues.find(({ name }) => name.startsWith('Aparecida'))!
  const { outputs } = await post(GetServidor, { Matricula: links[0]!.registration }, await signIn('Cecília'))
  expect(outputs.Servidor).toMatchObject({ Nome: 'Aparecida Souto Maior', IndicadorProgramaGestao: '' })
})

test('what has been decided stays so', async () => {
  const cecilia = await signIn('Cecília')
  const [pedido] = (await post(GetFeriasAHomologar, { PaginaAtual: 1, FiltroNome: '' }, cecilia)).outputs
    .Response.Ferias
  const { Servidor, Ano, DataSolicitacao } = pedido!
  const Request = { Matricula: Servidor.Matricula, Ano, DataSolicitacao, Motivo: 'Fechamento da folha.' }
  expect((await post(HomologarSolicitacaoFerias, { Request }, cecilia)).outputs.Sucesso).toBe(true)
  expect((await post(RecusarSolicitacaoFerias, { Request }, cecilia)).outputs.MensagemErro).toContain(
    'já foi decidido',
  )
})

test('a team is validated while the cycle lasts, and nobody is told so afterwards', async () => {
  const marina = await signIn('Marina')
  const Request = { CodigoUorg: person('Marina').links[0]!.heads[0]!.code }
  const validate = async () => (await post(ValidarCadastro, { Request }, marina)).outputs.MensagemErro
  const status = async () => {
    const { IsCicloAberto, ResponseSituacaoLider } = (await post(GetStatusValidacaoEquipe, {}, marina))
      .outputs
    return [IsCicloAberto, ResponseSituacaoLider[0]?.descricaoSituacao]
  }
  expect(await status()).toEqual([true, 'Pendente'])
  setToday(inDays(100))
  expect(await validate()).toContain('terminou')
  expect(await status()).toEqual([false, 'Em atraso'])
  setToday('')
  expect(await validate()).toBe('')
  expect(await status()).toEqual([true, 'Regular'])
})

test('nobody takes in a servant of another agency, and who is moved hears of it, as does their former leader', async () => {
  const marina = person('Marina')
  const { outputs } = await post(BuscarServidor, { Cpf: person('Beatriz').cpf }, await signIn('Marina'))
  expect(outputs.MensagemErro).toContain('do seu órgão')
  const takeIn = ({ name: Nome, links }: Person) => {
    const { registration: Matricula } = links[0]!
    const row = { Nome, Matricula, SiglaUorg: '', Justificativa: 'Ajuda.', Documento: '' }
    const metadata = writeRows(filledIn({ [UNIDADE]: '000120' }), inclusoes, [row])
    fileRequest(marina, addRequest(marina, { kind: 'QXCOREQU', metadata }))
  }
  expect(() => takeIn(person('Beatriz'))).toThrow('não é servidor ativo do seu órgão')
  const adriana = colleagues.find(({ name }) => name.startsWith('Adriana'))!
  takeIn(adriana)
  setToday(inDays(1))
  requestsOf(marina)
  const told = (cpf: string) => inbox.of(cpf).at(-1)!.subject
  expect([told(adriana.cpf), told(person('Cecília').cpf)]).toEqual([
    'Sua unidade agora é CGGP',
    'Adriana Farias Leal saiu da sua equipe',
  ])
  // Earlier days still have her, and nobody looks her up there.
  const [Ano, Mes, Dia] = inDays(-2).split('-')
  const { Lista } = (await post(GetServidores, { Ano, Mes, Dia }, await signIn('Cecília'))).outputs.Response
  expect(Lista.filter(({ SaiuDaEquipe }) => SaiuDaEquipe).map(({ Nome }) => Nome)).toEqual([adriana.name])
  setToday('')
})

test('somebody passes from one unit of a leader to another, whichever correction comes first', async () => {
  const [cecilia, caller] = [person('Cecília'), await signIn('Cecília')]
  const [CGLOG, CODOC] = cecilia.links[0]!.heads.map(({ code }) => code)
  const { cpf: Cpf, name: Nome, links } = colleagues.find(({ name }) => name.startsWith('Gilberto'))!
  const find = async (CodigoUorg = '') =>
    (await post(BuscarServidor, { Cpf, CodigoUorg }, caller)).outputs.MensagemErro
  expect([await find(CODOC), await find(CGLOG)]).toEqual([`${Nome} já faz parte desta equipe.`, ''])
  const row = { Matricula: links[0]!.registration, Nome, Justificativa: 'Mudou de unidade.', Documento: '' }
  const file = (metadata: ReturnType<typeof filledIn>) =>
    fileRequest(cecilia, addRequest(cecilia, { kind: 'QXCOREQU', metadata }))
  file(writeRows(filledIn({ [UNIDADE]: CGLOG! }), inclusoes, [{ ...row, SiglaUorg: 'CODOC' }]))
  file(writeRows(filledIn({ [UNIDADE]: CODOC! }), exclusoes, [row]))
  setToday(inDays(1))
  requestsOf(cecilia)
  expect(links[0]!.unit.code).toBe(CGLOG)
  setToday('')
})
