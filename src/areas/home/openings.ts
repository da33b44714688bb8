import { ExibirPopupAssedioDiscriminacao } from '../../app/checks/checks.ts'
import { client } from '../../app/client.ts'
import { esteDispositivo } from '../../app/devices/this-device.ts'
import { EVERY_HOME, type Opening } from '../../app/openings/opening.ts'
import { canEnableBiometrics } from '../../app/session/biometrics.ts'
import { isNative } from '../../device/native.ts'
import { openNamed, useInputs } from '../../runtime/navigation.ts'
import { call } from '../../runtime/server.ts'
import { Home } from './contract.ts'
import {
  ExibirBanner,
  GravarUltimaExibicaoAniversarioServicoPublico,
  GravarUltimaExibicaoAniversarioUsuario,
  VerificaBloqueioMensagem,
  VerificarNaHome,
} from './first-steps/contract.ts'
import { greetings } from './first-steps/greetings.ts'
import { hasSeenTour, hasVoted } from './first-steps/seen.ts'

type Greeting = keyof typeof greetings
const greeting = (name: Greeting, rank: number) => ({
  name,
  rank,
  homes: EVERY_HOME,
  props: greetings[name],
})
const card = (name: Greeting, rank: number) => ({
  ...greeting(name, rank),
  as: 'card' as const,
  block: () => import('./first-steps/blocks/GreetingCard.vue'),
})
const greetingWindow = (name: Greeting, rank: number) => ({
  ...greeting(name, rank),
  block: () => import('./first-steps/blocks/GreetingWindow.vue'),
})

/** What this start has opened. A message that didn't load then must not keep the person from their home. */
let opened = ''

export default [
  {
    name: 'mensagem',
    rank: 20,
    as: 'must',
    isDue: async told =>
      told !== undefined &&
      told !== opened &&
      (await call(VerificaBloqueioMensagem, { CPF: client.UserCPF })).EfetuarBloqueio,
    open(IdMensagem) {
      opened = IdMensagem
      return openNamed(`MensagemDetalhe?IdMensagem=${IdMensagem}`)
    },
  },

  {
    ...card('aniversario', 100),
    onClose: DataAniversario =>
      call(GravarUltimaExibicaoAniversarioUsuario, { Cpf: client.UserCPF, DataAniversario }),
  },
  {
    ...card('anos-de-servico', 101),
    onClose: DataAniversario =>
      call(GravarUltimaExibicaoAniversarioServicoPublico, { Cpf: client.UserCPF, DataAniversario }),
  },
  card('aniversario-mirtal', 102),
  card('reajuste-salarial', 103),
  {
    ...greetingWindow('aniversario-do-ano', 110),
    isDue: async told =>
      told !== undefined &&
      (
        await call(ExibirBanner, {
          CpfUsuario: client.UserCPF,
          AnoAniversario: new Date().getFullYear(),
        })
      ).Exibir,
  },
  greetingWindow('dia-da-mulher', 111),
  greetingWindow('dia-do-servidor', 112),

  {
    name: 'tour',
    rank: 200,
    asked: () =>
      location.pathname === Home.path && useInputs(Home).ExibirOrientacaoFinalTourHome ? 'fim' : undefined,
    isDue: async told => told !== undefined && !(await hasSeenTour()),
    block: () => import('./first-steps/blocks/HomeTour.vue'),
  },
  {
    name: 'biometria',
    rank: 300,
    homes: [Home.path, '/mirtal/HomeUsuarioExterno'],
    local: true,
    isDue: () => isNative && canEnableBiometrics(),
    block: () => import('./blocks/BiometricsOffer.vue'),
  },
  {
    name: 'avisos',
    rank: 310,
    homes: EVERY_HOME,
    local: true,
    isDue: async () => isNative && (await import('../../app/installed/notices.ts')).mayAskForNotices(),
    block: () => import('./blocks/NoticesOffer.vue'),
  },
  { name: 'enquete', rank: 500, block: () => import('./first-steps/blocks/RegistrationPoll.vue') },
  {
    name: 'raca-cor',
    rank: 600,
    block: () => import('./first-steps/blocks/MainFlow.AtualizarRacaCor.vue'),
  },
  {
    name: 'pesquisa-assedio',
    rank: 700,
    isDue: async told => told !== undefined && (await ExibirPopupAssedioDiscriminacao()),
    block: () => import('./first-steps/blocks/HarassmentSurvey.vue'),
  },
  { name: 'pesquisa-vozes', rank: 710, block: () => import('./first-steps/blocks/VoicesSurvey.vue') },
  {
    name: 'votacao',
    rank: 800,
    homes: EVERY_HOME,
    isDue: async told => told !== undefined && !(await hasVoted()),
    block: () => import('./first-steps/blocks/MainFlow.VotacaoSelvan.vue'),
  },
  {
    name: 'dispositivo',
    rank: 900,
    isDue: async told => told !== undefined && !(await call(VerificarNaHome, esteDispositivo())).Autorizado,
    block: () => import('./first-steps/blocks/DeviceOffer.vue'),
  },
] satisfies Opening[]
