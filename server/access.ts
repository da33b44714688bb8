import { DoLogout, GetUrlLogout, GetUrlRequisicaoLumaris, LoginMirtalV2 } from '../src/app/access.ts'
import { CarregarVinculo, DadosVinculoRec, SetTipoPGDServidor } from '../src/app/link-data.ts'
import { UsarVinculo } from '../src/app/link-facts.ts'
import { chefias, variaveis, vinculos } from './access/facts.ts'
import { loginReply } from './access/reply.ts'
import { authorisation, LOGOUT, trustLevelMissing, whoSent } from './pravex.ts'
import { answer, answerAction, answerAnyone, ServerFault } from './runtime/answers.ts'
import { endSessions, startSession, useLink } from './runtime/sessions.ts'

answerAnyone(GetUrlRequisicaoLumaris, () => ({ Url: authorisation('/mirtal/Login') }))
answerAnyone(GetUrlLogout, () => ({ UrlLogout: LOGOUT }))

answerAnyone(LoginMirtalV2, ({ Code }, { installation = '' }) => {
  const person = whoSent(Code)
  if (!person) throw new ServerFault('Não foi possível confirmar sua entrada. Tente novamente.')
  const trustLevel = trustLevelMissing(person)
  if (trustLevel) return loginReply(person, undefined, trustLevel)
  // A browser or phone belongs to one person at a time.
  endSessions(session => session.installation === installation && session.cpf !== person.cpf)
  return loginReply(person, startSession(person, installation))
})

answerAction(DoLogout, (_, { person, session, installation }) => {
  endSessions(
    ({ id, ...other }) =>
      id === session.id || (other.cpf === person.cpf && other.installation === installation),
  )
  return {}
})

answer(UsarVinculo, ({ GrMatricula }, { person, session }) => {
  if (person.links.some(link => link.registration === GrMatricula)) useLink(session, GrMatricula)
  return {
    Variaveis: (person.links.length ? person.links : [undefined]).map(link => variaveis(person, link)),
    Vinculos: vinculos(person),
    Chefias: chefias(person),
  }
})

const MODALITIES = [
  ['P', 'Presencial'],
  ['H', 'Teletrabalho parcial'],
  ['I', 'Teletrabalho integral'],
]
answer(CarregarVinculo, (_, { link }) => ({
  Response: link
    ? {
        Situacao: link.status,
        DataIngresso: link.since,
        Orgao: link.agency.name,
        Unidade: link.unit.acronym,
        TiposProgramasGestao: MODALITIES.map(
          ([CodigoTipoModalidadePgd = '', NomeTipoModalidadePgd = '']) => ({
            Situacao: 'Ativo',
            CodigoTipoModalidadePgd,
            NomeTipoModalidadePgd,
          }),
        ),
        SituacaoProgramaGestao: {
          Situacao: link.active ? 'Ativo' : '',
          CodigoTipoModalidadePgd: link.status === 'Ativo' && link.agency.acronym === 'MAP' ? 'H' : '',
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
