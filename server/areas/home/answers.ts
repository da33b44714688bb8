import { FileText } from '@lucide/vue'
import { GetTodosAutoatendimentoes } from '../../../src/app/catalogue/contract.ts'
import { SolicitacaoDetalhe } from '../../../src/app/filing/screens.ts'
import { CarregarAdiantamento } from '../../../src/areas/home/advance-contract.ts'
import * as home from '../../../src/areas/home/contract.ts'
import * as further from '../../../src/areas/home/further-contract.ts'
import { nomeDaFormacao } from '../../../src/records/people/curriculum.ts'
import { kinds } from '../../filing/kinds.ts'
import { INGRESSO, isOpen, requestsOf, situations } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { siteProperties } from '../../frame/site.ts'
import { curriculumOf, entriesOf } from '../../people/curricula.ts'
import { answer, page } from '../../runtime/answer.ts'
import { advanceFor, isAffected } from './advance.ts'
import { isAskedForVoices } from './first-steps.ts'
import { onHome } from './personalisation.ts'
import { drawn, mark, servicesOf } from './services.ts'

answer(further.GetSiteProperties, (_, caller) => ({
  SiteProperties: siteProperties(caller.person),
  ExibirPopupPesquisaVozes: isAskedForVoices(caller),
}))

answer(home.GetAutoatendimentoes, (asked, caller) => page(onHome(caller, false), asked))
answer(home.GetSolicitacoes, (asked, caller) => page(onHome(caller, true), asked))
// A service that is switched off for everybody stays in the list, so that people see what has become of it.
answer(GetTodosAutoatendimentoes, (asked, caller) =>
  page(
    servicesOf(caller).filter(
      ({ Autoatendimento, Marca }) => Autoatendimento.Permissao || Marca === 'suspenso',
    ),
    asked,
  ),
)

const paper = await drawn(FileText)
const requestIcons = new Map(
  await Promise.all(
    Object.entries(kinds).map(async ([code, { icon }]) => [code, await drawn(icon)] as const),
  ),
)
answer(home.GetRequerimentos, (asked, { person }) => {
  // The requests to be brought into service have cards of their own.
  const requests = requestsOf(person).filter(({ kind }) => kind !== INGRESSO)
  return page(
    [...requests.filter(isOpen), ...requests.filter(request => !isOpen(request))].map(
      ({ id, kind, name, state, created }) => ({
        Codigo: id,
        Nome: kinds[kind]?.name ?? name,
        Icone: requestIcons.get(kind) ?? paper,
        Situacao: situations[state],
        Data: created,
        Endereco: `${SolicitacaoDetalhe.path}?NumeroRequerimento=${id}`,
      }),
    ),
    asked,
  )
})

answer(further.CarregarCurriculoUsuarioExterno, (_, { person }) => {
  const curriculum = curriculumOf(person)
  const [highest] = entriesOf(person, 'formations').sort((one, other) => other.Nivel.Id - one.Nivel.Id)
  return {
    Curriculo: {
      Formacao: highest ? nomeDaFormacao(highest) : '',
      AreaAtuacao: entriesOf(person, 'interests')[0]?.Nome ?? '',
      DataAtualizacao: curriculum?.modified.slice(0, 10) ?? '',
    },
  }
})
answer(further.GetPessoaPerfil, (_, { person }) => ({
  Response: [
    person.candidate
      ? { Codigo: 'CANDIDATO', Descricao: 'Aprovação em concurso' }
      : { Codigo: 'EXTERNO', Descricao: 'Sem vínculo com o serviço público' },
  ],
}))

offer('AdiantamentoRS', ({ link }) => isAffected(link))
mark('AdiantamentoRS', () => 'novo')
answer(CarregarAdiantamento, (_, { link }) => ({ Adiantamento: advanceFor(link) }))
