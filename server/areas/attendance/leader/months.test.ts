import { beforeEach, expect, test } from 'vitest'
import { GetAguardando } from '../../../../src/app/waiting/contract.ts'
import { CarregarConta } from '../../../../src/areas/attendance/accounts/contract.ts'
import {
  CarregarHabilitacao,
  type HabilitacaoContaServidorPostRec,
  PostHabilitacaoContaServidor,
  PostProrrogacaoNotaFrequenciaServidor,
} from '../../../../src/areas/attendance/leader/accounts/contract.ts'
import { CarregarDia, RegistrarEventoDoDia } from '../../../../src/areas/attendance/leader/day/contract.ts'
import { EnviarReabertura } from '../../../../src/areas/attendance/leader/reopening/contract.ts'
import {
  CarregarFichas,
  GetDadosLider,
  HomologarFicha,
} from '../../../../src/areas/attendance/leader/sheets/contract.ts'
import {
  DeleteFrequenciaOcorrenciaPorPeriodo,
  GetOcorrenciasPeriodo,
  InformarPeriodoServidor,
  PostFrequenciaOcorrencia,
} from '../../../../src/areas/attendance/occurrences/contract.ts'
import { SalvarFrequenciaMensagem } from '../../../../src/areas/attendance/sheet/contract.ts'
import { person, post, signIn } from '../../../calls.ts'
import { absences } from '../../../people/absences.ts'
import { inbox } from '../../../people/inbox.ts'
import { endOn } from '../../../people/last-day.ts'
import { changeLink } from '../../../people/link-facts.ts'
import { unit } from '../../../people/people.ts'
import { setToday } from '../../../runtime/clock.ts'
import { clear, plantSeeds } from '../../../runtime/store.ts'
import { accountsOf, total } from '../accounts.ts'
import { allDaysOf, changeDay, daysOf, findDay } from '../days.ts'
import '../account-answers.ts'
import '../occurrence-answers.ts'
import '../sheet-answers.ts'
import './account-answers.ts'
import './authorisation-answers.ts'
import './day-answers.ts'
import './reopening-answers.ts'
import './sheet-answers.ts'

const linkOf = (name: string) => person(name).links[0]!
const [paulo, sergio, rafael] = [linkOf('Paulo'), linkOf('Sérgio'), linkOf('Rafael')]
let marina: Record<string, string>
beforeEach(async () => {
  clear()
  setToday('2027-03-10')
  plantSeeds()
  marina = await signIn('Marina')
})

const sheet = async (Matricula: string, Competencia: string) =>
  (await post(GetDadosLider, { Matricula, Competencia }, marina)).outputs.Response
const approve = async (Matricula: string, Competencia: string) =>
  (await post(HomologarFicha, { Matricula, Competencia }, marina)).outputs.MensagemErro
const waiting = async () =>
  (await post(GetAguardando, {}, marina)).outputs.Servicos.find(
    ({ NomeTela }) => NomeTela === 'FichaFrequenciaLider',
  )?.Quantidade ?? 0

test('an intern’s last sheet is approved after they have left, and no day after the last one asks for anything', async () => {
  endOn(rafael.registration, '2027-03-17')
  setToday('2027-04-05')
  const { Response, Aguardando } = (await post(CarregarFichas, { Competencia: '2027-03' }, marina)).outputs
  expect(Response.map(({ Servidor }) => Servidor.Nome)).toContain('Rafael Nogueira Lopes')
  expect(Aguardando.map(({ Competencia, Quantidade }) => [Competencia, Quantidade])).toEqual([
    ['2027-02', 3],
    ['2027-03', 3],
  ])
  expect(await waiting()).toBe(6)
  expect(await sheet(rafael.registration, '2027-03')).toMatchObject({
    Competencia: '2027-03',
    UltimaCompetencia: '2027-03',
  })
  expect(await approve(rafael.registration, '2027-03')).toBe('')
  expect(await waiting()).toBe(5)
  const { outputs } = await post(CarregarDia, { Data: '2027-04-05' }, marina)
  expect(outputs.Response.Servidores).toHaveLength(2)
  setToday('2027-05-10')
  expect((await post(CarregarFichas, { Competencia: '2027-04' }, marina)).outputs.Response).toHaveLength(2)
})

test('nobody owes hours for the days before the first one', () => {
  const days = daysOf(rafael, [rafael.since.slice(0, 7)]).filter(({ date }) => date < rafael.since)
  expect(days.length).toBeGreaterThan(0)
  for (const day of days) expect(day).toMatchObject({ expected: 0, balance: 0, lacks: '', events: [] })
})

test('a sheet waits until its leader approves it, and stays as it was approved', async () => {
  const days = () => daysOf(sergio, ['2027-02']).map(({ date, flags, balance }) => [date, flags, balance])
  const before = days()
  setToday('2027-06-15')
  expect(days()).toEqual(before)
  expect(await sheet(sergio.registration, '2027-02')).toMatchObject({ Situacao: 'PHM' })
  expect(await approve(sergio.registration, '2027-02')).toBe('')
  absences.add(sergio.registration, { group: 'SAUDE', start: '2027-02-10', end: '2027-02-12' })
  expect(days()).toEqual(before)

  // Opened again, it has what was granted since; the days around it keep their hours.
  const asked = { Matricula: sergio.registration, Competencia: '2027-02', Motivo: 'Licença', IsCiente: true }
  await post(EnviarReabertura, asked, marina)
  setToday('2027-06-16')
  const count = await waiting()
  expect(inbox.of(person('Marina').cpf).at(-1)!.subject).toContain('fevereiro de 2027: reaberta')
  expect(inbox.of(person('Sérgio').cpf).at(-1)!.subject).toContain('foi reaberta')
  const away = ['2027-02-10', '2027-02-11', '2027-02-12']
  const isWorked = ([date]: unknown[]) => !away.includes(date as string)
  expect(days().filter(isWorked)).toEqual(before.filter(isWorked))
  expect(
    days()
      .filter(day => !isWorked(day))
      .map(([, , balance]) => balance),
  ).toEqual([0, 0, 0])
  expect(await approve(sergio.registration, '2027-02')).toBe('')
  expect(await waiting()).toBe(count - 1)
})

test('an approved sheet that nobody has opened yet stays as it was, too', async () => {
  await post(GetAguardando, {}, await signIn('Sérgio'))
  absences.add(sergio.registration, { group: 'CONCESSAO', start: '2026-11-10', end: '2026-11-10' })
  expect(findDay(sergio, '2026-11-10')).toMatchObject({ flags: [], expected: 480 })
})

test('leave that is granted for days on which somebody was at work leaves neither hours nor a missing exit', () => {
  for (const [date, exit] of [
    ['2027-03-08', '17:00:00'],
    ['2027-03-09', ''],
  ] as const)
    changeDay(sergio, date, () => ({
      events: [
        { type: 'ENT', time: '08:00:00', by: 'SRV' },
        ...(exit ? [{ type: 'SAI', time: exit, by: 'SRV' }] : []),
      ],
      occurrences: [],
    }))
  expect(findDay(sergio, '2027-03-08').balance).toBe(60)
  absences.add(sergio.registration, { group: 'SAUDE', start: '2027-03-08', end: '2027-03-09' })
  for (const date of ['2027-03-08', '2027-03-09'])
    expect(findDay(sergio, date)).toMatchObject({ expected: 0, balance: 0, lacks: '' })
})

test('whoever approves a sheet can complete its days from before the servant came', async () => {
  changeLink(sergio, { unit: unit('CGLOG').code })
  setToday('2027-04-05')
  const cecilia = await signIn('Cecília')
  const exit = { Matricula: sergio.registration, Data: '2027-03-03', TipoEvento: 'SAI', Hora: '17:00' }
  expect(findDay(sergio, exit.Data).lacks).toBe('Falta a saída')
  expect((await post(RegistrarEventoDoDia, exit, cecilia)).outputs.MensagemErro).toBe('')
  expect(findDay(sergio, exit.Data).lacks).toBe('')
  const earlier = { ...exit, Data: '2027-02-03' }
  expect((await post(RegistrarEventoDoDia, earlier, cecilia)).outputs.MensagemErro).toContain('não faz parte')
})

test('a sheet stays with the leader of its month, whoever leads its servant now', async () => {
  changeLink(paulo, { unit: unit('CGLOG').code })
  setToday('2027-04-05')
  expect(await sheet(paulo.registration, '2027-02')).toMatchObject({
    Servidor: { Uorg: 'DIBEN' },
    UltimaCompetencia: '2027-02',
  })
  expect(await approve(paulo.registration, '2027-03')).toContain('não faz parte')
  // The statement of an account ends with that sheet, and has its sum.
  const { Contas } = await sheet(paulo.registration, '2027-02')
  const Conta = { NomeConta: Contas[0]!.nomeConta, Matricula: paulo.registration }
  const statement = (await post(CarregarConta, { isLider: true, Conta }, marina)).outputs
  expect(statement.MensagemErro).toBe('')
  expect(statement.Response.SaldoHora.SaldoAtual).toBe(Contas[0]!.saldoFinalCompetencia)
  expect(await approve(paulo.registration, '2027-02')).toBe('')
  const { outputs } = await post(CarregarFichas, { Competencia: '2027-03' }, await signIn('Cecília'))
  expect(outputs.Response.find(({ Servidor }) => Servidor.Matricula === paulo.registration)).toMatchObject({
    Servidor: { Uorg: 'CGLOG' },
    Situacao: 'PHM',
  })
})

test('what a servant writes about a day reaches whoever led them then', async () => {
  const Mensagem = 'Saí às 17:30.'
  const own = await signIn('Sérgio')
  for (const _ of ['lost', 'answered'])
    await post(SalvarFrequenciaMensagem, { Data: '2027-03-03', Mensagem }, own)
  const letters = inbox.of(person('Marina').cpf).filter(({ html }) => html.includes(Mensagem))
  expect(letters.map(({ subject }) => subject)).toEqual(['Sérgio Albuquerque Melo escreveu sobre 03/03/2027'])
  expect(letters[0]!.html).toContain('AcompanhamentoDiario?Data=2027-03-03&amp;equipe=000120')
})

test('more time to make up for hours never leaves less than everybody has', async () => {
  const Request = { NovoVencimento: '2027-04-15', Justificativa: 'Viagem.' }
  await post(PostProrrogacaoNotaFrequenciaServidor, { Matricula: paulo.registration, Request }, marina)
  const due = async () =>
    (await post(CarregarHabilitacao, { Matricula: paulo.registration }, marina)).outputs.Vencimento
  expect(await due()).toBe('2027-04-15')
  setToday('2027-06-10')
  expect(await due()).toBe('2027-06-30')
})

test.each([
  ['2027-03-06', 'Fim de semana'],
  ['2027-02-10', 'Licença para tratamento de saúde, 10/02 a 12/02/2027'],
])('no hours are entered for %s: %s', async (Data, why) => {
  absences.add(paulo.registration, { group: 'SAUDE', start: '2027-02-10', end: '2027-02-12' })
  const entry = { Matricula: paulo.registration, Data, TipoEvento: 'ENT', Hora: '08:00' }
  const { outputs } = await post(RegistrarEventoDoDia, entry, marina)
  expect(outputs.MensagemErro).toBe(`${why}. Sem autorização, não se registram horas neste dia.`)
})

const balanceOf = (name: string) =>
  total(accountsOf(paulo, allDaysOf(paulo)).find(account => account.name === name)?.movements ?? [])
const enable = (IdTipoConta: number, set: Partial<HabilitacaoContaServidorPostRec> = {}) => {
  const [DataInicioCredito, DataFimCredito] = ['2027-01-01', '2027-12-31']
  const open = {
    DataInicioCredito,
    DataFimCredito,
    DataInicioDebito: DataInicioCredito,
    DataFimDebito: DataFimCredito,
  }
  const Request = { IdTipoConta, Habilitada: true, ...open, ...set }
  return post(PostHabilitacaoContaServidor, { Matricula: paulo.registration, Request }, marina)
}

test('a closed hour bank collects no more, and keeps what it had', async () => {
  setToday('2027-04-01')
  const before = balanceOf('Banco de horas')
  await enable(1, { Habilitada: false })
  setToday('2027-07-01')
  expect(balanceOf('Banco de horas')).toBe(before)
  await enable(1)
  setToday('2027-08-01')
  expect(balanceOf('Banco de horas')).toBe(before + 150 - 60)
})

test('days off at the end of the year are owed, and paid back with hours beyond the day’s', async () => {
  const own = await signIn('Paulo')
  const inform = async (Data: string, IdOcorrencia: number, Horas: string) => {
    const Request = { IdOcorrenciaCompativel: IdOcorrencia, Horas, Justificativa: 'Recesso.', Motivo: '' }
    return (await post(PostFrequenciaOcorrencia, { Data, Request }, own)).outputs.MensagemErro
  }
  expect(await inform('2027-03-10', 8, '08:00')).toContain('não cabe')
  await enable(2)
  expect(await inform('2027-03-10', 8, '08:00')).toBe('')
  expect(balanceOf('Recesso de fim de ano')).toBe(-480)
  const [more] = daysOf(paulo, ['2027-03']).filter(({ balance }) => balance > 0)
  expect(await inform(more!.date, 9, `00:0${more!.balance}`)).toBe('')
  expect(balanceOf('Recesso de fim de ano')).toBe(more!.balance - 480)
})

test('a trip over the end of a month loses the days of the sheet that is still open', async () => {
  const own = await signIn('Sérgio')
  const trip = { idOcorrencia: 2, DataInicio: '2027-03-30', DataFim: '2027-04-02', Justificativa: 'Recife.' }
  await post(InformarPeriodoServidor, trip, own)
  setToday('2027-04-01')
  await approve(sergio.registration, '2027-03')
  const [card] = (await post(GetOcorrenciasPeriodo, {}, own)).outputs.OcorrenciasAgrupadas
  expect(card).toMatchObject({ Situacao: 'NHM', TemDiasHomologados: true })
  const { outputs } = await post(
    DeleteFrequenciaOcorrenciaPorPeriodo,
    { Id: card!.Id, Motivo: 'Voltei.' },
    own,
  )
  expect(outputs.Sucesso).toBe(true)
  const [left] = (await post(GetOcorrenciasPeriodo, {}, own)).outputs.OcorrenciasAgrupadas
  expect(left).toMatchObject({ DataInicio: '2027-03-30', DataFim: '2027-03-31', Situacao: 'HOM' })
})
