import { FileText } from '@lucide/vue'
import { SolicitacaoDetalhe } from '../../../src/app/filing/screens.ts'
import { CarregarAdiantamento } from '../../../src/areas/home/advance-contract.ts'
import * as home from '../../../src/areas/home/contract.ts'
import * as further from '../../../src/areas/home/further-contract.ts'
import { kinds } from '../../filing/kinds.ts'
import { INGRESSO, isOpen, requestsOf, situations } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { siteProperties } from '../../frame/site.ts'
import { answer, type Caller, page } from '../../runtime/answer.ts'
import { inDays } from '../../runtime/clock.ts'
import { advanceFor, isAffected } from './advance.ts'
import { drawn, isRequest, mark, servicesOf } from './services.ts'

answer(home.GetSiteProperties, (_, { person }) => ({ SiteProperties: siteProperties(person) }))

/** How many services stand on a home that nobody has arranged yet. */
const SHORTCUTS = 7

const openTo = (caller: Caller) =>
  servicesOf(caller).filter(({ Autoatendimento }) => Autoatendimento.Permissao)
answer(home.GetAutoatendimentoes, (asked, caller) => {
  const chosen = openTo(caller)
    .filter(service => service.Autoatendimento.ExibirHome && !isRequest(service))
    .sort((a, b) => a.Autoatendimento.OrdemExibicao - b.Autoatendimento.OrdemExibicao)
  return page(chosen.slice(0, SHORTCUTS), asked)
})
answer(home.GetSolicitacoes, (asked, caller) => page(openTo(caller).filter(isRequest), asked))
// A service that is switched off for everybody stays in the list, so that people see what has become of it.
answer(further.GetTodosAutoatendimentoes, (asked, caller) =>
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
      ({ id, kind, name, state, modified }) => ({
        Codigo: id,
        Nome: kinds[kind]?.name ?? name,
        Icone: requestIcons.get(kind) ?? paper,
        Situacao: situations[state],
        Data: modified,
        Endereco: `${SolicitacaoDetalhe.path}?NumeroRequerimento=${id}`,
      }),
    ),
    asked,
  )
})

answer(further.CarregarCurriculoUsuarioExterno, (_, { person }) =>
  // Whoever has just passed the examination has none yet.
  person.candidate
    ? {}
    : {
        Curriculo: {
          Formacao: 'Graduação em Administração',
          AreaAtuacao: 'Gestão pública',
          DataAtualizacao: inDays(-48),
        },
      },
)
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
