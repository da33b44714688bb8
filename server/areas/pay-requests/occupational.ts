import { Carregar } from '../../../src/areas/pay-requests/occupational/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { asDraft, findOpen, pendingOf, type Request, refuseSecond, rulesFor } from '../../filing/store.ts'
import { additionIn, additions } from '../../people/allowances.ts'
import { dateOf, monthOf, nextPaid } from '../../people/pay-months.ts'
import { answer, refuse } from '../../runtime/answer.ts'

const KIND = 'QXTPSOLADICOCUP'
const requests = ['Concessão', 'Alteração', 'Manutenção - Lactante', 'Encerramento']
const names: Record<string, string> = {
  Insalubridade: 'Adicional de insalubridade',
  Periculosidade: 'Adicional de periculosidade',
  'Irradiação ionizante': 'Adicional de irradiação ionizante',
  'Trabalho com raios X': 'Gratificação por trabalhos com raios X',
}
const SHARE = 0.1

const additionOf = ({ metadata }: Request) => getValorItem(metadata, 'QXTPADICOCUP')
answer(Carregar, ({ CodigoRequerimentoInput }, { person, link }) => ({
  RequerimentoCorrecao: asDraft(findOpen(person, CodigoRequerimentoInput)).RequerimentoRascunho,
  TiposSolicitacao: requests,
  TiposAdicional: Object.keys(names),
  EmAnalise: pendingOf(person, KIND, link?.registration).map(request => ({
    Adicional: additionOf(request),
    CodigoRequerimento: request.id,
  })),
}))

rulesFor([KIND], {
  filed(request, person) {
    const isOffered = (code: string, options: string[]) =>
      options.includes(getValorItem(request.metadata, code))
    if (!isOffered('QXTPSOLADICOCUP', requests) || !isOffered('QXTPADICOCUP', Object.keys(names)))
      refuse('Escolha o que você quer pedir e o adicional.')
    refuseSecond(request, person, other => additionOf(other) === additionOf(request))
    const wish = getValorItem(request.metadata, 'QXTPSOLADICOCUP')
    const present = additionIn(request.link, nextPaid())?.name
    if (wish !== 'Concessão' && !present)
      refuse('Você não recebe um adicional neste vínculo. Peça a concessão.')
    if (['Manutenção - Lactante', 'Encerramento'].includes(wish) && present !== names[additionOf(request)])
      refuse(`O que você recebe é outro: ${present}.`)
  },
  // Nobody has two at a time. Who nurses a child keeps what they have.
  granted(request) {
    const wish = getValorItem(request.metadata, 'QXTPSOLADICOCUP')
    if (wish === 'Manutenção - Lactante') return
    const { link } = request
    const since = nextPaid()
    const present = additionIn(link, since)
    if (present) additions.change(link, { ...present, until: dateOf(monthOf(since) - 1) })
    if (wish !== 'Encerramento')
      additions.add(link, { since, name: names[additionOf(request)]!, share: SHARE })
  },
})
