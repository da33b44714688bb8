import { typedDate } from '../../../src/app/text/validation.ts'
import * as death from '../../../src/areas/allowances/death/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { findOpen, rulesFor, startOf } from '../../filing/store.ts'
import { dependants } from '../../people/family.ts'
import { byCpf, ownerOf, type Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

const KIND = 'QXCOMFAL'

answer(death.CarregarSolicitacoes, (_, session) => ({ Solicitacoes: startOf(session, [KIND]) }))

/** The servant whose death somebody else tells. */
function servantOf(cpf: string, person: Person) {
  const servant = byCpf(cpf.replace(/\D/g, ''))
  if (!servant?.links.length) return refuse('Não há servidor com este CPF. Confira o número.')
  if (servant.cpf === person.cpf) return refuse('Informe o CPF de quem faleceu, e não o seu.')
  return servant
}
answer(death.ValidarCpfFalecido, ({ Cpf }, { person }) => ({ Nome: servantOf(Cpf, person).name }))

answer(death.Carregar, ({ codigoRequerimentoInput }, { person }) => {
  const request = findOpen(person, codigoRequerimentoInput)
  const cpf = request ? getValorItem(request.metadata, 'QXCPFFAL') : ''
  return { MatriculaFalecido: cpf && servantOf(cpf, person).links[0]!.registration }
})

answer(death.VerificarRelacionamentoFalecido, ({ matriculaFalecido, cpfDependente }) => {
  const family = dependants.of(ownerOf(matriculaFalecido)?.cpf ?? '')
  const found = family.find(({ cpf }) => cpf === cpfDependente)
  return { temRelacionamento: { grauDependencia: found?.kinship ?? '', isDependente: Boolean(found) } }
})

rulesFor([KIND], {
  filed({ metadata }, person) {
    servantOf(getValorItem(metadata, 'QXCPFFAL'), person)
    const date = typedDate(getValorItem(metadata, 'DTOBITO'))
    if (!date || date > today()) refuse('Confira a data do falecimento.')
  },
})
