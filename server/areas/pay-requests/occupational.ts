import { Carregar } from '../../../src/areas/pay-requests/occupational/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { pendingOf, type Request, refuseSecond, rulesFor } from '../../filing/store.ts'
import { answer, refuse } from '../../runtime/answer.ts'

const KIND = 'QXTPSOLADICOCUP'
const requests = ['Concessão', 'Alteração', 'Manutenção - Lactante', 'Encerramento']
const additions = ['Insalubridade', 'Periculosidade', 'Irradiação ionizante', 'Trabalho com raios X']

const additionOf = ({ metadata }: Request) => getValorItem(metadata, 'QXTPADICOCUP')
answer(Carregar, (_, { person, link }) => ({
  TiposSolicitacao: requests,
  TiposAdicional: additions,
  EmAnalise: pendingOf(person, KIND, link?.registration).map(request => ({
    Adicional: additionOf(request),
    CodigoRequerimento: request.id,
  })),
}))

rulesFor([KIND], {
  filed(request, person) {
    const isOffered = (code: string, options: string[]) =>
      options.includes(getValorItem(request.metadata, code))
    if (!isOffered('QXTPSOLADICOCUP', requests) || !isOffered('QXTPADICOCUP', additions))
      refuse('Escolha o que você quer pedir e o adicional.')
    refuseSecond(request, person, other => additionOf(other) === additionOf(request))
  },
})
