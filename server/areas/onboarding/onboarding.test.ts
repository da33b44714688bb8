/*
 * Drives the onboarding area through the in-process app, from a first save to signing the term and
 * withdrawing. The tests share one seeded store and one clock, and they run in order, since each
 * starts from the state an earlier one left. The first candidate's request goes from EM_PREPARACAO
 * to RASCUNHO in the first test and is cancelled in the last. The second candidate's goes from
 * DEVOLVIDO to DEFERIDO in the fourth, and the two term tests need it there.
 */
import { expect, test } from 'vitest'
import * as filing from '../../../src/app/filing/contract.ts'
import * as contract from '../../../src/areas/onboarding/contract.ts'
import { BuscarLog, GetData } from '../../../src/areas/onboarding/log-contract.ts'
import { getValorItem, setValorItem } from '../../../src/records/requests/metadata.ts'
import {
  ExcluirRascunhoRec,
  PostGravaRequerimentoRequestRec,
  RejeitarRequerimentoRec,
} from '../../../src/records/requests/request.ts'
import { type Action, moduleAction } from '../../../src/runtime/contract.ts'
import type { Fields } from '../../../src/runtime/record.ts'
import { person, post, signIn } from '../../calls.ts'
import { addDocument } from '../../filing/documents.ts'
import '../../filing/answers.ts'
import { findRequest, INGRESSO, requestsOf, updateRequest } from '../../filing/store.ts'
import { app } from '../../runtime/answer.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { plantSeeds } from '../../runtime/store.ts'
import './later.ts'
import './overview.ts'
import './papers.ts'
import './rules.ts'
import './samples.ts'
import './steps.ts'
import './term.ts'
import './withdrawal.ts'

// Works only after the imports, because modules such as samples.ts register their seeds and
// answers while they load.
plantSeeds()
const [camila, tiago] = [await signIn('Camila'), await signIn('Tiago')]
/**
 * Looks the request up afresh in each test. When an earlier test has not brought a request to this
 * state, find gives undefined and reading its id throws, so a term test run by itself stops here.
 */
const ofState = (name: string, state: string) =>
  requestsOf(person(name)).find(request => request.kind === INGRESSO && request.state === state)!.id
/**
 * Builds an action anew from the name and shapes of a general one, so that it is posted without
 * belonging to an onboarding screen.
 */
const common = <I extends Fields, O extends Fields>(action: Action<I, O>) =>
  moduleAction(action.name, action.inputs, action.outputs)

/** What a screen has loaded, with some values changed. */
async function loaded(code: number, who: Record<string, string>, load = contract.CarregarPasso2) {
  // The reply stays enclosed in the returned function, so changes apply to the request as it was
  // at loading. Two copies loaded before either is saved therefore behave like two open tabs.
  const { outputs } = await post(load, { CodigoRequerimento: String(code) }, who)
  return (values: Record<string, string>) => {
    const dto = outputs.PostGravarRequerimentoOut.requerimentoGravarRestDTO
    const MetadadoRestDTO = Object.entries(values).reduce(
      (all, [name, value]) => setValorItem(all, name, value),
      dto.MetadadoRestDTO,
    )
    // Everything loaded goes back, not just the changed values. The merge on the server picks out
    // the changes by the mark that untouched values still carry.
    return PostGravaRequerimentoRequestRec({ requerimentoGravarRestDTO: { ...dto, MetadadoRestDTO } })
  }
}
/**
 * One action serves several screens, and the screen it is posted from matters: from the earlier
 * steps it leaves a draft, while from VrdaPasso6 it sends the request.
 */
const saveAt = async (
  screen: typeof contract.VrdaPasso2,
  Request: PostGravaRequerimentoRequestRec,
  who: Record<string, string>,
) => (await post(screen.uses(contract.GravarRequerimentoVRDA), { Request }, who)).outputs

test('two tabs each keep what the other has saved, and nobody changes what the registry says', async () => {
  const code = ofState('Camila', 'EM_PREPARACAO')
  // Both copies must be loaded before the first save, or the second would already contain the new
  // e-mail and prove nothing.
  const [one, other] = [await loaded(code, camila), await loaded(code, camila)]
  // NOMECIVIL is among the codes that merge drops from the candidate's changes and then fills from
  // the registry, so the other name never reaches the store although the save goes through.
  await saveAt(contract.VrdaPasso2, one({ QXEMAIL: 'nova@exemplo.com', NOMECIVIL: 'Outra Pessoa' }), camila)
  await saveAt(contract.VrdaPasso1, other({ QXGRUPOSANG: 'O+' }), camila)
  const { metadata, state } = findRequest(person('Camila'), code)
  const said = ['QXEMAIL', 'QXGRUPOSANG', 'NOMECIVIL'].map(name => getValorItem(metadata, name))
  // The second tab sent the old e-mail too, but still marked as kept, so the stored new one
  // stands.
  expect([state, ...said]).toEqual(['RASCUNHO', 'nova@exemplo.com', 'O+', 'Camila Teixeira Borges'])
})

test('what a section holds is never mixed out of two', async () => {
  const code = ofState('Camila', 'RASCUNHO')
  const ofRg = { QXTPDOCID: 'RG', QXDOCNUM: '1234567', QXDOCORGAO: 'SSP', QXDOCUF: 'DF' }
  // Stores a complete section first, so that both tabs start with the same four values marked as
  // kept.
  await saveAt(contract.VrdaPasso3, (await loaded(code, camila))(ofRg), camila)
  const [one, other] = [await loaded(code, camila), await loaded(code, camila)]
  await saveAt(contract.VrdaPasso3, one({ QXDOCNUM: '7654321', QXDOCORGAO: 'DETRAN' }), camila)
  // Only the number differs in this tab, yet one changed code makes merge take its whole section
  // from what was sent. Merged value by value, the number 1234568 would end up beside the other
  // tab's DETRAN, a document that neither tab showed. Instead SSP comes back with it.
  await saveAt(contract.VrdaPasso3, other({ QXDOCNUM: '1234568' }), camila)
  const { metadata } = findRequest(person('Camila'), code)
  expect(Object.keys(ofRg).map(name => getValorItem(metadata, name))).toEqual(['RG', '1234568', 'SSP', 'DF'])
})

test('it is neither changed, sent, deleted nor given up in the ways of other requests', async () => {
  const code = ofState('Camila', 'RASCUNHO')
  // No value is changed, so a refusal cannot be due to what was entered.
  const Request = (await loaded(code, camila))({})
  const CodigoRequerimento = String(code)
  const replies = [
    await post(common(filing.GravarRequerimento), { Request }, camila),
    await post(common(filing.EnviarRequerimento), { Request }, camila),
    await post(
      common(filing.ExcluirRascunho),
      { Request: ExcluirRascunhoRec({ CodigoRascunho: CodigoRequerimento }) },
      camila,
    ),
    await post(
      common(filing.RejeitarRequerimento),
      { Request: RejeitarRequerimentoRec({ CodigoRequerimento }) },
      camila,
    ),
  ]
  // The general actions report under Sucesso, the onboarding screens under IsSucesso, hence the
  // two different checks.
  for (const { outputs } of replies) expect(outputs).toMatchObject({ Sucesso: false })
  // Sending from its own last screen fails as well, because this draft holds little beyond
  // contacts and one identity document, and filing refuses at the first thing that lacks.
  expect(await saveAt(contract.VrdaPasso6, Request, camila)).toMatchObject({ IsSucesso: false })
  expect(findRequest(person('Camila'), code).state).toBe('RASCUNHO')
})

test('once it is granted only the account comes in, with an X at its end', async () => {
  const code = ofState('Tiago', 'DEVOLVIDO')
  const request = findRequest(person('Tiago'), code)
  // The seed leaves out exactly this military proof, which is why the request was returned.
  // Putting it straight into the store makes the request complete enough to send.
  const proof = { type: 'QXCOMPMIL', document: addDocument(request.cpf, 'QXCOMPMIL', 'militar.pdf').id }
  updateRequest(request, { attachments: [...request.attachments, proof] })
  expect(
    await saveAt(contract.VrdaPasso6, (await loaded(code, tiago))({ QXCIENCIA: 'Sim' }), tiago),
  ).toMatchObject({ IsSucesso: true })
  // The decision comes with the next day, so moving the clock is what turns the sent request into
  // a granted one.
  setToday(inDays(1))
  const granted = findRequest(person('Tiago'), code)
  // Only papers from the managing unit carry "by". The term comes first because the granting rule
  // lists it first, and the account paper follows because the sample asks for the account later.
  expect(granted.attachments.filter(({ by }) => by).map(({ type }) => type)).toEqual(['TEPOS', 'QXDECABECTA'])

  const Arquivo = Buffer.from('%PDF-1.7').toString('base64')
  const attach = async (TipoDocumento: string) =>
    (
      await post(
        filing.AnexarDocumento,
        { CodigoRequerimento: code, TipoDocumento, Anexo: { Arquivo, filename: 'a.pdf', extensao: 'pdf' } },
        tiago,
      )
    ).outputs.Sucesso
  // After granting, the rules accept the account proof alone until the term is signed, so an
  // identity card is turned away.
  expect([await attach('QXRG'), await attach('QXCOMPCONTA')]).toEqual([false, true])

  // The e-mail is smuggled in on purpose: the save succeeds, but only the account may be taken
  // from it.
  const account = { QXBANCO: '901', QXAGENCIA: '0112-0', QXCONTA: '12345-X', QXEMAIL: 'outro@exemplo.com' }
  const Request = (await loaded(code, tiago, contract.CarregarDadosBancarios))(account)
  expect(await saveAt(contract.VrdaEnvioDadosBancarios, Request, tiago)).toMatchObject({ IsSucesso: true })
  const { metadata } = findRequest(person('Tiago'), code)
  expect(getValorItem(metadata, 'QXCONTA')).toBe('12345-X')
  expect(getValorItem(metadata, 'QXEMAIL')).toBe(getValorItem(granted.metadata, 'QXEMAIL'))

  // Whoever never heard that it arrived may correct it until the term is signed.
  const corrected = (await loaded(code, tiago, contract.CarregarDadosBancarios))({ QXCONTA: '54321-X' })
  expect(await saveAt(contract.VrdaEnvioDadosBancarios, corrected, tiago)).toMatchObject({ IsSucesso: true })
  expect(getValorItem(findRequest(person('Tiago'), code).metadata, 'QXCONTA')).toBe('54321-X')
})

test('a wrong term goes back with the reason, and another one follows', async () => {
  const CodigoRequerimento = String(ofState('Tiago', 'DEFERIDO'))
  const stands = async () =>
    (await post(contract.CarregarTermo, { CodigoRequerimento }, tiago)).outputs.SituacaoTermo
  const Anexo = { FileName: 'certidao.pdf', FileContent: Buffer.from('%PDF-1.7').toString('base64') }
  const give = async (Justificativa: string) =>
    (await post(contract.DevolverTermo, { CodigoRequerimento, Justificativa, Anexo }, tiago)).outputs.Sucesso
  // A reason of blanks counts as none, and the refused attempt must leave the term waiting for its
  // signature.
  expect([await give(' '), await stands()]).toEqual([false, 'assinar'])
  expect([await give('Meu nome está errado'), await stands()]).toEqual([true, 'devolvido'])
  const { attachments } = findRequest(person('Tiago'), CodigoRequerimento)
  // Exactly one, as the refused attempt before it must not have stored its file.
  expect(attachments.filter(({ type }) => type === 'QXERROTERMO')).toHaveLength(1)
  // The replacement term is there a day later. This also puts the request back to where the
  // signing test needs it.
  setToday(inDays(1))
  expect(await stands()).toBe('assinar')
})

test('a code signs one term, once, and for the person who asked', async () => {
  const CodigoRequerimento = String(ofState('Tiago', 'DEFERIDO'))
  const { outputs } = await post(contract.GetUrlAssinatura, { CodigoRequerimento }, tiago)
  // Answers the signing page as its form would. The redirect is not followed here, so its location
  // can be read for the code and the state.
  const reply = await app.request(outputs.Url, {
    method: 'POST',
    body: new URLSearchParams({ answer: 'sign' }),
  })
  // The location is a bare path, which URL cannot parse without a base.
  const { code, state } = Object.fromEntries(
    new URL(reply.headers.get('location')!, 'http://localhost').searchParams,
  )
  const come = async (given: object, who = tiago) =>
    (await post(contract.CarregarTermo, { CodigoRequerimento, ...given }, who)).outputs
  // The failing attempts come first because they must not use up the code: hasSigned forgets a
  // state only after person, request and code have matched.
  expect((await come({ code, state }, camila)).Sucesso).toBe(false)
  expect(await come({ code: 'outro', state })).toMatchObject({
    Sucesso: false,
    MensagemErro: 'Não foi possível confirmar a assinatura. Assine de novo.',
  })
  expect((await come({})).SituacaoTermo).toBe('assinar')
  expect((await come({ code, state })).SituacaoTermo).toBe('assinado')
  // Opening the same return address again finds the code spent, but the term is signed already and
  // stays so.
  expect((await come({ code, state })).SituacaoTermo).toBe('assinado')
})

test('the support staff alone read what has changed, and the last day counts whole', async () => {
  const paulo = await signIn('Paulo')
  // The clock has moved twice by one day, so two days back is when the first tests saved. Start
  // and end are the same day, which finds something only if the end day is included entirely.
  // Another setToday above would shift this.
  const filter = { CpfFiltro: person('Camila').cpf, DataInicioFiltro: inDays(-2), DataFimFiltro: inDays(-2) }
  const { Response } = (await post(BuscarLog, filter, paulo)).outputs
  expect(Response.map(({ Descricao }) => Descricao)).toContain('Alterou: Grupo sanguíneo')
  expect((await post(GetData, {}, camila)).outputs.IsAcessoPemitido).toBe(false)
  // Posted by hand, because the HTTP status itself is checked.
  expect(
    (await app.request(`/${BuscarLog.address}`, { method: 'POST', headers: camila, body: '{"inputs":{}}' }))
      .status,
  ).toBe(500)
})

test('withdrawing ends also a draft, with its reason', async () => {
  const CodigoRequerimento = String(ofState('Camila', 'RASCUNHO'))
  const withdraw = async (despacho: string) =>
    (
      await post(
        contract.VrdaDesistencia.uses(contract.DesistenciaPosse),
        { CodigoRequerimento, despacho },
        camila,
      )
    ).outputs
  // Blanks are no reason here either, and the draft has to survive this for the next call to
  // cancel it.
  expect((await withdraw(' ')).IsSucesso).toBe(false)
  expect((await withdraw('Vou morar <b>longe</b>')).IsSucesso).toBe(true)
  const { state, dispatches } = findRequest(person('Camila'), CodigoRequerimento)
  // The candidate's text is escaped before it is stored, so its bold tags stay readable characters
  // instead of becoming markup in the dispatch.
  expect([state, dispatches.at(-1)!.TextoDespacho]).toEqual([
    'CANCELADO',
    'Desistência da posse: Vou morar &lt;b&gt;longe&lt;/b&gt;',
  ])
})
