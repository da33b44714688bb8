import { RegistrarAvisos } from '../../src/app/installed/contract.ts'
import { CarregarVinculo, DadosVinculoRec, SetTipoPGDServidor } from '../../src/app/links/link-data.ts'
import { UsarVinculo } from '../../src/app/links/link-facts.ts'
import {
  DoLogout,
  GetUrlLogout,
  GetUrlRequisicaoLumaris,
  PedirAjudaLogin,
} from '../../src/app/session/access.ts'
import { LoginMirtalV2, RegistrarSessao, RenovarToken } from '../../src/app/session/contract.ts'
import { isEmail } from '../../src/app/text/validation.ts'
import type { Inputs } from '../../src/runtime/contract.ts'
import { standingOf } from '../people/last-day.ts'
import { participationOf, programmeTypes } from '../people/programme.ts'
import { answer, answerAction, answerAnyone, refuse, ServerFault } from '../runtime/answer.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { changeSession, chooseLink, deviceName, endSessions, isSame } from '../runtime/sessions.ts'
import { collection } from '../runtime/store.ts'
import { chefias, variaveis, vinculos } from './facts.ts'
import { authorisation, LOGOUT, trustLevelMissing, whoSent } from './pravex.ts'
import { enter, loginReply } from './reply.ts'

answerAnyone(GetUrlRequisicaoLumaris, () => ({ Url: authorisation('/mirtal/Login') }))
answerAnyone(GetUrlLogout, () => ({ UrlLogout: LOGOUT }))

answerAnyone(LoginMirtalV2, ({ Code }, { installation }) => {
  const person = whoSent(Code)
  if (!person) throw new ServerFault('Não foi possível confirmar sua entrada. Tente novamente.')
  const trustLevel = trustLevelMissing(person)
  return trustLevel ? loginReply(person, undefined, trustLevel) : enter(person, installation)
})

const helpWanted = collection<Inputs<typeof PedirAjudaLogin> & { at: string }>('help-wanted')
answerAnyone(PedirAjudaLogin, ({ Nome, Email, Motivo }) => {
  if (!Nome.trim() || !Motivo) refuse('Informe seu nome e o que aconteceu.')
  if (!isEmail(Email)) refuse('Informe um e-mail válido.')
  // Anybody may write here, and as often as they like.
  if ([Nome, Email, Motivo].some(text => text.length > 200)) refuse('Use até 200 letras em cada campo.')
  helpWanted.add('', { Nome, Email, Motivo, at: isoDateTime(now()) })
  return {}
})

answer(RegistrarSessao, ({ Modelo, IsBriselDefined: isApp, ...own }, { session }) => {
  const device = {
    isApp,
    model: deviceName(Modelo),
    browser: deviceName(own.Browser, own.BrowserVersao),
    system: deviceName(own.SistemaOperacional, own.SistemaOperacionalVersao),
  }
  changeSession(session, { device })
  return {}
})
answer(RegistrarAvisos, (notices, { session }) => {
  if (!notices.Token || notices.Token.length > 4000) refuse('Este celular não disse onde recebe avisos.')
  changeSession(session, { notices })
  return {}
})
answer(RenovarToken, (_, { session }) => {
  changeSession(session, {})
  return { TokenJWT: session.token }
})

answerAction(DoLogout, (_, { person, session, installation }) => {
  endSessions(
    ({ id, ...other }) =>
      id === session.id || (other.cpf === person.cpf && isSame(other.installation, installation)),
  )
  return {}
})

answer(UsarVinculo, ({ GrMatricula }, { person, session }) => {
  if (person.links.some(link => link.registration === GrMatricula)) chooseLink(session, GrMatricula)
  return {
    Variaveis: (person.links.length ? person.links : [undefined]).map(link => variaveis(person, link)),
    Vinculos: vinculos(person),
    Chefias: chefias(person),
  }
})

answer(CarregarVinculo, (_, { link }) => ({
  Response: link
    ? {
        Situacao: standingOf(link),
        DataIngresso: link.since,
        Orgao: link.agency.name,
        Unidade: link.unit.acronym,
        TiposProgramasGestao: programmeTypes,
        SituacaoProgramaGestao: {
          Situacao: link.active ? 'Ativo' : '',
          CodigoTipoModalidadePgd: participationOf(link)?.modality ?? 0,
        },
      }
    : DadosVinculoRec(),
}))
answer(SetTipoPGDServidor, ({ TiposProgramasGestao, SituacaoProgramaGestao }) => ({
  NomeTipoModalidadeProgramaGestao:
    TiposProgramasGestao.find(
      tipo => tipo.CodigoTipoModalidadePgd === SituacaoProgramaGestao.CodigoTipoModalidadePgd,
    )?.NomeTipoModalidadePgd ?? '',
}))
