import { formatDate } from '../../../src/app/text/formats.ts'
import { typedDate } from '../../../src/app/text/validation.ts'
import * as death from '../../../src/areas/allowances/death/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { findOpen, rulesFor, startOf } from '../../filing/store.ts'
import { dependants } from '../../people/family.ts'
import { writeTo } from '../../people/inbox.ts'
import { endOn } from '../../people/last-day.ts'
import type { Person } from '../../people/people.ts'
import { leadersOf } from '../../people/team.ts'
import { answer, answerAction, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { DEATH, deathOf, entryOf, servantOf, servantWith } from './deaths.ts'

answer(death.CarregarSolicitacoes, (_, session) => ({ Solicitacoes: startOf(session, [DEATH]) }))

/** The servant whose death somebody else tells, with this request. */
function toldOf(typed: string, person: Person, request = 0) {
  const cpf = typed.replace(/\D/g, '')
  const servant = servantOf(cpf)
  if (!servant) return refuse('Não há servidor com este CPF. Confira o número.')
  if (cpf === person.cpf) return refuse('Informe o CPF de quem faleceu, e não o seu.')
  if (deathOf(cpf, request))
    return refuse('Este falecimento já foi comunicado. Se você pagou o funeral, peça o auxílio-funeral.')
  return servant
}
answer(death.ValidarCpfFalecido, ({ Cpf }, { person }) => ({ Nome: toldOf(Cpf, person).name }))

answer(death.Carregar, ({ codigoRequerimentoInput }, { person }) => {
  const request = findOpen(person, codigoRequerimentoInput)
  const cpf = request ? getValorItem(request.metadata, 'QXCPFFAL') : ''
  if (!cpf) return {}
  const servant = toldOf(cpf, person, request?.id)
  return { MatriculaFalecido: servant.links[0]!.registration, Ingresso: entryOf(servant) }
})

answerAction(death.VerificarRelacionamento, ({ matriculaFalecido, cpfDependente }) => {
  const family = dependants.of(servantWith(matriculaFalecido)?.cpf ?? '')
  const found = family.find(({ cpf }) => cpf === cpfDependente)
  return { temRelacionamento: { grauDependencia: found?.kinship ?? '', isDependente: Boolean(found) } }
})

rulesFor([DEATH], {
  filed({ id, metadata }, person) {
    const servant = toldOf(getValorItem(metadata, 'QXCPFFAL'), person, id)
    const date = typedDate(getValorItem(metadata, 'DTOBITO'))
    if (!date || date > today() || date < entryOf(servant)) refuse('Confira a data do falecimento.')
  },
  granted({ metadata }) {
    const last = typedDate(getValorItem(metadata, 'DTOBITO'))
    const { name, links } = servantOf(getValorItem(metadata, 'QXCPFFAL').replace(/\D/g, ''))!
    for (const link of links) {
      for (const leader of leadersOf(link, last))
        writeTo(leader, {
          subject: `Falecimento de ${name}`,
          text: `A gestão de pessoas registrou o falecimento em ${formatDate(last)}.`,
        })
      endOn(link.registration, last)
    }
  },
})
