import { readRows } from '../../../src/app/filing/rows.ts'
import { UnMaskCPF } from '../../../src/app/text/masks.ts'
import { isPedidoCompleto } from '../../../src/areas/dependants/birth/children.ts'
import * as contract from '../../../src/areas/dependants/birth/contract.ts'
import { criancas } from '../../../src/areas/dependants/birth/request-kinds.ts'
import { said } from '../../filing/said.ts'
import { claimsOf, type Request, rulesFor, startOf } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { payOnce, withNextPay } from '../../people/allowances.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { holds } from './documents.ts'

const KIND = 'QXAUXNATPAI'
/** What comes with the next payslip, for each child. */
const ALLOWANCE = 659.25

offer('AuxilioNatalidadePaiP0', ({ person }) => whoIs(person.cpf)?.sex === 'Masculino')
answer(contract.CarregarSolicitacoes, (_, session) => ({ Solicitacoes: startOf(session, [KIND]) }))

const motherIn = (request: Request) => UnMaskCPF(said(request, 'QXCPFMAE'))
const childrenIn = ({ metadata }: Request) => readRows(metadata, criancas)

rulesFor([KIND], {
  filed(request, person) {
    const mother = motherIn(request)
    if (!whoIs(mother) || mother === person.cpf) refuse('Confira o CPF da mãe.')
    if (!isPedidoCompleto(request.metadata, today())) refuse('Complete os dados de cada criança.')
    const children = childrenIn(request)
    if (!children.every(({ Documento }) => holds(request, 'CENAS', Documento)))
      refuse('Anexe a certidão de cada criança.')
    const days = children.map(({ Data }) => Data)
    const twice = claimsOf(KIND).find(
      other => motherIn(other) === mother && childrenIn(other).some(({ Data }) => days.includes(Data)),
    )
    if (twice)
      refuse(
        twice.cpf === person.cpf
          ? `Você já pediu o auxílio por este nascimento: solicitação nº ${twice.id}.`
          : 'Outra pessoa já pediu o auxílio por este nascimento.',
      )
  },
  next: withNextPay,
  granted: request =>
    payOnce(request.link, 'Auxílio-natalidade', { amount: childrenIn(request).length * ALLOWANCE }),
})
