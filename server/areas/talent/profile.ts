/*
 * Runs the professional profile, a questionnaire of three pages that a person fills in for each of
 * their candidacies. The person accepts the terms, loads pages and posts answers as often as
 * needed, then sends the whole, after which nothing more can be changed. The term, answers and
 * sending are kept per person and request, so two candidacies have separate profiles. Loading
 * works at any stage; mustBeOpen guards the two operations that write answers or send them.
 */
import * as contract from '../../../src/areas/talent/profile/contract.ts'
import { requestsOf } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { acceptProfileTerm, candidaciesOf, candidacyOf, requestingBodyOf } from '../../people/candidacies.ts'
import { curriculumFilled } from '../../people/curricula.ts'
import type { Person } from '../../people/people.ts'
import { answerProfile, profileFilled, profileOf, sendProfile } from '../../people/profiles.ts'
import { answer, refuse } from '../../runtime/answer.ts'

/** Nobody is asked for an agency that they no longer go to. */
const goesOn = (person: Person) => {
  // A candidacy and its request share an id. A candidacy drops out only when its request was
  // cancelled or rejected; one that has no request yet stays.
  const ended = requestsOf(person).filter(({ state }) => ['CANCELADO', 'INDEFERIDO'].includes(state))
  return candidaciesOf(person).filter(({ id }) => !ended.some(request => request.id === id))
}
offer('PerfilProfissQuestionariosPendentes', ({ person }) => goesOn(person).length > 0)

/** Each page has questions of its own; a question's number begins with its page's. */
const pages = [
  {
    Titulo: 'Como você trabalha',
    Introducao: '<p>Não há resposta certa. Pense no seu dia a dia.</p>',
    questions: [
      'Gosto de planejar a semana antes de começar.',
      'Prefiro resolver um assunto de cada vez.',
      'Fico à vontade quando as prioridades mudam.',
    ],
  },
  {
    Titulo: 'Com os outros',
    Introducao: '<p>Pense nas equipes das quais você já participou.</p>',
    questions: [
      'Peço ajuda quando não sei alguma coisa.',
      'Gosto de atender o público.',
      'Consigo dizer que discordo sem criar um conflito.',
    ],
  },
  {
    Titulo: 'O que você procura',
    Introducao: '<p>Ajude o órgão a escolher onde você vai começar.</p>',
    questions: [
      'Quero trabalhar com dados e indicadores.',
      'Quero trabalhar com pessoas.',
      'Quero coordenar uma equipe no futuro.',
    ],
  },
]
const FIRST = 100
/**
 * Both arguments count from zero: the first question of the first page gets 101, the last of the
 * third page 303. Answers are stored under these numbers, so moving or inserting a question would
 * attach old answers to another text.
 */
const keyOf = (page: number, question: number) => (page + 1) * FIRST + question + 1
const questions = pages.flatMap((page, at) =>
  page.questions.map((text, question) => ({ page: at + 1, text, id: keyOf(at, question) })),
)
/**
 * The stored value is the place in this list counted from one: 1 for Discordo, 5 for Concordo.
 * Zero is left free to mean no answer yet.
 */
const scale = ['Discordo', 'Discordo em parte', 'Nem um nem outro', 'Concordo em parte', 'Concordo']

const asQuestionnaire = (person: Person, request: number) => {
  const { post, profileTerm } = candidacyOf(person, request)
  const { answers } = profileOf(person, request)
  // The page is the first that still lacks an answer, so the person resumes there; with everything
  // answered it is the last one, 3.
  return {
    CodigoRequerimento: request,
    Nome: 'Perfil profissional',
    Orgao: requestingBodyOf(person, request).Nome,
    Cargo: post,
    Situacao: profileFilled(person, request),
    TermoAceito: Boolean(profileTerm),
    PaginaGrupo: questions.find(({ id }) => !answers[id])?.page ?? pages.length,
  }
}

answer(contract.CarregarPendentes, (_, { person }) => ({
  Questionarios: goesOn(person).map(({ id }) => asQuestionnaire(person, id)),
  SituacaoCurriculo: curriculumFilled(person),
}))

answer(contract.CarregarTermoPerfil, ({ codigoRequerimento }, { person }) => {
  const { exam, post, postCode } = candidacyOf(person, codigoRequerimento)
  const { Codigo, Nome } = requestingBodyOf(person, codigoRequerimento)
  return {
    DadosConcurso: {
      Concurso: exam,
      CodigoOrgao: Number(Codigo),
      NomeOrgao: Nome,
      CodigoCargo: postCode,
      NomeCargo: post,
    },
  }
})
answer(contract.CriarAceiteTermoPerfilProfissiografico, ({ CodigoRequerimento }, { person }) => {
  acceptProfileTerm(person, CodigoRequerimento)
  return {}
})

answer(contract.CarregarPerfil, ({ codigoRequerimento, paginaGrupo }, { person }) => {
  const { answers } = profileOf(person, codigoRequerimento)
  const questionnaire = asQuestionnaire(person, codigoRequerimento)
  // A page that doesn't exist, such as 0 or 4, falls back to the one where the person left off.
  const at = pages[paginaGrupo - 1] ? paginaGrupo : questionnaire.PaginaGrupo
  // Takes the questions out of the page so that only its title and introduction are spread into
  // the reply. The name hides the list of all questions for the rest of this function.
  const { questions, ...page } = pages[at - 1]!
  return {
    OrgaoSolicitante: requestingBodyOf(person, codigoRequerimento),
    Questionario: { ...questionnaire, PaginaGrupo: at },
    Escala: scale.map((Text, value) => ({ Value: value + 1, Text })),
    numUltimaPaginaGrupo: pages.length,
    Grupo: {
      ...page,
      Perguntas: questions.map((TextoPergunta, question) => ({
        IdResposta: keyOf(at - 1, question),
        TextoPergunta,
        ValorResposta: answers[keyOf(at - 1, question)] ?? 0,
        IndexResposta: question + 1,
      })),
    },
  }
})

/** Answers count from the acceptance of the terms until they are sent. */
function mustBeOpen(person: Person, request: number) {
  // Callers run this before they write and count on refuse not to return.
  if (!candidacyOf(person, request).profileTerm) refuse('Aceite antes o termo de uso.')
  if (profileOf(person, request).sent) refuse('Você já enviou este perfil.')
}
answer(contract.PostRespostas, ({ codigoRequerimento, respostas }, { person }) => {
  mustBeOpen(person, codigoRequerimento)
  // Keeps only answers to known questions with a value from 1 to 5. A value of 0 looks up place -1
  // and 6 looks up place 5, both undefined, so these are left out while the rest are still saved.
  const known = respostas.filter(
    ({ IdResposta, ValorResposta }) =>
      questions.some(({ id }) => id === IdResposta) && scale[ValorResposta - 1],
  )
  // If one question comes twice in the same request, the later value wins, as Object.fromEntries
  // overwrites equal keys.
  answerProfile(
    person,
    codigoRequerimento,
    Object.fromEntries(known.map(({ IdResposta, ValorResposta }) => [IdResposta, ValorResposta])),
  )
  return {}
})
answer(contract.PostQuestionario, ({ codigoRequerimento }, { person }) => {
  mustBeOpen(person, codigoRequerimento)
  const { answers } = profileOf(person, codigoRequerimento)
  const lacking = questions.filter(({ id }) => !answers[id])
  // The profile goes off only when no question lacks an answer. Otherwise it stays open, and the
  // reply names each missing question with its page.
  if (!lacking.length) sendProfile(person, codigoRequerimento)
  return { Pendentes: lacking.map(({ page, text }) => ({ paginaGrupo: page, TextoPergunta: text })) }
})
