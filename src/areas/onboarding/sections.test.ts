import { expect, test } from 'vitest'
import { ListaMetadadoRestDTOItemRec, MetadadoValorRestDTOItemRec } from '../../records/requests/request.ts'
import { erroDoCep } from './fields.ts'
import { nomeDoTermo } from './papers.ts'
import { documentosQueFaltam, errosDe, secoesDe, secoesEnviadas } from './progress.ts'

const pedido = (valores: Record<string, string>, anexos: string[] = []) => ({
  metadados: Object.entries(valores).map(([Codigo, Valor]) =>
    ListaMetadadoRestDTOItemRec({ Codigo, MetadadoValorRestDTO: [MetadadoValorRestDTOItemRec({ Valor })] }),
  ),
  anexos: anexos.map(CodigoTemplateGed => ({ CodigoTemplateGed, CodigoDocumentoAnexo: '1' })),
})
const chaves = (passo: number, valores: Record<string, string>) =>
  secoesDe(passo, pedido(valores)).map(({ chave }) => chave)

test.each([
  [
    'a man who was born here',
    { QXSEXO: 'Masculino', QXINDNAC: 'Brasileiro' },
    ['tituloEleitor', 'comprovanteMilitar'],
  ],
  ['a man of whom nobody knows it yet', { QXSEXO: 'masculino' }, ['tituloEleitor', 'comprovanteMilitar']],
  ['a woman who was born here', { QXSEXO: 'Feminino', QXINDNAC: 'Brasileiro' }, ['tituloEleitor']],
  ['a foreign man', { QXSEXO: 'Masculino', QXINDNAC: 'Estrangeiro' }, []],
])('%s is asked for what concerns them', (_, valores, esperadas) => {
  expect(chaves(3, valores).slice(2)).toEqual(esperadas)
})

test('who opens an account later is not asked for it before', () => {
  expect(chaves(4, {})).toContain('dadosBancarios')
  expect(chaves(4, { QXCONTADEPOIS: 'Sim' })).not.toContain('dadosBancarios')
})

test('what came after the request is told with what was sent in it', () => {
  const enviadas = (valores: Record<string, string>, anexos?: string[]) =>
    secoesEnviadas(pedido({ QXCONTADEPOIS: 'Sim', ...valores }, anexos)).map(({ chave }) => chave)
  expect(enviadas({})).toEqual(expect.not.arrayContaining(['dadosBancarios', 'termo']))
  expect(enviadas({ QXBANCO: '901', QXCONTA: '12345-X' }, ['QXTEPOSASS']).slice(-2)).toEqual([
    'dadosBancarios',
    'termo',
  ])
})

test.each([
  ['1992', /entre 1993 e/],
  ['1993', undefined],
  ['2999', /entre 1993 e/],
  ['', /obrigatório/],
])('who was born in 1993 came in "%s"', (QXANOCHEG, erro) => {
  const valores = { DTNASCI: '19/05/1993', QXNASCEXT: 'Sim', QXPAISORIG: 'Portugal', QXINDNAC: 'Estrangeiro' }
  const { QXANOCHEG: dito } = errosDe(
    secoesDe(1, pedido({})).find(({ chave }) => chave === 'nacionalidade')!,
    pedido({ ...valores, QXANOCHEG }),
  )
  if (erro) expect(dito).toMatch(erro)
  else expect(dito).toBeUndefined()
})

test('a marriage and a union wait for their proofs', () => {
  const [, estadoCivil] = secoesDe(4, pedido({}))
  const faltam = (valores: Record<string, string>, anexos?: string[]) =>
    documentosQueFaltam(estadoCivil!, pedido(valores, anexos))
  expect(faltam({ QXESTCIVIL: 'Casado(a)' })).toEqual(['Certidão de casamento'])
  expect(faltam({ QXESTCIVIL: 'Solteiro(a)', QXUNIAO: 'Sim' })).toEqual(['Declaração de união estável'])
  expect(faltam({ QXESTCIVIL: 'Casado(a)' }, ['QXCERTCAS'])).toEqual([])
})

test.each([
  ['', 'Campo obrigatório'],
  ['70.00', 'CEP com formato inválido'],
  ['70.297-400', ''],
  ['70.297-4000', 'CEP com formato inválido'],
])('the postal code "%s": "%s"', (cep, erro) => expect(erroDoCep(cep)).toBe(erro))

test.each([
  ['attachment; filename=Termo: posse.html', 'Termo posse.pdf'],
  ['Termo.HTML', 'Termo.HTML'],
  [`x=${'a'.repeat(98)}.html`, `${'a'.repeat(98)}.h`],
])('the term that comes as "%s" is saved as "%s"', (veio, nome) => expect(nomeDoTermo(veio)).toBe(nome))
