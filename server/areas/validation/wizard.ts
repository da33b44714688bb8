import { podeTerUniao } from '../../../src/app/people/other-data/marital.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/validation/contract.ts'
import { VinculoValidacaoCadastralRec } from '../../../src/areas/validation/records.ts'
import { kindOf, offer } from '../../frame/permissions.ts'
import { waits } from '../../frame/waiting.ts'
import { transportAllowanceIn } from '../../people/allowances.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { managerNamed, openCorrection, waitingElsewhere } from '../../people/corrections.ts'
import { emailChangeOf } from '../../people/emails.ts'
import { inconsistenciesOf } from '../../people/inconsistencies.ts'
import { hasLeft } from '../../people/last-day.ts'
import { linkFactsOf } from '../../people/link-facts.ts'
import { managingUnitOf } from '../../people/managing-unit.ts'
import { nextPaid } from '../../people/pay-months.ts'
import type { Link } from '../../people/people.ts'
import { comparedWithReceita } from '../../people/receita.ts'
import { registrationOf } from '../../people/registration.ts'
import {
  changeValidation,
  concludeValidation,
  isToValidate,
  openCycle,
  validationOf,
} from '../../people/validation.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { facts } from '../../session/facts.ts'
import { unconfirmed } from '../team/validation.ts'

facts((person, link) =>
  link
    ? {
        ValidCadastralServidorHabilitado: Boolean(openCycle()) && !hasLeft(link),
        ValidCadastralServidorRegular: Boolean(validationOf(link.registration).concluded),
        TemInconsitenciaCadastral: inconsistenciesOf(person, link).length > 0,
      }
    : {},
)
offer('ValidacaoCadastral', ({ link }) => Boolean(link && isToValidate(link)))
waits('ValidacaoCadastral', ({ link }) => (link && isToValidate(link) ? 1 : 0))

/** The validation that is under way for whoever calls. */
function underWay({ link }: Caller) {
  if (!openCycle()) return refuse('Não há validação cadastral aberta agora.')
  if (!link || !isToValidate(link)) return refuse('A sua validação deste ciclo já está concluída.')
  return { link, ...validationOf(link.registration) }
}
const isConcluded = ({ link }: Caller) => Boolean(link && validationOf(link.registration).concluded)
const putOff = (caller: Caller) => {
  changeValidation(underWay(caller).link.registration, { later: isoDateTime(now()) })
  return {}
}

answer(contract.CarregarValidacao, (_, caller) => {
  const { id, name, start, end } = openCycle() ?? refuse('Não há validação cadastral aberta agora.')
  underWay(caller)
  return { Ciclo: { Id: id, Nome: name, DataInicio: start, DataFim: end } }
})
answer(contract.DeixarParaDepois, (_, caller) => putOff(caller))

/** Who is on loan has the benefit where they come from. */
const transportOf = ({ registration, onLoanFrom }: Link) =>
  transportAllowanceIn(onLoanFrom ?? registration, nextPaid())
const isUnderAnalysis = ({ person, link }: Caller) => openCorrection(person, link!)?.state === 'EM_ANALISE'

const registrationFor = (caller: Caller) => {
  const { person } = caller
  const link = caller.link!
  return {
    ...registrationOf(person, link),
    ...comparedWithReceita(person),
    CorRaca: cadastroOf(person).CorRaca,
    DadosAlteracaoEmail: emailChangeOf(person),
    Vinculo: {
      Orgao: link.agency.name,
      Unidade: link.unit.name,
      Cargo: link.post,
      DataInicio: formatDate(link.since),
      Chefia: managerNamed(linkFactsOf(link).manager),
    },
    UnidadeGestora: managingUnitOf(link),
    GrMatriculaOrigem: link.onLoanFrom ?? '',
    IsServidorCedido: Boolean(link.onLoanFrom),
    RequerimentoEmAnalise: isUnderAnalysis(caller),
    AuxilioTransporte: transportOf(link)?.amount ?? 0,
    AcumulaBeneficio: cadastroOf(person).AcumulaBeneficio,
  }
}

/** What somebody has to answer before they conclude; the app asks for it at its place. */
function missing(caller: Caller) {
  const { EstadoCivil, UniaoEstavel, AcumulaBeneficio } = cadastroOf(caller.person)
  const kind = kindOf(caller)
  if (kind === 'aposentado' && !AcumulaBeneficio) return 'Declare antes se você recebe outro benefício.'
  if (!['servidor', 'pensionista'].includes(kind) || isUnderAnalysis(caller)) return
  // Whoever has answered under one link isn't asked again under another.
  const isAnswered = waitingElsewhere(caller.person, caller.link!).some(({ name }) => name === 'estadoCivil')
  if (podeTerUniao(EstadoCivil.Codigo) && !UniaoEstavel && !isAnswered)
    return 'Responda antes se você vive em união estável.'
}

const asLink = ({ registration, agency, unit }: Link) =>
  VinculoValidacaoCadastralRec({
    GrMatricula: registration,
    Matricula: registration.slice(5),
    SiglaOrgao: agency.acronym,
    SiglaUorg: unit.acronym,
  })
function conclude(caller: Caller) {
  const reason = missing(caller)
  if (reason) refuse(reason)
  concludeValidation(caller.link!.registration)
  return whatElseWaits(caller)
}
function whatElseWaits(caller: Caller) {
  const other = caller.person.links.find(isToValidate)
  return {
    ValidacaoEquipePendente: unconfirmed(caller.link).length > 0,
    ...(other && { VinculoOutraValidacao: asLink(other) }),
  }
}

for (const [kind, { CarregarAcoes, passos }] of Object.entries(contract.wizards)) {
  const own = (caller: Caller) =>
    kindOf(caller) === kind ? underWay(caller) : refuse('Esta validação não é a do seu vínculo.')
  answer(CarregarAcoes, (_, caller) => ({ PassoAtual: own(caller).step }))

  for (const [at, { Carregar, Atualizar }] of passos.entries()) {
    answer(Carregar, (_, caller) => {
      own(caller)
      return registrationFor(caller)
    })
    answer(Atualizar, ({ IsConcluir, IsContinuarDepois }, caller) => {
      if (IsContinuarDepois) return putOff(caller)
      // It is concluded, as it should be.
      if (IsConcluir && kindOf(caller) === kind && isConcluded(caller)) return whatElseWaits(caller)
      const { link, step } = own(caller)
      if (at + 1 > step) refuse(`Confira antes a etapa ${step}.`)
      if (at + 1 === passos.length) return IsConcluir ? conclude(caller) : {}
      // Whoever looks at a former step again stands where they stood.
      changeValidation(link.registration, { step: Math.max(step, at + 2) })
      return {}
    })
  }
}
