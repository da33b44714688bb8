import { expect, test } from 'vitest'
import { EnviarAtestado, PostArquivoAtestado } from '../../../src/areas/certificates/filing/contract.ts'
import {
  DeleteAtestado,
  GetAtestadosFiltroFetch,
} from '../../../src/areas/certificates/following/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { absences } from '../../people/absences.ts'
import { inbox } from '../../people/inbox.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import { certificatesOf, fileCertificate, moveTo } from './certificates.ts'
import './filing.ts'
import './following.ts'
import './samples.ts'

plantSeeds()

async function requestFrom(headers: Record<string, string>) {
  const file = { Arquivo: Buffer.from('%PDF-1.7').toString('base64'), NomeArquivo: 'atestado.pdf' }
  const { Url } = (await post(PostArquivoAtestado, file, headers)).outputs
  return { ...certificatesOf(person('Marina').links[0]!.registration)[0]!.data, Url }
}

test('a certificate of a kind that nobody knows is refused, and the list goes on', async () => {
  const headers = await signIn('Marina')
  const Request = await requestFrom(headers)
  const send = (Especie: number) => post(EnviarAtestado, { Request: { ...Request, Especie } }, headers)
  expect((await send(99)).outputs.MensagemErro).toBe('Escolha um dos motivos do afastamento.')
  expect((await send(1)).outputs.Sucesso).toBe(true)
  expect((await post(GetAtestadosFiltroFetch, {}, headers)).status).toBe(200)
})

test('days that another leave has already are not granted once more', () => {
  const { registration } = person('Sérgio').links[0]!
  const { data } = certificatesOf(person('Marina').links[0]!.registration)[0]!
  for (const _ of ['granted', 'covered']) {
    fileCertificate(registration, { data })
    setToday(inDays(1))
  }
  expect(certificatesOf(registration).map(({ state }) => state)).toEqual(['NEGADO', 'CONCEDIDO'])
  expect(absences.of(registration).filter(({ start }) => start === data.DataAtestado)).toHaveLength(1)
})

test('a certificate is filed under the link that the app names, and goes whatever link is in use', async () => {
  const marina = await signIn('Marina')
  const { registration } = person('Marina').links[1]!
  const filed = { Request: await requestFrom(marina), GrMatricula: registration }
  const Id = (await post(EnviarAtestado, filed, marina)).outputs.response.Id
  // Somebody else can't have it go.
  await post(DeleteAtestado, { Id }, await signIn('Paulo'))
  expect(certificatesOf(registration).map(({ id }) => id)).toEqual([Id])
  await post(DeleteAtestado, { Id }, marina)
  expect(certificatesOf(registration)).toEqual([])
})

test('whoever has several links reads which one a message is about, and comes to its screen', () => {
  const told = (name: string, at: number) => {
    const { cpf, links } = person(name)
    const { data } = certificatesOf(person('Marina').links[0]!.registration)[0]!
    moveTo(fileCertificate(links[at]!.registration, { data }), 'NEGADO', 'Não foi concedida.')
    return inbox.of(cpf).at(-1)!.html
  }
  expect(told('Marina', 1)).toMatch(/Vínculo: UFP 2098341.*AtestadosMenu\?vinculo=262712098341"/)
  expect(told('Paulo', 0)).not.toMatch(/v[ií]nculo/i)
})
