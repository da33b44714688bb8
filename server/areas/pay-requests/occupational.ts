import { Carregar } from '../../../src/areas/pay-requests/occupational/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { rulesFor } from '../../filing/store.ts'
import { answer, refuse } from '../../runtime/answer.ts'

const requests = ['Concessão', 'Alteração', 'Manutenção - Lactante', 'Encerramento']
const additions = ['Insalubridade', 'Periculosidade', 'Irradiação ionizante', 'Trabalho com raios X']

answer(Carregar, () => ({ TiposSolicitacao: requests, TiposAdicional: additions }))

rulesFor(['QXTPSOLADICOCUP'], {
  filed({ metadata }) {
    const isOffered = (code: string, options: string[]) => options.includes(getValorItem(metadata, code))
    if (!isOffered('QXTPSOLADICOCUP', requests) || !isOffered('QXTPADICOCUP', additions))
      refuse('Escolha o que você quer pedir e o adicional.')
  },
})
