import { Carregar } from '../../../src/areas/pay-requests/occupational/contract.ts'
import { adicionais, tiposSolicitacao } from '../../../src/areas/pay-requests/occupational/options.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { asDraft, findOpen, type Request, refuseSecond, rulesFor } from '../../filing/store.ts'
import { additionIn, additions } from '../../people/allowances.ts'
import { dateOf, monthOf, nextPaid } from '../../people/pay-months.ts'
import { answer, refuse } from '../../runtime/answer.ts'

const KIND = 'QXTPSOLADICOCUP'
const SHARE = 0.1

const additionOf = ({ metadata }: Request) => getValorItem(metadata, 'QXTPADICOCUP')
answer(Carregar, ({ CodigoRequerimentoInput }, { person }) => ({
  RequerimentoCorrecao: asDraft(findOpen(person, CodigoRequerimentoInput)).RequerimentoRascunho,
}))

rulesFor([KIND], {
  filed(request, person) {
    const isOffered = (code: string, options: string[]) =>
      options.includes(getValorItem(request.metadata, code))
    if (
      !isOffered('QXTPSOLADICOCUP', tiposSolicitacao) ||
      !isOffered('QXTPADICOCUP', Object.keys(adicionais))
    )
      refuse('Escolha o que você quer pedir e o adicional.')
    refuseSecond(request, person, other => additionOf(other) === additionOf(request))
    const wish = getValorItem(request.metadata, 'QXTPSOLADICOCUP')
    const present = additionIn(request.link, nextPaid())?.name
    if (wish !== 'Concessão' && !present)
      refuse('Você não recebe um adicional neste vínculo. Peça a concessão.')
    if (
      ['Manutenção - Lactante', 'Encerramento'].includes(wish) &&
      present !== adicionais[additionOf(request)]
    )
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
      additions.add(link, { since, name: adicionais[additionOf(request)]!, share: SHARE })
  },
})
