import { readRows } from '../../../src/app/filing/rows.ts'
import * as contract from '../../../src/areas/dependants/enrolment/contract.ts'
import { beneficiarios, MAXIMO_FINALIDADE } from '../../../src/areas/dependants/enrolment/request-kinds.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { rulesFor } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { asDependenteItem, dependants } from '../../people/family.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { holds } from './documents.ts'
import { mayStudy } from './options.ts'

const studentsOf = (person: Person) => dependants.of(person.cpf).filter(({ kinship }) => mayStudy(kinship))

offer('ComprovacaoDeMatriculaP1', ({ person }) => studentsOf(person).length > 0)

answer(contract.GetDependentes, (_, { person, link }) => ({
  Dependentes: studentsOf(person).map(student => asDependenteItem(student, link?.registration ?? '')),
}))

rulesFor(['QXCOMMAT'], {
  filed(request, person) {
    if (getValorItem(request.metadata, 'DSFIN').length > MAXIMO_FINALIDADE)
      refuse(`A Finalidade deve ter no máximo ${MAXIMO_FINALIDADE} caracteres.`)
    const chosen = readRows(request.metadata, beneficiarios)
    if (!chosen.length) refuse('Escolha quem estuda.')
    for (const { Cpf, Nome, CodigoAnexoCOMADEE, CodigoAnexoCODEEC } of chosen) {
      if (!studentsOf(person).some(({ cpf }) => cpf === Cpf)) refuse(`${Nome} não consta como dependente.`)
      if (!holds(request, 'COMADEE', CodigoAnexoCOMADEE) || !holds(request, 'CODEEC', CodigoAnexoCODEEC))
        refuse(`Anexe os dois documentos de ${Nome}.`)
    }
    if (!getValorItem(request.metadata, 'QXDECVER')) refuse('Declare que as informações são verdadeiras.')
  },
})
