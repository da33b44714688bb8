import * as priority from '../../../src/areas/pay-requests/priority/contract.ts'
import { getValores, getValorItem } from '../../../src/records/requests/metadata.ts'
import { lastDraftOf, refuseSecond, rulesFor, startOf } from '../../filing/store.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

const KIND = 'QXPRIOPAGEXANT'
const OF_WORK = 'Doença ligada ao trabalho'
const types = ['Doença grave', 'Deficiência', OF_WORK]

/** The medical reports that the administration has of a person. */
function reportsOf({ cpf }: Person) {
  const year = Number(today().slice(0, 4))
  return [year - 1, year - 2, year - 4].map(year => ({
    Numero: `${cpf.slice(0, 4)}/${year}`,
    Ano: String(year),
    Data: `${year}-0${1 + (year % 9)}-1${Number(cpf[3]) % 9}`,
    Emissor: 'Junta médica oficial',
  }))
}

answer(priority.GetDados, (_, session) => ({
  RequerimentoRascunho: lastDraftOf(session, KIND).RequerimentoRascunho,
  Solicitacoes: startOf(session, [KIND]),
}))
answer(priority.CarregarTipos, (_, { link }) => ({
  TiposPrioridade: types.filter(type => type !== OF_WORK || link?.status !== 'Pensionista'),
}))
answer(priority.CarregarLaudos, (_, { person }) => ({ LaudosPorAno: reportsOf(person) }))

rulesFor([KIND], {
  filed(request, person) {
    const { metadata } = request
    if (!types.includes(getValorItem(metadata, 'QXTPRIOPAGEXANT'))) refuse('Informe o motivo da prioridade.')
    const chosen = getValores(metadata, 'QXLAUDOEXANT').filter(Boolean)
    const isKnown = chosen.every(number => reportsOf(person).some(({ Numero }) => Numero === number))
    if (!isKnown || (!chosen.length && !getValorItem(metadata, 'QXNOVOLAUDO')))
      refuse('Escolha um laudo ou anexe um novo.')
    refuseSecond(request, person)
  },
})
