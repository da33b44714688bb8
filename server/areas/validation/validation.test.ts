import { expect, test } from 'vitest'
import { UsarVinculo } from '../../../src/app/links/link-facts.ts'
import { wizards } from '../../../src/areas/validation/contract.ts'
import * as wrong from '../../../src/areas/validation/inconsistencies/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { cadastroOf, changeCadastro } from '../../people/cadastro.ts'
import { inconsistenciesOf } from '../../people/inconsistencies.ts'
import { plantSeeds } from '../../runtime/store.ts'
import './inconsistencies.ts'
import './wizard.ts'

plantSeeds()
const { CarregarAcoes, passos } = wizards.servidor
const step = async (headers: object) =>
  (await post(CarregarAcoes, {}, headers as Record<string, string>)).outputs.PassoAtual

test('each step leads on from itself, none is left out, and looking back loses nothing', async () => {
  const marina = await signIn('Marina')
  const done = async (at: number, inputs = {}) =>
    (await post(passos[at - 1]!.Atualizar, inputs, marina)).outputs
  expect((await done(3)).MensagemErro).toBe('Confira antes a etapa 1.')
  for (const at of [1, 2, 1]) expect((await done(at)).Sucesso).toBe(true)
  expect(await step(marina)).toBe(3)
  await done(2, { IsContinuarDepois: true })
  expect(await step(marina)).toBe(3)
  // The link is the session's own, whatever the app says.
  await done(3, { GrMatricula: person('Paulo').links[0]!.registration })
  expect([await step(marina), await step(await signIn('Paulo'))]).toEqual([4, 2])
  expect((await post(wizards.pensionista.passos[0]!.Carregar, {}, marina)).outputs.Sucesso).toBe(false)
})

test('a conclusion whose answer got lost can be asked for again', async () => {
  const rafael = await signIn('Rafael')
  const { passos } = wizards.estagiario
  for (const { Atualizar } of passos.slice(0, -1)) await post(Atualizar, {}, rafael)
  const conclude = async () => (await post(passos.at(-1)!.Atualizar, { IsConcluir: true }, rafael)).outputs
  const first = await conclude()
  expect(first.Sucesso).toBe(true)
  expect(await conclude()).toEqual(first)
})

test('whoever corrects what is wrong is rid of it, and nothing else changes', async () => {
  const lucia = await signIn('Lúcia')
  const before = cadastroOf(person('Lúcia'))
  const found = async () => (await post(wrong.CarregaInconsistencias, {}, lucia)).outputs.Inconsistencias
  expect(await found()).toEqual([
    { fieldName: 'tituloEleitor', message: 'Título de eleitor não informado ou inválido' },
  ])
  const send = (DataEmissao: string) =>
    post(
      wrong.CorrigirInconsistencias,
      { Campos: ['tituloEleitor'], TituloEleitor: { ...before.TituloEleitor, DataEmissao } },
      lucia,
    )
  expect((await send('')).outputs.MensagemErro).toBe('Informe a data de emissão.')
  await send('03/05/1984')
  expect(await found()).toEqual([])
  expect(cadastroOf(person('Lúcia'))).toEqual({
    ...before,
    TituloEleitor: { ...before.TituloEleitor, DataEmissao: '1984-05-03' },
  })
  const { Variaveis } = (await post(UsarVinculo, {}, lucia)).outputs
  expect(Variaveis.map(({ TemInconsitenciaCadastral }) => TemInconsitenciaCadastral)).toEqual([false, false])
})

test('nobody is asked for a paper that they can not have', async () => {
  const sergio = person('Sérgio')
  const { Nacionalidade, TituloEleitor } = cadastroOf(sergio)
  changeCadastro(sergio, { TituloEleitor: { ...TituloEleitor, Numero: '', DataEmissao: '' } })
  const found = () => inconsistenciesOf(sergio, sergio.links[0]).map(({ fieldName }) => fieldName)
  expect(found()).toContain('tituloEleitor')
  changeCadastro(sergio, { Nacionalidade: { ...Nacionalidade, Codigo: '3' } })
  expect(found()).not.toContain('tituloEleitor')
})
