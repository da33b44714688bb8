import { typedDate } from '../../../src/app/text/validation.ts'
import * as contract from '../../../src/areas/functional/function/contract.ts'
import kinds from '../../../src/areas/functional/function/request-kinds.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { answerStoredDocuments } from '../../filing/answers.ts'
import { linkIn, type Request, refuseSecond, rulesFor, startOf } from '../../filing/store.ts'
import { functionsOf, registerFunction } from '../../people/functional.ts'
import { units } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

const KINDS = Object.keys(kinds)
answerStoredDocuments(contract.BuscaDocumentosGed)
answer(contract.GetDadosPasso1, (_, session) => ({ Solicitacoes: startOf(session, KINDS) }))

const types = {
  FCT: {
    levels: Array.from({ length: 15 }, (_, at) => `FCT ${at + 1}`),
    name: 'Função Comissionada Técnica',
  },
  DAS: {
    levels: ['101', '102'].flatMap(family => [1, 2, 3, 4, 5, 6].map(level => `DAS ${family}.${level}`)),
    name: 'Direção e Assessoramento Superiores',
  },
}
const Unidades = units.map(({ name }) => name)
const whole = 'Remuneração integral da função'
const share = 'Remuneração do cargo efetivo e 60% da função'
answer(contract.GetDadosFCT, (_, { link }) => ({
  Funcoes: types.FCT.levels,
  Unidades,
  DataIngresso: link?.since,
}))
answer(contract.GetDadosDAS, (_, { link }) => ({
  Funcoes: types.DAS.levels,
  Unidades,
  DataIngresso: link?.since,
  OpcoesRemuneracao: [share, whole],
}))

const readerOf =
  ({ metadata }: Request) =>
  (code: string) =>
    getValorItem(metadata, code)

rulesFor(KINDS, {
  filed(request, person) {
    const value = readerOf(request)
    const Tipo = request.kind === 'QXFUNFCT' ? 'FCT' : 'DAS'
    const start = typedDate(value('QXFUNINI'))
    if (!types[Tipo].levels.includes(value('QXFUNCOD')) || !value('QXFUNDEN').trim())
      refuse('Informe a função.')
    if (!start || start > today()) refuse('O início da função não pode ser futuro.')
    if (start < linkIn(request)!.since) refuse('A função não pode ter começado antes do seu ingresso.')
    if (
      functionsOf(linkIn(request)!).some(
        held => held.start === start && held.role.Codigo === value('QXFUNCOD'),
      )
    )
      refuse('Esta função já está nos seus dados funcionais.')
    refuseSecond(request, person, other =>
      ['QXFUNCOD', 'QXFUNINI'].every(code => readerOf(other)(code) === value(code)),
    )
  },
  granted(request) {
    const value = readerOf(request)
    const Tipo = request.kind === 'QXFUNFCT' ? 'FCT' : 'DAS'
    registerFunction(linkIn(request)!, {
      role: {
        Codigo: value('QXFUNCOD'),
        Descricao: types[Tipo].name,
        Tipo,
        Denominacao: value('QXFUNDEN'),
        UorgExercicio: value('QXFUNUNI'),
      },
      start: typedDate(value('QXFUNINI')),
      end: '',
      act: value('QXFUNATO'),
      option: value('QXFUNOPC'),
    })
  },
})
