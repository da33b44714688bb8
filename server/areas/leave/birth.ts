import { erroDoCpf, isParaIdade } from '../../../src/app/dependants/rules.ts'
import { FormatarTelefone } from '../../../src/app/people/phone.ts'
import { daysAfter } from '../../../src/app/text/days.ts'
import { formatPeriod } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/leave/birth/contract.ts'
import {
  type Crianca,
  criancasDe,
  erroDoNascimento,
  isLicencaCompleta,
  PLANO_DE_SAUDE,
  temBeneficio,
} from '../../../src/areas/leave/birth/rules.ts'
import { erroDeRepetida } from '../../../src/areas/leave/days.ts'
import { dateOf } from '../../filing/said.ts'
import { linkIn, type Request, rulesFor, startOf } from '../../filing/store.ts'
import { countAsAbsences } from '../../people/absences.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { benefits, enrol } from '../../people/family.ts'
import { underLink } from '../../people/inbox.ts'
import type { Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { holds } from '../dependants/documents.ts'
import { kinshipOf, startOfBenefits, takenFor } from '../dependants/registration.ts'
import { askForHealthPlan, decideHealthPlan, dropHealthPlan, isInPlan, planOf } from './health.ts'
import { askedFor, asPedida, DAYS, daysOf, grant, MATERNITY, vacationsAfter } from './leaves.ts'

const leaves = [MATERNITY, 'QXLICPAT', 'QXLICADO']
const leaveFor = (person: Person) => (cadastroOf(person).Sexo === 'Feminino' ? MATERNITY : 'QXLICPAT')

answer(contract.GetDadosInicio, (_, session) => ({
  SexoServidor: cadastroOf(session.person).Sexo,
  Solicitacoes: startOf(session, [...leaves, 'QXENCLICGES', 'QXPROLICGES', 'QXCADCON']),
}))

/** No other birth comes as close as a leave lasts: another date within it is a second request for the same child. */
const askedForBirth = (person: Person, link?: string) =>
  askedFor(person, link, leaves).map(leave => {
    const asked = asPedida(leave, 'DTPARAD')
    const days = leave.kind === 'QXLICADO' ? 0 : DAYS[leave.kind]! - 1
    return {
      ...asked,
      DataInicio: daysAfter(asked.DataInicio, -days),
      DataFim: daysAfter(asked.DataFim, days),
    }
  })
answer(contract.GetDadosPasso1, ({ CodigoRequerimentoInput }, { person, link }) => ({
  Pedidas: askedForBirth(person, link?.registration),
  Telefone: phoneOf(person),
  CpfsDependentes: takenFor(person, Number(CodigoRequerimentoInput)),
}))
function phoneOf(person: Person) {
  const { Ddd, Numero } = cadastroOf(person).TelefoneCelular
  return FormatarTelefone(Ddd + Numero)
}

function mustBeKnown(child: Crianca, request: Request, person: Person) {
  if (!whoIs(child.Cpf)) refuse(`Confira o CPF de ${child.Nome}.`)
  const wrong = erroDoCpf(child.Cpf, person.cpf, takenFor(person, request.id))
  if (wrong) refuse(wrong)
  if (
    !request.attachments.some(
      ({ type, document }) => type !== 'QXTERADEPLA' && String(document) === child.Documento,
    )
  )
    refuse(`Anexe o comprovante de ${child.Nome}.`)
  if (temBeneficio(child, PLANO_DE_SAUDE) && !planOf(request))
    refuse(`Você não tem plano de saúde neste vínculo, ou vai sair dele: ${child.Nome} não pode entrar.`)
  if (temBeneficio(child, PLANO_DE_SAUDE) && !holds(request, 'QXTERADEPLA', child.Termo))
    refuse(`Anexe o termo de adesão ao plano de saúde de ${child.Nome}.`)
}

countAsAbsences(...leaves)
rulesFor(leaves, {
  filed(request, person) {
    if (request.kind !== 'QXLICADO' && request.kind !== leaveFor(person))
      refuse('Esta licença não é para você. Comece outra vez em “Licença por filho”.')
    if (!isLicencaCompleta(request.metadata, today())) refuse('Complete os dados da licença.')
    const twice = erroDeRepetida(askedForBirth(person, request.link), dateOf(request, 'DTPARAD'))
    if (twice) refuse(twice)
    const children = criancasDe(request.metadata)
    for (const child of children) {
      mustBeKnown(child, request, person)
      const wrong = erroDoNascimento(child, dateOf(request, 'DTPARAD'), request.kind === 'QXLICADO')
      if (wrong) refuse(wrong)
    }
    askForHealthPlan(request, children, person)
  },
  next: request =>
    [
      `A licença vai de ${formatPeriod(daysOf(request).start, daysOf(request).end)}.`,
      vacationsAfter(request, daysOf(request)),
      request.kind === 'QXLICPAT' &&
        `Pelo nascimento, você também pode <a href="/mirtal/${underLink(linkIn(request)!, 'AuxilioNatalidadePaiP0')}">pedir o auxílio-natalidade</a>.`,
    ]
      .filter(Boolean)
      .join(' '),
  granted(request, person) {
    grant(request)
    if (!planOf(request))
      dropHealthPlan(request, person, 'você saiu ou vai sair do plano de saúde deste vínculo')
    const since = startOfBenefits(request)
    for (const child of criancasDe(request.metadata))
      enrol(person.cpf, {
        cpf: whoIs(child.Cpf)!.cpf,
        name: child.Nome,
        birth: child.Nascimento,
        kinship: kinshipOf(child.Parentesco, child.Sexo),
        benefits: child.Codigos.split(',')
          .filter(code => Object.hasOwn(benefits, code) && isParaIdade(code, child.Nascimento, today()))
          .filter(code => code !== PLANO_DE_SAUDE || isInPlan(request, person, child))
          .map(code => ({ code: code as keyof typeof benefits, registration: request.link, since })),
      })
    decideHealthPlan(request, person, 'DEFERIDO')
  },
  refused: (request, person) => decideHealthPlan(request, person, 'INDEFERIDO'),
  givenUp: (request, person) => dropHealthPlan(request, person),
})
