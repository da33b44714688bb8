import { GetDados } from '../../../src/areas/pay-requests/extra-income/contract.ts'
import { anosAte, meses } from '../../../src/areas/pay-requests/extra-income/months.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { rulesFor } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { agencies, type Link, ownerOf } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

/** The university's payroll takes one file a request. */
const takesOne = (link?: Link) => link?.agency === agencies.ufp

offer('RendaExtraBelmar', ({ link }) => !takesOne(link))
offer('RendaExtraBelmar1Anexo', ({ link }) => takesOne(link))
answer(GetDados, (_, { link }) => ({ IsAnexoUnico: takesOne(link) }))

rulesFor(['QXRENDAEXTRA'], {
  filed({ metadata, attachments, link: registration }) {
    const isKnown =
      meses.includes(getValorItem(metadata, 'mesref')) &&
      anosAte(today()).includes(getValorItem(metadata, 'anoref'))
    if (!isKnown) refuse('Informe o mês e o ano.')
    const link = ownerOf(registration)?.links.find(each => each.registration === registration)
    const most = takesOne(link) ? 1 : 5
    if (attachments.length > most)
      refuse(most === 1 ? 'Envie um só comprovante.' : `Envie até ${most} comprovantes.`)
  },
})
