import { expect, test, vi } from 'vitest'
import { GetSiteProperties } from '../../src/app/checks/site-contract.ts'
import { CarregarVinculo } from '../../src/app/links/link-data.ts'
import { UsarVinculo } from '../../src/app/links/link-facts.ts'
import { DoLogout } from '../../src/app/session/access.ts'
import {
  HabilitarBiometria,
  LoginBiometria,
  LoginMirtalV2,
  RegistrarSessao,
  RenovarToken,
} from '../../src/app/session/contract.ts'
import { byApp } from '../../src/runtime/contract.ts'
import { codeFor, person, post, signIn } from '../calls.ts'
import { app } from '../runtime/answer.ts'
import { setTrouble } from '../runtime/control.ts'
import { sessionsOf } from '../runtime/sessions.ts'
import { collection } from '../runtime/store.ts'
import './answers.ts'
import './biometrics.ts'
import '../frame/site.ts'

const end = byApp(DoLogout)

test('a code signs in once, and nobody without the trust level', async () => {
  const Code = await codeFor('Marina')
  expect((await post(LoginMirtalV2, { Code })).outputs.Retorno.UserCPF).toBe(person('Marina').cpf)
  expect((await post(LoginMirtalV2, { Code })).status).toBe(500)
  const { Retorno } = (await post(LoginMirtalV2, { Code: await codeFor('Beatriz') })).outputs
  expect(Retorno).toMatchObject({
    TokenJWT: '',
    UrlConfiabilidade: expect.stringContaining('confiabilidade'),
  })
})

test('the platform sends nobody outside the app', async () => {
  const body = new URLSearchParams({ cpf: person('Marina').cpf, redirect_uri: '//example.com/mirtal/Login' })
  const reply = await app.request('/pravex/authorize', { method: 'POST', body })
  expect(reply.headers.get('location')).toMatch(/^\/mirtal\/Login\?/)
})

test('a session ends with signing out, and with another person on the same device', async () => {
  const [tab, otherTab, phone] = [
    await signIn('Marina', 'browser'),
    await signIn('Marina', 'browser'),
    await signIn('Marina', 'phone'),
  ]
  await post(end, {}, tab)
  const alive = async (headers: Record<string, string>) =>
    (await post(GetSiteProperties, {}, headers)).status === 200
  expect([await alive(tab), await alive(otherTab), await alive(phone)]).toEqual([false, false, true])
  await signIn('Paulo', 'phone')
  expect(await alive(phone)).toBe(false)
})

test('a session ends once nobody has used it for a month', async () => {
  const [left, used] = [await signIn('Marina', 'old'), await signIn('Marina', 'new')]
  const inDays = (days: number) => vi.setSystemTime(start + days * 86_400_000)
  const start = Date.now()
  inDays(20)
  await post(RenovarToken, {}, used)
  inDays(40)
  await signIn('Paulo')
  const status = async (headers: Record<string, string>) =>
    (await post(GetSiteProperties, {}, headers)).status
  expect([await status(left), await status(used)]).toEqual([401, 200])
  vi.useRealTimers()
})

test('what a device is called stays short, whatever it says', async () => {
  const marina = await signIn('Marina', 'x'.repeat(10_000))
  await post(RegistrarSessao, { Modelo: 'x'.repeat(10_000), Browser: 'x'.repeat(10_000) }, marina)
  expect(JSON.stringify(sessionsOf(person('Marina'))).length).toBeLessThan(5000)
})

test('a session that ends while one of its calls is still answered stays ended', async () => {
  const marina = await signIn('Marina')
  setTrouble('UsarVinculo', { mode: 'wait', text: '', ms: 100, times: 1 })
  const late = post(UsarVinculo, { GrMatricula: '262712098341' }, marina)
  await post(end, {}, marina)
  await late
  expect((await post(GetSiteProperties, {}, marina)).status).toBe(401)
})

test('a call is answered for the link that it names, if that is the own one', async () => {
  const marina = await signIn('Marina')
  const unit = async (link: string) =>
    (await post(CarregarVinculo, {}, marina, link)).outputs.Response.Unidade
  expect(await unit('262712098341')).toBe('CPG-EST')
  expect(await unit(person('Paulo').links[0]!.registration)).toBe('CGGP')
  await post(UsarVinculo, { GrMatricula: person('Paulo').links[0]!.registration }, marina)
  expect(await unit('')).toBe('CGGP')
  await post(UsarVinculo, { GrMatricula: '262712098341' }, marina)
  expect(await unit('')).toBe('CPG-EST')
})

test('of the court orders everybody learns only their own', async () => {
  const orders = async (name: string) =>
    (await post(GetSiteProperties, {}, await signIn(name))).outputs.SiteProperties.ImpedimentosJudiciais
  expect(await orders('Sérgio')).toEqual([person('Sérgio').cpf])
  expect(await orders('Marina')).toEqual([])
})

test('what the server keeps of a session lets nobody in', async () => {
  const { authorization } = await signIn('Marina')
  const kept = JSON.stringify(collection('session').all())
  expect(kept).toContain(person('Marina').cpf)
  expect(kept).not.toContain(authorization.replace('Bearer ', ''))
})

test('the secret of a phone signs in there alone, and only the newest', async () => {
  const phone = await signIn('Marina', 'phone')
  const enable = async () => (await post(HabilitarBiometria, {}, phone)).outputs.Token
  const [old, Token] = [await enable(), await enable()]
  const enter = (Token: string, installation: string) =>
    post(LoginBiometria, { Token }, { 'x-installation': installation })
  expect((await enter(Token, 'phone')).outputs.Retorno.UserCPF).toBe(person('Marina').cpf)
  expect((await enter(Token, 'elsewhere')).name).toBe('BiometriaDesabilitada')
  expect((await enter(old, 'phone')).name).toBe('BiometriaDesabilitada')
})

test('who signs in where nothing tells the device ends nobody else’s session', async () => {
  const marina = await signIn('Marina', '')
  await signIn('Paulo', '')
  expect((await post(GetSiteProperties, {}, marina)).status).toBe(200)
})
