/*
 * Keeps the experiences of a curriculum, whether typed into the form or taken from the person's
 * functional history. Typed ones go through `keepList`, with a `read` that settles their link and
 * end date. Imported ones are built from the history, and their `origin` marks them as taken, so
 * `GetHistoricoFuncional` and `PostHistoricoFuncional` both work from what `notYetTaken` leaves.
 */
import * as contract from '../../../../src/areas/talent/curriculum/contract.ts'
import * as rules from '../../../../src/areas/talent/curriculum/rules.ts'
import {
  BancoTalentosVinculoRec,
  ExperienciaProfissionaiItemRec,
} from '../../../../src/records/people/curriculum.ts'
import * as curricula from '../../../people/curricula.ts'
import { functionsOf, postsOf } from '../../../people/functional.ts'
import type { Link, Person } from '../../../people/people.ts'
import { answer } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'
import { keepList, mustBeRight, posts } from './entries.ts'

// Experiences, and the history from which they can be taken.

const asOption = ({ registration, post, agency, active }: Link) =>
  BancoTalentosVinculoRec({ Ativo: active, Id: Number(registration), Nome: `${post} · ${agency.acronym}` })

answer(contract.CarregarExperiencias, (_, { person }) => {
  const { id, noExperience } = curricula.ownCurriculum(person)
  const experiences = curricula.entriesOf(person, 'experiences')
  // `semExperienciaProfissional` is true only while the flag is set and the list is empty; one
  // kept experience outweighs the flag without clearing it.
  return {
    Experiencias: experiences,
    VinculosRest: posts(person).map(asOption),
    semExperienciaProfissional: noExperience && !experiences.length,
    curriculo: id,
  }
})
keepList(contract.ExperienciaProfissional, 'experiences', (entry, person) => {
  mustBeRight(rules.problemasDaExperiencia(entry))
  // Looking only through the person's own posts keeps a foreign `IdVinculo` from being linked. The
  // registration is text, hence the conversion.
  const link = posts(person).find(({ registration }) => Number(registration) === entry.IdVinculo)
  // What was sent comes first and the settled fields replace it. An entry that isn't
  // `ServidorPublico` loses its link even when the number matches, and a job marked as current
  // gets 0 for its end month and year.
  return {
    ...entry,
    ...(entry.TrabalhoAtual && { MesFim: 0, AnoFim: 0 }),
    Vinculo: link && entry.ServidorPublico ? asOption(link) : BancoTalentosVinculoRec(),
    IdVinculo: link && entry.ServidorPublico ? entry.IdVinculo : 0,
  }
})
answer(contract.PutSemExperienciaProfissional, ({ request }, { person }) => {
  curricula.changeCurriculum(person, { noExperience: request.SemExperiencia })
  return {}
})

const roles = ['Assessor(a)', 'Chefe de divisão', 'Coordenador(a)', 'Coordenador(a)-geral', 'Diretor(a)']
const career = ['Agente Administrativo', 'Analista Administrativo', 'Analista de Políticas Públicas']
// `codigo` is the position plus one over both lists, so 'Agente Administrativo' is 1 and
// 'Diretor(a)' is 8. Adding a career post would move every role up by one.
answer(contract.GetExperienciaProfissionalCargo, () => ({
  response: [...career, ...roles].map((nome, at) => ({
    codigo: at + 1,
    nome,
    siglaSituacao: 'A',
    descricaoSituacao: 'Ativo',
  })),
}))

/** All posts and functions of somebody, each under a name that stays. */
const historyOf = (person: Person) =>
  posts(person).flatMap(link => [
    ...functionsOf(link).map(({ id, role, start, end }) => ({
      link,
      origin: `${link.registration}.funcao.${id}`,
      title: role.Denominacao,
      start,
      end,
    })),
    ...postsOf(link).map(({ Id, Descricao, DataInicio, DataFim }) => ({
      link,
      origin: `${link.registration}.cargo.${Id}`,
      title: Descricao,
      start: DataInicio,
      end: DataFim,
    })),
  ])
const notYetTaken = (person: Person) => {
  // The list is read afresh for each request, so removing an imported experience offers its piece
  // of history again.
  const taken = curricula.entriesOf(person, 'experiences').map(({ origin }) => origin)
  return historyOf(person).filter(({ origin }) => !taken.includes(origin))
}
answer(contract.GetHistoricoFuncional, (_, { person }) => ({
  Historico: notYetTaken(person).map(({ link, origin, title, start, end }) => ({
    Chave: origin,
    Cargo: title,
    Orgao: link.agency.name,
    DataInicio: start,
    DataFim: end,
  })),
}))
answer(contract.PostHistoricoFuncional, ({ request }, { person }) => {
  // Filtering what is still open, instead of trusting the keys sent, makes a repeated import add
  // nothing and ignores keys that aren't in this person's history.
  const chosen = notYetTaken(person).filter(({ origin }) => request.includes(origin))
  // Months and years are cut out of text dates, so '2021-11-05' becomes 11 and 2021. Without an
  // end both are 0 and the job counts as current.
  together(() => {
    for (const { link, origin, title, start, end } of chosen)
      curricula.addEntry(person, 'experiences', {
        ...ExperienciaProfissionaiItemRec({
          ServidorPublico: true,
          CodigoOrgao: Number(link.agency.code),
          NomeInstituicao: link.agency.name,
          NomeFuncao: title,
          MesInicio: Number(start.slice(5, 7)),
          AnoInicio: Number(start.slice(0, 4)),
          MesFim: Number(end.slice(5, 7)),
          AnoFim: Number(end.slice(0, 4)),
          TrabalhoAtual: !end,
          Vinculo: asOption(link),
          IdVinculo: Number(link.registration),
        }),
        origin,
      })
  })
  return { Importadas: chosen.length }
})
