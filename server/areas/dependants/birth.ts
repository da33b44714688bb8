import { readRows } from '../../../src/app/filing/rows.ts'
import { UnMaskCPF } from '../../../src/app/text/masks.ts'
import { isPedidoCompleto } from '../../../src/areas/dependants/birth/children.ts'
import * as contract from '../../../src/areas/dependants/birth/contract.ts'
import { criancas } from '../../../src/areas/dependants/birth/request-kinds.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { rulesFor, startOf } from '../../filing/store.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { holds } from './documents.ts'

const KIND = 'QXAUXNATPAI'

answer(contract.CarregarSolicitacoes, (_, session) => ({ Solicitacoes: startOf(session, [KIND]) }))

rulesFor([KIND], {
  filed(request, person) {
    const mother = UnMaskCPF(getValorItem(request.metadata, 'QXCPFMAE'))
    if (!whoIs(mother) || mother === person.cpf) refuse('Confira o CPF da mãe.')
    if (!isPedidoCompleto(request.metadata, today())) refuse('Complete os dados de cada criança.')
    const children = readRows(request.metadata, criancas)
    if (!children.every(({ Documento }) => holds(request, 'CENAS', Documento)))
      refuse('Anexe a certidão de cada criança.')
  },
})
