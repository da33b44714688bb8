/*
 * Answers for the curriculum as a whole: loading and saving the header, telling what is lacking,
 * giving the paper, deleting it, and the personal summary and contact. The checks `mustFit` and
 * `mustBeRight` come from entries.ts and run before anything is written. The data is split between
 * the cadastro and the curriculum, so the header and the page about the person read from both.
 */
import { formatDate } from '../../../../src/app/text/formats.ts'
import * as contract from '../../../../src/areas/talent/curriculum/contract.ts'
import * as rules from '../../../../src/areas/talent/curriculum/rules.ts'
import { BancoTalentosInfoProfissionalRestRec } from '../../../../src/records/people/talent.ts'
import { curriculumPaper } from '../../../papers/curriculum.ts'
import { cadastroOf, changeCadastro } from '../../../people/cadastro.ts'
import * as curricula from '../../../people/curricula.ts'
import { functionalOf } from '../../../people/functional.ts'
import { registrationOf } from '../../../people/registration.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'
import { applications } from '../opportunities/notices.ts'
import { mustBeRight, mustFit, posts } from './entries.ts'

// The curriculum as a whole: its header, what it lacks, and what its owner says of themselves.

answer(contract.CarregarCabecalho, (_, { person, link }) => {
  const curriculum = curricula.curriculumOf(person)
  // No curriculum yet means an empty answer, so a caller has to cope with the header fields being
  // absent.
  if (!curriculum) return {}
  const { hiddenLinks, preferences } = curriculum
  // The `link` inside the `map` is one of the person's posts; the one used for
  // `DadosServidorFetch` is the link of the request, which may be absent.
  return {
    CabecalhoInfo: {
      InfoProfissional: BancoTalentosInfoProfissionalRestRec(cadastroOf(person)),
      CargoEfetivo: posts(person).map(link => ({
        IdVinculo: Number(link.registration),
        Matricula: link.registration,
        Cargo: link.post,
        Orgao: link.agency.name,
        OcultaVinculo: hiddenLinks.includes(link.registration),
        ProgramaGestao: functionalOf(person, link).ProgramaGestao.Modalidade,
      })),
    },
    Preferencias: preferences,
    DadosServidorFetch: link && registrationOf(person, link).ServidorFetch,
  }
})
answer(contract.PutCabecalho, ({ request }, { person }) => {
  mustFit(request)
  const { InfoProfissional, Preferencias, CargoEfetivo } = request
  mustBeRight(rules.problemasDoCabecalho(InfoProfissional))
  // The header writes to two places, the cadastro and the curriculum, so they share one
  // `together`. `hiddenLinks` is rebuilt from the posts marked in this request, which means that a
  // post left out or unmarked is no longer hidden.
  together(() => {
    changeCadastro(person, InfoProfissional)
    curricula.changeCurriculum(person, {
      preferences: Preferencias,
      hiddenLinks: CargoEfetivo.filter(({ OcultaVinculo }) => OcultaVinculo).map(
        ({ Matricula }) => Matricula,
      ),
    })
  })
  return {}
})

const wanted = {
  summary: { Aba: 0, Secao: 'TituloMiniCurriculo', Texto: 'Escreva sobre você' },
  competences: { Aba: 1, Secao: 'TituloCompetenciasTecnicas', Texto: 'Escolha suas competências' },
  formations: { Aba: 2, Secao: 'TituloFormacao', Texto: 'Inclua sua formação' },
  experiences: { Aba: 3, Secao: 'TituloExperiencia', Texto: 'Conte sua experiência' },
}
// A summary can be lacking although something is written, and then the text asks for more: a short
// one that `lackingIn` still names gives 'Conte mais sobre você', an empty one 'Escreva sobre
// você'. The copy keeps `Aba` and `Secao`, so both lead to the same place, and `wanted` itself
// stays unchanged.
answer(contract.SituacaoCurriculo, (_, { person }) => ({
  ResponseSituacaoCurriculo: {
    Situacao: curricula.curriculumFilled(person),
    Pendencias: curricula
      .lackingIn(person)
      .map(part =>
        part === 'summary' && curricula.curriculumOf(person)?.summary
          ? { ...wanted.summary, Texto: 'Conte mais sobre você' }
          : wanted[part],
      ),
  },
}))

answer(contract.BaixarCurriculo, async (_, { person }) => {
  if (!curricula.curriculumOf(person)) refuse('Você ainda não tem um currículo.')
  return { response: await curriculumPaper(person) }
})
answer(contract.DeleteCurriculo, (_, { person }) => {
  // Any application still listed under the person's `cpf` blocks the deletion, so this has to come
  // before it.
  if (applications.of(person.cpf).length)
    refuse(
      'Os órgãos onde você se candidatou leem o seu currículo. Desista das candidaturas antes de excluir.',
    )
  together(() => curricula.deleteCurriculum(person))
  return {}
})

answer(contract.CarregarSobre, (_, { person }) => {
  const { summary, contact } = curricula.ownCurriculum(person)
  const { DataNascimento, EmailPessoal, TelefoneCelular, Endereco } = cadastroOf(person)
  return {
    MiniCurriculo: summary,
    OutrosDados: contact,
    DadosUsuarioExternoOutput: {
      DataNascimentoUsuarioExterno: formatDate(DataNascimento),
      Email: EmailPessoal,
      Telefone: TelefoneCelular.Formatado,
      Cidade: `${Endereco.Municipio.Descricao}/${Endereco.Estado.Sigla}`,
    },
  }
})
answer(contract.PutResumo, ({ request }, { person }) => {
  mustFit(request)
  // Spaces at the ends are measured by `mustFit` but not kept.
  curricula.changeCurriculum(person, { summary: request.trim() })
  return {}
})
answer(contract.PutOutrosDados, ({ request }, { person }) => {
  mustFit(request)
  // The contact is kept exactly as sent, so these two checks are all that stands between the form
  // and the curriculum.
  mustBeRight(rules.problemasDoContato(request))
  curricula.changeCurriculum(person, { contact: request })
  return {}
})
