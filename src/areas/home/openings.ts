import { client } from '../../app/client.ts'
import { thisDevice } from '../../app/devices/this-device.ts'
import { CarregarVinculo } from '../../app/links/link-data.ts'
import { ExibirBannerAniversarioMirtal, ExibirBannerDiaDaMulher } from '../../app/module.ts'
import { EVERY_HOME, type Opening } from '../../app/openings/opening.ts'
import { GetDadosRacaCor } from '../../app/people/contract.ts'
import { canEnableBiometrics } from '../../app/session/biometrics.ts'
import { settings } from '../../app/settings.ts'
import { isAnniversary } from '../../app/text/days.ts'
import { today } from '../../app/text/formats.ts'
import { isNewcomer } from '../../app/tour/newcomer.ts'
import { isNative } from '../../device/native.ts'
import { byApp } from '../../runtime/contract.ts'
import { openNamed, useInputs } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { Home } from './contract.ts'
import {
  ExibirBanner,
  GetEnquete,
  GravarUltimaExibicaoAniversarioServicoPublico,
  GravarUltimaExibicaoAniversarioUsuario,
  RecuperaSitePropertiesPopupAssedioDiscriminacao,
  VerificaBloqueioMensagem,
  VerificarNaHome,
} from './first-steps/contract.ts'
import { greetings } from './first-steps/greetings.ts'
import { hasVoted } from './first-steps/voted.ts'
import { GetSiteProperties } from './further-contract.ts'

const once = () => ''
const year = () => today().slice(0, 4)
const isDay = (day: string) => today().endsWith(day)
/** Whoever lives on a benefit isn't asked how their work is, nor congratulated on it. */
const works = () => client.IsVinculoAtivo && !client.IsPensionista && !client.IsServidorAposentado
const own = () => ({ CPF: client.UserCPF })
const display = () => ({ Cpf: client.UserCPF, DataAniversario: today() })

const greeting = (name: keyof typeof greetings, rank: number) => ({
  name,
  rank,
  homes: EVERY_HOME,
  // The server may say for days that it is due.
  about: year,
  props: greetings[name],
})
const card = (name: keyof typeof greetings, rank: number) => ({
  ...greeting(name, rank),
  as: 'card' as const,
  block: () => import('./first-steps/blocks/GreetingCard.vue'),
})
const greetingWindow = (name: keyof typeof greetings, rank: number) => ({
  ...greeting(name, rank),
  welcomes: true,
  block: () => import('./first-steps/blocks/GreetingWindow.vue'),
})

/** The message that must be read, and the one that this start has opened: if it didn't load, the home is free all the same. */
const message = { waiting: 0, opened: 0 }

export default [
  {
    name: 'mensagem',
    rank: 20,
    as: 'must',
    async isDue() {
      const { EfetuarBloqueio, IdMensagem } = await callServer(VerificaBloqueioMensagem, own())
      message.waiting = IdMensagem
      return EfetuarBloqueio && IdMensagem !== message.opened
    },
    open() {
      message.opened = message.waiting
      return openNamed(`MensagemDetalhe?IdMensagem=${message.opened}`)
    },
  },

  {
    ...card('aniversario', 100),
    isDue: async () =>
      (await callServer(ExibirBanner, { CpfUsuario: client.UserCPF, AnoAniversario: Number(year()) })).Exibir,
    onClose: () => callServer(GravarUltimaExibicaoAniversarioUsuario, display()),
  },
  {
    ...card('anos-de-servico', 101),
    // Each link has its own day.
    about: today,
    isDue: async () =>
      works() && isAnniversary((await callServer(CarregarVinculo)).Response.DataIngresso, today()),
    onClose: () => callServer(GravarUltimaExibicaoAniversarioServicoPublico, display()),
  },
  {
    ...card('aniversario-mirtal', 102),
    isDue: async () => (await callServer(byApp(ExibirBannerAniversarioMirtal), own())).IsExibir,
  },
  {
    ...card('reajuste-salarial', 103),
    isDue: () =>
      today().slice(5, 7) === settings.salaryAdjustmentMonth &&
      (client.IsVinculoAtivo || client.IsPensionista || client.IsServidorAposentado) &&
      !client.IsEstagiario,
  },
  {
    ...greetingWindow('dia-da-mulher', 30),
    isDue: async () => isDay('03-08') && (await callServer(byApp(ExibirBannerDiaDaMulher), own())).IsExibir,
  },
  { ...greetingWindow('dia-do-servidor', 31), isDue: () => isDay('10-28') && works() },

  {
    name: 'tour',
    rank: 40,
    welcomes: true,
    asked: () =>
      location.pathname === Home.path && useInputs(Home).ExibirOrientacaoFinalTourHome ? 'fim' : undefined,
    isDue: isNewcomer,
    block: () => import('./first-steps/blocks/HomeTour.vue'),
  },
  {
    name: 'biometria',
    rank: 300,
    homes: [Home.path, '/mirtal/HomeUsuarioExterno'],
    about: once,
    isDue: () => isNative && canEnableBiometrics(),
    block: () => import('./blocks/BiometricsOffer.vue'),
  },
  {
    name: 'avisos',
    rank: 310,
    homes: EVERY_HOME,
    about: once,
    isDue: async () => isNative && (await import('../../app/installed/notices.ts')).mayAskForNotices(),
    block: () => import('./blocks/NoticesOffer.vue'),
  },
  {
    name: 'enquete',
    rank: 500,
    isDue: async () => (await callServer(GetEnquete)).Enquete.Codigo > 0,
    block: () => import('./first-steps/blocks/RegistrationPoll.vue'),
  },
  {
    name: 'raca-cor',
    rank: 600,
    about: once,
    isDue: async () => !(await callServer(GetDadosRacaCor)).CorRaca.Codigo,
    block: () => import('./first-steps/blocks/MainFlow.AtualizarRacaCor.vue'),
  },
  {
    name: 'pesquisa-assedio',
    rank: 700,
    about: once,
    isDue: async () =>
      works() && Boolean((await callServer(RecuperaSitePropertiesPopupAssedioDiscriminacao)).ExternalURL),
    block: () => import('./first-steps/blocks/HarassmentSurvey.vue'),
  },
  {
    name: 'pesquisa-vozes',
    rank: 710,
    isDue: async () => (await callServer(GetSiteProperties)).ExibirPopupPesquisaVozes,
    block: () => import('./first-steps/blocks/VoicesSurvey.vue'),
  },
  {
    name: 'votacao',
    rank: 800,
    homes: EVERY_HOME,
    about: year,
    isDue: async () => Boolean(settings.vote) && !(await hasVoted()),
    block: () => import('./first-steps/blocks/MainFlow.VotacaoSelvan.vue'),
  },
  {
    name: 'dispositivo',
    rank: 900,
    about: once,
    isDue: async () => !(await callServer(VerificarNaHome, thisDevice())).Autorizado,
    block: () => import('./first-steps/blocks/DeviceOffer.vue'),
  },
] satisfies Opening[]
