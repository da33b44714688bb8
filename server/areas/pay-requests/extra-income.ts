import { GetDados, GetDados1Anexo } from '../../../src/areas/pay-requests/extra-income/contract.ts'
import { anosAte, jaComecou, meses } from '../../../src/areas/pay-requests/extra-income/months.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { rulesFor } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { ownerOf } from '../../people/colleagues.ts'
import { agencies, type Link } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

/** The university's payroll takes one file a request. */
const takesOne = (link?: Link) => link?.agency === agencies.ufp

offer('RendaExtraBelmar', ({ link }) => !takesOne(link))
offer('RendaExtraBelmar1Anexo', ({ link }) => takesOne(link))
for (const operation of [GetDados, GetDados1Anexo])
  answer(operation, (_, { link }) => ({ IsAnexoUnico: takesOne(link) }))

rulesFor(['QXRENDAEXTRA'], {
  filed({ metadata, attachments, link: registration }) {
    const [mes, ano] = [getValorItem(metadata, 'mesref'), getValorItem(metadata, 'anoref')]
    if (!meses.includes(mes) || !anosAte(today()).includes(ano)) refuse('Informe o mês e o ano.')
    if (!jaComecou(mes, ano, today())) refuse('Este mês ainda não começou.')
    const link = ownerOf(registration)?.links.find(each => each.registration === registration)
    const most = takesOne(link) ? 1 : 5
    if (attachments.length > most)
      refuse(most === 1 ? 'Envie um só comprovante.' : `Envie até ${most} comprovantes.`)
  },
})
