/*
 * Serves the complementary pension: joining the plan, changing the contribution, migrating to the
 * other regime, choosing which pay items count, and looking up past requests. The answers that
 * concern a person start from linkOf, which refuses whoever has no link in use. Changes go through
 * askForPension or chooseItems, and the reading answers get them back through planOf, choiceFor,
 * isComplementary and pensionRequestsOf. Typed amounts and codes pass through chosen before
 * anything is stored, and asSolicitacao turns a stored request back into the texts of the screen.
 */
import { atStart, formatAmount, formatDate, formatMonth } from '../../../src/app/text/formats.ts'
import { amountOf } from '../../../src/app/text/masks.ts'
import * as pension from '../../../src/areas/retirement/pension/contract.ts'
import {
  type DadosSolicitacaoPrevidenciasPutRec,
  GetPrevidenciaServidorRestResponseRec,
  PrevidenciaComplementarSolicitacaoRec,
} from '../../../src/areas/retirement/pension/records.ts'
import type { Value } from '../../../src/runtime/record.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { linkFactsOf } from '../../people/link-facts.ts'
import {
  askForPension,
  choiceFor,
  choosableItems,
  chooseItems,
  isComplementary,
  type PensionRequest,
  pensionRequestsOf,
  planOf,
} from '../../people/pension.ts'
import type { Link } from '../../people/people.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import type { Kept } from '../../runtime/store.ts'
import { basePayOf, earningsOf } from '../pay/payroll.ts'
import { cents, pensionCeiling } from '../pay/taxes.ts'

const types = {
  ADESAO: 'Adesão ao plano',
  ALTERACAO: 'Mudança da contribuição',
  MIGRACAO: 'Migração para o regime complementar',
}
/**
 * The keys are both the choices offered to the app and the list that chosen accepts, so a new
 * table needs an entry here and nothing else in this module.
 */
const taxes: Record<string, string> = { PROGRESSIVO: 'Tabela progressiva', REGRESSIVO: 'Tabela regressiva' }
/**
 * Kept as texts with a decimal comma, because chosen compares them with the request as it arrives.
 * Only then does '8,5' become the number 8.5, and asSolicitacao writes the comma again.
 */
const percents = ['7,5', '8', '8,5']
const LEAST = 500

const coded = (names: Record<string, string>, Codigo: string) => ({ Codigo, Descricao: names[Codigo] ?? '' })
/**
 * No request gives a record built from undefined. A migration carries no salary, so the amount,
 * percentage, contribution and tax fields are left out for it. For 1.234,56 at 8.5% the
 * contribution is 104.9376, shown as 104,94.
 */
const asSolicitacao = (request: Kept<PensionRequest> | undefined) =>
  PrevidenciaComplementarSolicitacaoRec(
    request && {
      Id: request.id,
      Tipo: coded(types, request.type),
      Data: formatDate(request.day),
      Vigencia: formatMonth(request.since),
      ...(request.salary && {
        SalarioParticipacao: formatAmount(request.salary),
        PercentualContribuicao: String(request.percent).replace('.', ','),
        ValorContribuicao: formatAmount(cents((request.salary * request.percent) / 100)),
        RegimeTributacao: coded(taxes, request.tax),
      }),
    },
  )

/**
 * Since refuse does not return, callers get a Link and need no check of their own.
 */
const linkOf = ({ link }: Caller): Link => link ?? refuse('Este serviço é para servidores em atividade.')

/** Whoever has migrated belongs to the new regime from the month after. */
function regimeOf(link: Link) {
  // Asked without a month, isComplementary also counts a migration that has yet to start.
  if (!isComplementary(link)) return 'Regime próprio (RPPS)'
  const migration = pensionRequestsOf(link).find(({ type }) => type === 'MIGRACAO')
  // Asked with the current month, it tells whether the regime already applies. After a migration
  // in March the first question says yes and this one no, so the text adds the starting month
  // until April comes. Somebody in the regime without a migration gets no addition.
  const isToCome = !isComplementary(link, today().slice(0, 7)) && migration
  return `Regime complementar (RPC)${isToCome ? `, a partir de ${formatMonth(migration.since)}` : ''}`
}

/**
 * The answers that show the servant's data share this record. The registration is cut twice: from
 * its sixth character for Matricula, and to its last six characters for the code of the post.
 */
function servant(caller: Caller) {
  const link = linkOf(caller)
  const { numero, orgao, uf, dataExpedicao } = cadastroOf(caller.person).documentoIdentificacao
  return GetPrevidenciaServidorRestResponseRec({
    Nome: caller.person.name,
    Cpf: caller.person.cpf,
    Matricula: link.registration.slice(5),
    Orgao: link.agency.name,
    CargoEfetivo: {
      Codigo: link.registration.slice(-6),
      CodigoFormatado: link.registration.slice(-6),
      Descricao: link.post,
      GrupoCargoEmprego: 'Cargo efetivo',
    },
    Rg: { Numero: numero, Orgao: orgao, Uf: uf, DataExpedicao: formatDate(dataExpedicao) },
    DataIngresso: formatDate(linkFactsOf(link).since),
    Regime: regimeOf(link),
  })
}

const itemsOf = (link: Link) =>
  Object.entries(choosableItems).flatMap(([code, Nome]) => {
    // Items are matched by name against the earnings, and one that is not among them drops out
    // through the empty list. An item nobody has decided on counts for the government pension and
    // not for the complementary one.
    const item = earningsOf(link).find(item => item.Nome === Nome)
    const chosen = choiceFor(link, Number(code))
    return item
      ? {
          CodigoRubrica: Number(code),
          Nome,
          Valor: formatAmount(item.Valor),
          IncidePss: chosen?.pss ?? true,
          IncideRpc: chosen?.rpc ?? false,
        }
      : []
  })

answer(pension.GetDados, (_, caller) => {
  const link = linkOf(caller)
  const plan = planOf(link)
  return {
    ResponseServidor: servant(caller),
    PermiteAderirVARELO: !plan,
    Permissoes: {
      IncluirRubricas: itemsOf(link).length > 0,
      VerSolicitacoes: pensionRequestsOf(link).length > 0,
    },
    Adesao: asSolicitacao(plan),
  }
})

// The limits shown here come from the same LEAST and basePayOf that chosen enforces, so what the
// screen allows and what the server takes stay in step.
answer(pension.CarregarDadosDominio, (_, caller) => ({
  dadosDominio: {
    SalarioMinimo: { valor: formatAmount(LEAST), mensagem: `O mínimo é R$ ${formatAmount(LEAST)}.` },
    SalarioMaximo: {
      valor: formatAmount(basePayOf(linkOf(caller))),
      mensagem: `O máximo é R$ ${formatAmount(basePayOf(linkOf(caller)))}, que é a sua remuneração.`,
    },
    Percentuais: percents.map(Percentual => ({ Percentual, Descricao: `${Percentual}%` })),
    RegimesTributacao: Object.keys(taxes).map(Codigo => coded(taxes, Codigo)),
  },
}))

/** What was chosen, once it has been looked at. */
function chosen(link: Link, request: Value<typeof DadosSolicitacaoPrevidenciasPutRec>) {
  const { SalarioParticipacao, PercentualContribuicao, CodigoRegimeTributacao: tax } = request
  const salary = amountOf(SalarioParticipacao)
  // Written as a negated range so that NaN is refused too, since it fails both comparisons. Both
  // ends are allowed: exactly 500 and exactly the base pay pass.
  if (!(salary >= LEAST && salary <= basePayOf(link)))
    refuse(
      `O salário de participação deve ficar entre R$ ${formatAmount(LEAST)} e R$ ${formatAmount(basePayOf(link))}.`,
    )
  if (!percents.includes(PercentualContribuicao)) refuse('Escolha o percentual da contribuição.')
  // Object.hasOwn keeps out names that each object inherits, such as toString, which the in
  // operator would let through.
  if (!Object.hasOwn(taxes, tax)) refuse('Escolha o regime de tributação.')
  return { salary, percent: Number(PercentualContribuicao.replace(',', '.')), tax }
}
type Chosen = ReturnType<typeof chosen>
/**
 * Works on numbers that chosen has already converted, so the percentage is compared as 8.5 and not
 * as the text '8,5'.
 */
const isSame = (plan: Chosen, { salary, percent, tax }: Chosen) =>
  plan.salary === salary && plan.percent === percent && plan.tax === tax

// Everything that can refuse comes before askForPension, so a refused request leaves nothing
// stored. Joining needs that there is no plan yet, while AlterarAdesao needs that there is one.
answer(pension.IncluirAdesao, ({ Request }, caller) => {
  const link = linkOf(caller)
  const choice = chosen(link, Request)
  if (!Request.ConcordaTermo) refuse('Para aderir, é preciso concordar com o termo.')
  if (planOf(link)) refuse('Você já participa do plano. Para mudar a contribuição, volte ao início.')
  return { Solicitacao: asSolicitacao(askForPension(link, { type: 'ADESAO', ...choice })) }
})

answer(pension.AlterarAdesao, ({ Request }, caller) => {
  const link = linkOf(caller)
  const plan = planOf(link) ?? refuse('Você ainda não participa do plano.')
  const choice = chosen(link, Request)
  if (isSame(plan, choice)) refuse('A sua contribuição já é esta.')
  return { Solicitacao: asSolicitacao(askForPension(link, { type: 'ALTERACAO', ...choice })) }
})

answer(pension.GetTextoRPC, () => ({
  Mudancas: [
    'A sua aposentadoria pelo governo passa a ter o mesmo teto do regime geral.',
    'O desconto da previdência no contracheque passa a ser calculado só até esse teto.',
    'Você pode poupar no plano da Varelo para receber mais que o teto.',
    'O tempo em que você contribuiu até hoje dá direito a um benefício especial.',
  ],
  TextoRPC:
    'O regime de previdência complementar (RPC) vale para quem entrou no serviço público desde fevereiro de 2013. Quem entrou antes pode escolher. A aposentadoria tem duas partes: uma paga pelo governo, até o teto do regime geral, e outra formada pelo que você poupa na fundação, com uma parte igual do seu órgão.',
}))

answer(pension.MigrarParaRPC, (_, caller) => {
  const link = linkOf(caller)
  // The question is put without a month, so a migration that was asked for but has not started
  // already blocks a second one.
  if (isComplementary(link)) refuse('Você já está no regime complementar.')
  askForPension(link, { type: 'MIGRACAO' })
  return {}
})

/** What whoever agrees to it saves by: the highest share of all that the government no longer insures. */
const automatic = (link: Link) => ({
  salary: Math.max(LEAST, cents(basePayOf(link) - pensionCeiling(today().slice(0, 7)))),
  percent: 8.5,
  tax: 'PROGRESSIVO',
})
const SURVEY = 31
// The amount offered is the base pay above the ceiling, and at least 500. With a pay of 10.000 and
// a ceiling of 8.000 it would be 2.000; with a pay below the ceiling it is 500. ResponderEnquete
// reckons it anew instead of taking it from the app.
answer(pension.GetEnquete, (_, caller) => ({
  Enquete: {
    Codigo: SURVEY,
    TextoEnquete: `Quer participar agora do plano da Varelo? Você contribui com 8,5% de R$ ${formatAmount(automatic(linkOf(caller)).salary)}, e o seu órgão deposita o mesmo valor. Depois, você pode mudar quando quiser.`,
    TextoOpcaoSim: 'Sim, quero participar',
    TextoOpcaoNao: 'Agora não',
  },
}))
answer(pension.ResponderEnquete, ({ Request }, caller) => {
  const link = linkOf(caller)
  if (Request.CodigoEnquete !== SURVEY) refuse('Esta pergunta não está mais aberta.')
  // A no, or a yes from somebody who already has a plan, stores nothing and still succeeds. The
  // values skip chosen because automatic sets them, with a percentage and a tax table that chosen
  // would accept.
  if (Request.DeAcordoComInscricaoAutomatica && !planOf(link))
    askForPension(link, { type: 'ADESAO', ...automatic(link) })
  return {}
})

answer(pension.GetRubricas, (_, caller) => ({ ResponseRubricas: itemsOf(linkOf(caller)) }))
answer(pension.GravarRubricas, ({ Rubricas }, caller) => {
  const link = linkOf(caller)
  const own = itemsOf(link)
  // The items are read again at saving, so a code that has left the earnings since the screen was
  // loaded refuses the whole list before any of it is kept. An empty list passes this check.
  if (!Rubricas.every(({ CodigoRubrica }) => own.some(item => item.CodigoRubrica === CodigoRubrica)))
    refuse('Uma das rubricas não está mais no seu contracheque. Atualize a tela.')
  chooseItems(
    link,
    Rubricas.map(({ CodigoRubrica: code, IncidePss: pss, IincideRpc: rpc }) => ({ code, pss, rpc })),
  )
  return {}
})

// The Set keeps the order in which years first appear, so the years follow the reversed requests.
// Ano stands on both lists so that the app can match a request to its year.
answer(pension.GetSolicitacoes, (_, caller) => {
  const requests = pensionRequestsOf(linkOf(caller)).reverse()
  const yearOf = ({ day }: PensionRequest) => Number(day.slice(0, 4))
  return {
    ResponseServidor: servant(caller),
    Anos: [...new Set(requests.map(yearOf))].map(Ano => ({ Ano })),
    Solicitacoes: requests.map(request => ({ Ano: yearOf(request), Solicitacao: asSolicitacao(request) })),
  }
})

/**
 * The search covers the requests of the link in use, so an id that belongs to somebody else gets
 * the same refusal as one that does not exist.
 */
const find = (caller: Caller, id: number) =>
  pensionRequestsOf(linkOf(caller)).find(request => request.id === id) ??
  refuse('Esta solicitação não é do vínculo em uso.')
answer(pension.GetDetalhe, ({ IdSolicitacao }, caller) => ({
  DetalheSolicitacao: asSolicitacao(find(caller, IdSolicitacao)),
  userCpf: caller.person.cpf,
}))
// The steps are not stored but derived from the request: received and accepted on the day it was
// made, then in force from its starting month. A request of March thus ends with a step in April.
answer(pension.GetHistorico, ({ IdSolicitacao }, caller) => {
  const { day, since, type } = find(caller, IdSolicitacao)
  const by = type === 'MIGRACAO' ? 'Gestão de pessoas' : 'Varelo'
  return {
    Response: [
      { Data: formatDate(day), Descricao: 'Solicitação recebida', Responsavel: 'Mirtal' },
      { Data: formatDate(day), Descricao: 'Solicitação aceita', Responsavel: by },
      {
        Data: atStart(formatMonth(since)),
        Descricao: 'Começa a valer no contracheque',
        Responsavel: 'Folha de pagamento',
      },
    ],
  }
})
