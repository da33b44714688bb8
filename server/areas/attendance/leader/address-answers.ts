import { isIP } from 'node:net'
import * as contract from '../../../../src/areas/attendance/leader/team/addresses-contract.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { collection, type Kept } from '../../../runtime/store.ts'
import { memberOf } from './who.ts'

interface Authorisation {
  registration: string
  addresses: string[]
  start: string
  end: string
}
/** From which addresses of the network somebody may register, by registration. */
const authorisations = collection<Authorisation>('endereço autorizado')

const asReply = ({ id, addresses, start, end }: Kept<Authorisation>) => ({
  Id: id,
  Ip: addresses.join(),
  DataInicioVigencia: start,
  DataFimVigencia: end,
})
/** One authorisation, if it is of somebody whom the caller leads. */
function find(caller: Caller, id: number) {
  const found =
    authorisations.all().find(authorisation => authorisation.id === id) ??
    refuse('Esta autorização não existe mais.')
  memberOf(caller, found.registration)
  return found
}

answer(contract.CarregarAutorizacoesIp, ({ Matricula }, caller) => ({
  Response: authorisations.of(memberOf(caller, Matricula).link.registration).map(asReply).reverse(),
}))
answer(contract.CarregarAutorizacaoIp, ({ Matricula, Identificador }, caller) => {
  const { link } = memberOf(caller, Matricula)
  if (!Identificador) return {}
  const found = find(caller, Identificador)
  return found.registration === link.registration
    ? { Response: asReply(found) }
    : refuse('Esta autorização é de outra pessoa.')
})

const DAY = /^\d{4}-\d\d-\d\d$/
function checked(asked: { Ip: string; DataInicioVigencia: string; DataFimVigencia: string }) {
  const addresses = [...new Set(contract.enderecosDe(asked).map(address => address.trim()))]
  if (!addresses.length) refuse('Informe um IP.')
  const wrong = addresses.find(address => !isIP(address))
  if (wrong !== undefined) refuse(`“${wrong}” não é um endereço IP. Exemplo: 10.20.30.40.`)
  const { DataInicioVigencia: start, DataFimVigencia: end } = asked
  if (!DAY.test(start) || !DAY.test(end)) refuse('Informe o primeiro e o último dia da autorização.')
  if (end < start) refuse('O último dia deve ser igual ou posterior ao primeiro.')
  return { addresses, start, end }
}
answer(contract.PostFrequenciaAutorizacoesInserirIp, ({ Matricula, Request }, caller) => {
  const { registration } = memberOf(caller, Matricula).link
  const asked = checked(Request)
  const isSame = ({ addresses, start, end }: Authorisation) =>
    start === asked.start && end === asked.end && addresses.join() === asked.addresses.join()
  if (authorisations.of(registration).some(isSame)) refuse('Estes IPs já estão autorizados nestes dias.')
  authorisations.add(registration, { registration, ...asked })
  return {}
})
answer(contract.PutFrequenciaAutorizacoesAlterarIp, ({ Request }, caller) => {
  const found = find(caller, Request.Id)
  authorisations.change(found.registration, { ...found, ...checked(Request) })
  return {}
})
