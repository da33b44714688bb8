import type { LoginMirtalV2 } from '../../src/app/session/contract.ts'
import type { Outputs } from '../../src/runtime/contract.ts'
import { cadastroOf } from '../people/cadastro.ts'
import type { Person } from '../people/people.ts'
import { endSessions, isSame, type Session, startSession } from '../runtime/sessions.ts'
import { variaveis, vinculos } from './facts.ts'

/** What the app learns of whoever signs in. Without a session there is only the way to a higher trust level. */
export function loginReply(
  person: Person,
  session?: Session,
  UrlConfiabilidade = '',
): Outputs<typeof LoginMirtalV2> {
  const link = person.links.find(link => link.registration === session?.registration)
  const { EmailInstitucional, EmailPessoal } = cadastroOf(person)
  return {
    Retorno: {
      ...variaveis(person, link),
      TokenJWT: session?.token ?? '',
      UrlConfiabilidade,
      UserCPF: person.cpf,
      UserEmailAtivo: EmailInstitucional || EmailPessoal,
      Vinculos: vinculos(person),
    },
    UsuarioExterno: Boolean(person.external),
    ExServidor: Boolean(person.formerServant),
  }
}

/** Starts a session. A browser or phone belongs to one person at a time. */
export function enter(person: Person, installation = '') {
  endSessions(session => isSame(session.installation, installation) && session.cpf !== person.cpf)
  return loginReply(person, startSession(person, installation))
}
