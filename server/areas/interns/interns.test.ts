import { expect, test } from 'vitest'
import { GetDadosCarteira } from '../../../src/areas/functional/cards/contract.ts'
import {
  CarregarEstagio,
  CarregarRecessos,
  PostEstagiarioSolicitacaoRecesso,
  SolicitarDesligamentoEstagiario,
} from '../../../src/areas/interns/contract.ts'
import { CalculaDataFim } from '../../../src/areas/interns/recess.ts'
import {
  DesligamentoRec,
  PostEstagiarioSolicitacaoRecessoRestRequestRec,
  PostEstagiarioSolicitacoesRec,
} from '../../../src/areas/interns/records.ts'
import { person, post, signIn } from '../../calls.ts'
import { asAttachments, requestsOf, updateRequest } from '../../filing/store.ts'
import { daysAwayOf } from '../../people/absences.ts'
import { changeCadastro } from '../../people/cadastro.ts'
import { inbox } from '../../people/inbox.ts'
import { teamOf } from '../../people/team.ts'
import { isToValidate } from '../../people/validation.ts'
import { inDays, setToday, today } from '../../runtime/clock.ts'
import { findDay } from '../attendance/days.ts'
import { payslipsOf } from '../pay/payroll.ts'
import { asMember } from '../team/members.ts'
import '../functional/cards.ts'
import './answers.ts'
import './leaving.ts'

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
  ).toContain('já tem “Recesso do estágio”')

  setToday(inDays(41))
  expect((await post(CarregarEstagio, {}, rafael)).outputs.ResponseEstatisticas).toMatchObject({
    DiasUsufruidos: 2,
    DiasProgramados: 3,
  })
  setToday('')
})

test('leaders read the name by which an intern is called', () => {
  const marina = { person: person('Marina'), link: person('Marina').links[0] }
  const names = () => teamOf(marina).map(member => asMember(member).Nome)
  expect(names()).toContain('Rafael Nogueira Lopes')
  changeCadastro(person('Rafael'), { NomeSocial: 'Rafa Lopes' })
  expect(names()).toContain('Rafa Lopes')
  expect(names()).not.toContain('Rafael Nogueira Lopes')
  changeCadastro(person('Rafael'), { NomeSocial: '' })
})

test('a request to leave that came back goes on under its number, and keeps its papers', async () => {
  const file = { FileName: 'carta.pdf', FileContent: Buffer.from('%PDF-1.7').toString('base64') }
  const send = async (Request: Parameters<typeof DesligamentoRec>[0]) =>
    (await post(SolicitarDesligamentoEstagiario, { Request: DesligamentoRec(Request) }, rafael)).outputs
  const Solicitacao = PostEstagiarioSolicitacoesRec({ IdMotivo: 4, DataDesligamento: inDays(30) })
  const { CodigoRequerimento } = await send({ Solicitacao, Anexos: [file, file] })
  const other = { ...file, FileContent: Buffer.from('%PDF-1.7 outra').toString('base64') }
  expect((await send({ Solicitacao, Anexos: [other] })).MensagemErro).toContain('Você já pediu isto')

  const request = requestsOf(person('Rafael')).find(({ id }) => id === CodigoRequerimento)!
  updateRequest(request, { state: 'DEVOLVIDO', due: '' })
  const again = { ...Solicitacao, CodigoRequerimento }
  expect(await send({ Solicitacao: again, AnexosMantidos: asAttachments(request) })).toMatchObject({
    CodigoRequerimento,
  })
  const sent = requestsOf(person('Rafael')).find(({ id }) => id === CodigoRequerimento)!
  expect([sent.state, sent.attachments.length]).toEqual(['EM_ANALISE', 1])

  // Once it is granted, nothing goes on after the last day.
  const last = inDays(30)
  expect((await periods()).flatMap(({ Recessos }) => Recessos)).toHaveLength(1)
  setToday(inDays(1))
  expect((await post(CarregarEstagio, {}, rafael)).outputs.ResponseEstagiario.DataDesligamento).toBe(last)
  expect((await send({ Solicitacao })).Sucesso).toBe(false)
  const [{ Id: IdPeriodo, Recessos, DiasDisponiveis }] = (await periods()).slice(-1) as [
    Awaited<ReturnType<typeof periods>>[0],
  ]
  expect(Recessos).toEqual([])
  expect(DiasDisponiveis).toBe(29)
  expect(inbox.of(person('Rafael').cpf).at(-1)!.html).toContain('foi cancelado, com o estágio')
  const late = await ask({ Tipo: 'PROGRAMAR', IdPeriodo, DataInicio: last, NumeroDias: 2 })
  expect(late.Sucesso).toBe(false)

  // The leader is told, and has the intern in the team until then.
  const marina = { person: person('Marina'), link: person('Marina').links[0] }
  const isInTeam = () => teamOf(marina).some(member => member.person === person('Rafael'))
  expect(inbox.of(marina.person.cpf).at(-1)!.subject).toContain('Estágio de Rafael Nogueira Lopes')
  setToday(last)
  expect(isInTeam()).toBe(true)
  setToday(inDays(1))
  expect(isInTeam()).toBe(false)
  setToday(inDays(150))
  const link = person('Rafael').links[0]!
  expect((await periods()).map(({ Id }) => Id)).toEqual([1])
  expect(isToValidate(link)).toBe(false)
  expect((await post(GetDadosCarteira, {}, rafael)).outputs.MensagemErro).toContain('vínculo terminou')
  const newest = payslipsOf(link)[0]!
  expect([newest.Ano, newest.Mes]).toEqual(last.split('-').slice(0, 2).map(Number))
  expect(findDay(link, today()).flags).toEqual([{ Tipo: 'FIM', Hint: 'Estágio encerrado' }])
})
