import { expect, test } from 'vitest'
import { CarregarAssentamentos } from '../../../src/areas/functional/service-record/contract.ts'
import { CarregarLicencaPremio } from '../../../src/areas/retirement/simulator/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { changeLink } from '../../people/link-facts.ts'
import '../retirement/simulator.ts'
import './service-record.ts'

test('who entered on 29 February has no term that ends on a day that isn’t there', async () => {
  const paulo = await signIn('Paulo')
  const [link] = person('Paulo').links
  changeLink(link!, { since: '1988-02-29' })
  const { Response } = (await post(CarregarAssentamentos, {}, paulo)).outputs
  const published = Response.Documentos.find(({ titulo }) => titulo === 'Estágio probatório')
  expect(published).toMatchObject({ dataPublicacao: '1991-03-01' })
  const { Periodos } = (await post(CarregarLicencaPremio, {}, paulo)).outputs
  expect(Periodos).toMatchObject([{ Inicio: '1988-02-29', Fim: '1993-03-01' }])
})
