import { expect, test } from 'vitest'
import { GetData } from '../../../src/areas/help/centre/contract.ts'
import { PostParticipante } from '../../../src/areas/help/check-in/contract.ts'
import { ParticipanteRec } from '../../../src/areas/help/check-in/records.ts'
import * as console from '../../../src/areas/help/console/contract.ts'
import { GravarTermoUso } from '../../../src/areas/terms/contract.ts'
import { TermoDeUsoRec } from '../../../src/areas/terms/records.ts'
import { person, post, signIn } from '../../calls.ts'
import { plantSeeds } from '../../runtime/store.ts'
import { CAPTCHA_SITE_KEY } from '../../session/captcha.ts'
import '../terms/answers.ts'
import './assistant.ts'
import './centre.ts'
import { participantsOf } from './check-in.ts'
import './console.ts'
import { answerTo } from './knowledge.ts'

plantSeeds()

test('whoever checks in twice is there once, as the administration knows them', async () => {
  const marina = await signIn('Marina')
  const Participante = ParticipanteRec({ NomeParticipante: 'Outra', Email: 'x@y.com', OcultarEmail: 'true' })
  const enter = async (headers: Record<string, string>) =>
    (await post(PostParticipante, { Request: { CodigoEvento: 'encontro', Participante } }, headers)).outputs
      .MsgErro
  expect(await enter(marina)).toBe('')
  expect(await enter(marina)).toContain('já fez o check-in')
  expect(participantsOf('ENCONTRO')).toMatchObject([
    {
      name: 'Marina Duarte Campos',
      email: 'marina.campos@exemplo.gov.br',
      agency: 'Ministério da Administração Pública',
      hidesAgency: false,
      hidesEmail: true,
    },
  ])
})

test('what the administration does not know has to be told, and events have their day', async () => {
  const leticia = await signIn('Letícia')
  const told = ParticipanteRec({ NomeParticipante: 'Letícia', Email: 'leticia@exemplo.com' })
  for (const [CodigoEvento, Participante, problem] of [
    ['ENCONTRO', ParticipanteRec(), 'Informe o seu nome.'],
    ['ENCONTRO', { ...told, Email: 'leticia' }, 'Informe um e-mail válido.'],
    ['INOVACAO', told, 'O evento terminou em '],
    ['CARREIRAS', told, 'O check-in abre no dia do evento, '],
    ['NADA', told, 'Não há evento com este código.'],
  ] as const) {
    const { outputs } = await post(PostParticipante, { Request: { CodigoEvento, Participante } }, leticia)
    expect(outputs.MsgErro).toContain(problem)
  }
})

test('a look-up needs a captcha of its own, and names units alone', async () => {
  const { outputs: refused } = await post(GetData, { CPF: person('Marina').cpf, gCaptchaResponse: 'x' })
  expect(refused).toMatchObject({ Sucesso: false, Unidades: [] })
  expect((await post(GetData)).outputs.SiteKey).toBe(CAPTCHA_SITE_KEY)
})

test('each screen of the console has its own staff', async () => {
  const total = async (name: keyof typeof console.totais, as = paulo) =>
    (await post(console.totais[name].Total, {}, as)).outputs.Total
  const [marina, cecilia, paulo, rafael] = [
    await signIn('Marina'),
    await signIn('Cecília'),
    await signIn('Paulo'),
    await signIn('Rafael'),
  ]
  const asking = [
    console.GetUserByCPF,
    console.GetUsers,
    console.GetAcessos,
    console.GetControleValidacaoCadastralsByCPFGeral,
    console.GetControleValidacaoCadastralsByCPF,
    console.ListaDispositivosAutorizadosPorCpf,
    console.DesautorizarDispositivo,
    console.DeleteControleValidacaoCadastralLoop,
  ]
  const statuses = async (as: Record<string, string>) =>
    Promise.all(asking.map(async operation => (await post(operation, {}, as)).status))
  expect(await statuses(marina)).toEqual(asking.map(() => 500))
  expect(await statuses(cecilia)).toEqual([200, 200, 200, 200, 500, 500, 500, 500])
  expect(await statuses(paulo)).toEqual(asking.map(() => 200))

  // Whoever has agreed on a phone stays with those, also after an answer in a browser.
  const answerAs = (as: Record<string, string>, IsAceitouAPP: boolean, Web: boolean) =>
    post(GravarTermoUso, { TermoDeUso: TermoDeUsoRec({ IsAceitouAPP, Web }) }, as)
  const before = [await total('AceiteMobile'), await total('AceiteSomenteWeb'), await total('RecusaMobile')]
  const change = async () => [
    (await total('AceiteMobile')) - before[0]!,
    (await total('AceiteSomenteWeb')) - before[1]!,
    (await total('RecusaMobile')) - before[2]!,
  ]
  await answerAs(rafael, true, true)
  expect(await change()).toEqual([0, 1, 0])
  await answerAs(rafael, true, false)
  await answerAs(rafael, true, true)
  expect(await change()).toEqual([1, 0, 0])
  await answerAs(rafael, false, false)
  expect(await change()).toEqual([0, 0, 1])
})

test('only invalid records and those of the person are offered for deletion', async () => {
  const paulo = await signIn('Paulo')
  const { outputs } = await post(console.GetControleValidacaoCadastralsInvalido, {}, paulo)
  const invalid = outputs.List.map(({ ControleValidacaoCadastral }) => ControleValidacaoCadastral)
  expect(invalid.map(({ GrMatricula }) => GrMatricula)).toEqual(['392021502277', '170000990017'])
  // Somebody else's number proves nothing.
  const ControleValidacaoCadastral = [invalid[0]!, { ...invalid[1]!, GrMatricula: '170001234567' }]
  await post(console.DeleteControleValidacaoCadastralLoop, { ControleValidacaoCadastral }, paulo)
  const { outputs: left } = await post(console.GetControleValidacaoCadastralsInvalido, {}, paulo)
  expect(left.List).toHaveLength(1)
})

test('the assistant leads nobody to a service that is not for them', () => {
  const serviceFor = (question: string) => answerTo(question, 'pensionista').references
  expect(serviceFor('Meu marido morreu.')).toEqual(['Comunicar falecimento, no Mirtal'])
  expect(serviceFor('Quantos dias de férias?')).toEqual([])
  expect(answerTo('Quebrei a perna.', 'aposentado').answer).toContain('para servidores em atividade')
  expect(answerTo('Quantos dias de férias?', 'estagiario').references).toEqual(['Recesso, no Mirtal'])
  const withoutSimulator = answerTo(
    'Quando me aposento?',
    'servidor',
    screen => screen !== 'SimuladorAposentadoria',
  )
  expect(withoutSimulator.references).toEqual(['Abono de permanência, no Mirtal'])
})

test.each([
  ['Em quantas parcelas posso dividir as férias?', 'até 3 parcelas', 'Férias'],
  ['Quando recebo o adicional de férias?', 'um terço', 'Contracheques'],
  ['Quantos dias dura a licença-paternidade?', 'dura 5 dias', 'Licença por filho'],
  ['Quando é pago o décimo terceiro?', 'em dezembro', 'Contracheques'],
  ['Como peço o auxílio-natalidade?', 'CPF da mãe', 'Auxílio-natalidade para o pai'],
  ['Meu pai morreu.', '8 dias', 'Informar afastamento'],
  ['Tenho plano de saúde. Recebo algo de volta?', 'volta com o seu pagamento', 'Plano de saúde'],
  ['Quanto ganho de adicional noturno?', 'Não encontrei', ''],
])('the assistant knows: %s', (question, words, service) => {
  const { answer, references } = answerTo(question)
  expect(answer).toContain(words)
  expect(references).toEqual(service ? [`${service}, no Mirtal`] : [])
})
