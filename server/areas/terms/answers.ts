import * as terms from '../../../src/areas/terms/contract.ts'
import { type Person, people } from '../../people/people.ts'
import {
  type Answer,
  answersOf,
  answerTerms,
  consentsOf,
  hasServantTerms,
  presentVersion,
  withdrawTerms,
} from '../../people/terms.ts'
import { answer } from '../../runtime/answer.ts'
import { inDays } from '../../runtime/clock.ts'
import { type Kept, seed } from '../../runtime/store.ts'
import { facts } from '../../session/facts.ts'

facts(consentsOf)

/** Who reads the terms on a phone; the others sit at a desk. */
const onPhone = ['Antônio', 'Beatriz', 'Helena', 'João']
/** A sample person agreed long ago, servants to each version as it came. */
function settle(person: Person) {
  const isServant = hasServantTerms(person)
  const versions = isServant ? ['1', '2', '3', '4'] : ['1']
  for (const [at, version] of versions.entries())
    answerTerms(person, {
      version,
      at: `${inDays(-330 * (versions.length - at))}T09:14:26`,
      chat: isServant,
      loans: isServant && version === '4',
      web: !onPhone.some(name => person.name.startsWith(name)),
    })
}
/** One begins just now. */
const NEWCOMER = 'Rafael'
seed('aceites', () => people.filter(({ name }) => !name.startsWith(NEWCOMER)).forEach(settle))

answer(terms.GetDados, (_, { person }) => {
  const { IsAceitouAPP: IsAceitouTermoUsoOutput, ...consents } = consentsOf(person)
  return {
    IsAceitouTermoUsoOutput,
    ...consents,
  }
})
answer(terms.GravarTermoUso, ({ TermoDeUso }, { person }) => {
  answerTerms(person, {
    agreed: TermoDeUso.IsAceitouAPP,
    chat: TermoDeUso.IsAceitouChatbot,
    loans: TermoDeUso.IsAceitouConsignacoes,
    web: TermoDeUso.Web,
  })
  return {}
})

const inForce = (person: Person) =>
  answersOf(person)
    .filter(({ agreed, withdrawn }) => agreed && !withdrawn)
    .map(({ id: Id, version: Versao, at: DataHoraAceite }) => ({ Id, Versao, DataHoraAceite }))
    .reverse()
for (const [load, create, remove] of [
  [terms.GetDadosExServidor, terms.CriarAceiteTermoUsoExServidor, terms.ExclusaoLogicaAceiteExServidor],
  [
    terms.GetDadosUsuarioExterno,
    terms.CriarAceiteTermoUsoUsuarioExterno,
    terms.ExclusaoLogicaAceiteUsuarioExterno,
  ],
] as const) {
  answer(load, (_, { person }) => ({
    TermoDeUso: inForce(person),
    IsTermoAceito: consentsOf(person).IsAceitouAPP,
    Cpf: person.cpf,
  }))
  // Whose acceptance it is tells the session.
  answer(create, (_, { person }) => {
    if (!consentsOf(person).IsAceitouAPP) answerTerms(person, {})
    return {}
  })
  answer(remove, ({ TermoDeUso }, { person }) => {
    withdrawTerms(person, TermoDeUso.Id)
    return {}
  })
}

/** The versions with what a person answered to each, the newest first. */
function history<T>(person: Person, show: (answer: Kept<Answer>) => T[]) {
  const present = Number(presentVersion(person))
  return Array.from({ length: present }, (_, at) => String(present - at)).map(Versao => ({
    Versao,
    TermoDeUso: answersOf(person)
      .filter(({ version }) => version === Versao)
      .flatMap(show)
      .reverse(),
  }))
}
answer(terms.GetHistorico, (_, { person }) => ({
  Historico: history(person, ({ id, version, at, agreed, chat, loans, web }) => [
    {
      Id: id,
      Versao: version,
      DataHoraAceite: at,
      IsAceitouAPP: agreed,
      IsAceitouChatbot: chat,
      IsAceitouConsignacoes: loans,
      Web: web,
    },
  ]),
}))
/** An acceptance that was taken back stands there twice: as given, and as withdrawn. */
const given = ({ version, at, agreed, withdrawn }: Answer) => [
  { Versao: version, Data: at, IsAceitouTermo: agreed },
  ...(withdrawn ? [{ Versao: version, Data: withdrawn, IsAceitouTermo: false }] : []),
]
answer(terms.GetHistoricoExServidor, (_, { person }) => ({ Historico: history(person, given) }))
answer(terms.GetHistoricoUsuarioExterno, (_, { person }) => ({ Historico: history(person, given) }))
