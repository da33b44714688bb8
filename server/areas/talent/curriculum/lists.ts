/*
 * Answers the requests that read and change the lists of a person's curriculum, from interests to
 * badges, along with the searches and choices they draw on. Reading goes straight to
 * curricula.entriesOf for the person who asks. Writing goes through keepList, which gets a
 * contract, the name of a list and a function that turns the entry sent into the one to keep.
 * Where a domain rules a value, that function takes the name from the domain and not from the
 * request.
 */
import * as contract from '../../../../src/areas/talent/curriculum/contract.ts'
import * as rules from '../../../../src/areas/talent/curriculum/rules.ts'
import * as curricula from '../../../people/curricula.ts'
import { agencies } from '../../../people/people.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import * as domains from '../domains.ts'
import { keepList, mustBeRight, oneOf } from './entries.ts'

answer(contract.CarregarInteresses, (_, { person }) => ({
  areasAtuacao: curricula.entriesOf(person, 'interests'),
}))
answer(contract.GetAreaAtuacaoPesquisar, ({ texto }) => ({ response: domains.search(domains.areas, texto) }))
/**
 * The record of the domain is what gets kept, with its Id, so nothing else sent beside the name
 * gets in.
 */
const areaOf = ({ Nome }: { Nome: string }) =>
  domains.areaNamed(Nome) ?? refuse('Esta área não existe mais. Escolha outra.')
keepList(contract.AreaAtuacao, 'interests', areaOf)

answer(contract.CarregarConhecimentoTecnico, (_, { person }) => ({
  response: curricula.entriesOf(person, 'knowledge'),
}))
answer(contract.GetConhecimentoTecnicoPesquisar, ({ texto }) => ({
  response: domains.search(domains.knowledge, texto),
}))
// The name is free text: it need not be in domains.knowledge, which here just feeds the search.
// Blanks alone trim to '' and are refused.
keepList(contract.ConhecimentoTecnico, 'knowledge', ({ Nome, Ferramenta }) => ({
  Id: 0,
  Nome: Nome.trim() || refuse('Informe o conhecimento.'),
  Ferramenta,
  Ativo: true,
}))

answer(contract.CarregarCompetenciaTecnica, (_, { person }) => ({
  response: curricula.entriesOf(person, 'competences'),
}))
answer(contract.GetCompetenciaTecnicaPesquisar, ({ texto }) => ({
  response: domains.search(domains.competences, texto),
}))
// Unlike knowledge, a competence has to be in the domain, spelled exactly as it is there.
keepList(contract.CompetenciaTecnica, 'competences', ({ Nome }) => ({
  Id: 0,
  Nome:
    domains.competences.find(known => known.Nome === Nome)?.Nome ?? refuse('Esta competência não existe.'),
}))

answer(contract.CarregarIdioma, (_, { person }) => ({
  response: curricula.entriesOf(person, 'languages'),
  responseDominio: domains.languages,
}))
keepList(contract.Idioma, 'languages', (entry, person) => {
  mustBeRight(rules.problemasDoIdioma(entry))
  const { Nome } = oneOf(domains.languages, entry.IdIdioma)
  // The entry itself is left out, or changing the skills of a language already listed would count
  // as a duplicate.
  const others = curricula.entriesOf(person, 'languages').filter(({ Id }) => Id !== entry.Id)
  if (others.some(({ IdIdioma }) => IdIdioma === entry.IdIdioma))
    refuse(`${Nome} já está no seu currículo. Altere o que está lá.`)
  return { ...entry, Nome }
})

/**
 * Schools have Ids from 101 and institutions from 1, so in the joined list one Id still means one
 * trainer.
 */
const trainers = [...domains.schools, ...domains.institutions]
answer(contract.GetListasCurriculo, () => ({
  niveis: domains.levels,
  instituicoesAcademicas: domains.institutions,
  instituicoesCapacitacao: trainers,
  instituicoesCertificadoras: domains.schools,
  orgaos: Object.values(agencies).map(({ code, name }) => ({ Value: code, Text: name })),
}))

answer(contract.CarregarFormacoesAcademicas, (_, { person }) => ({
  formacoesAcademicas: curricula.entriesOf(person, 'formations'),
}))
answer(contract.GetSituacaoAcademica, () => ({ response: domains.academicSituations }))
keepList(contract.FormacaoAcademica, 'formations', entry => {
  mustBeRight(rules.problemasDaFormacao(entry))
  // In any situation but the finished one the last year is kept as 0, whatever was sent.
  const isDone = entry.Situacao.Codigo === rules.CONCLUIDA
  return {
    ...entry,
    Nivel: oneOf(domains.levels, entry.Nivel.Id),
    Instituicao: oneOf(domains.institutions, entry.Instituicao.Id),
    AnoFim: isDone ? entry.AnoFim : 0,
  }
})

answer(contract.CarregarCapacitacoes, (_, { person }) => ({
  capacitacaoList: curricula.entriesOf(person, 'courses'),
}))
keepList(contract.Capacitacao, 'courses', entry => {
  mustBeRight(rules.problemasDaCapacitacao(entry))
  const { Nome } = oneOf(trainers, entry.IdInstituicao)
  return { ...entry, NomeInstituicao: Nome }
})

answer(contract.CarregarCertificacoes, (_, { person }) => ({
  certificacaoList: curricula.entriesOf(person, 'certifications'),
}))
keepList(contract.Certificacao, 'certifications', entry => {
  mustBeRight(rules.problemasDaCertificacao(entry))
  // Certificates come from schools alone, so an institution that is right for a course, such as Id
  // 1, is not among the choices here.
  return { ...entry, NomeInstituicao: oneOf(domains.schools, entry.IdInstituicao).Nome }
})

answer(contract.CarregarSelos, (_, { person }) => ({ Response: curricula.entriesOf(person, 'badges') }))
keepList(contract.Selo, 'badges', entry => {
  mustBeRight(rules.problemasDoSelo(entry))
  return entry
})
