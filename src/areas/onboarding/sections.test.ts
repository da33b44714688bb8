import { expect, test } from 'vitest'
import { AnexoItemRec } from '../../records/requests/files.ts'
import { ListaMetadadoRestDTOItemRec, MetadadoValorRestDTOItemRec } from '../../records/requests/request.ts'
import { documentosEm, SetMetadadosAnexos } from './documents.ts'
import { erroDoCep } from './fields.ts'
import { proximoDe } from './next.ts'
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

const anexo = (CodigoTemplateGed: string, CodigoDocumentoAnexo: string, TpResponsavel = '') =>
  AnexoItemRec({ CodigoTemplateGed, CodigoDocumentoAnexo, TpResponsavel })
const termo = anexo('TEPOS', '7', 'GST')
const declaracao = anexo('QXDECABECTA', '8', 'GST')

test.each([
  ['Em Análise', [], {}, 'aguardar'],
  ['EM ANALISE', [], {}, 'aguardar'],
  ['Em Rascunho', [], {}, 'preencher'],
  ['Deferido', [], {}, 'outroTermo'],
  ['Deferido', [termo], {}, 'termo'],
  ['Deferido', [termo, declaracao], {}, 'conta'],
  ['Deferido', [termo, declaracao], { QXBANCO: '901' }, 'termo'],
  ['Deferido', [termo, anexo('QXTEPOSASS', '9')], {}, 'pronto'],
  ['Em diligência', [termo], {}, 'acompanhar'],
  ['', [], {}, 'acompanhar'],
])('a request that is "%s" with %o and %o waits for "%s"', (situacao, anexos, valores, proximo) => {
  expect(proximoDe(situacao, { ...pedido(valores), anexos })).toBe(proximo)
})

test('a request names its documents, and finds them again where no list does', () => {
  const { metadados } = pedido({ QXRG: '3', QXIRPF: '4' })
  const listados = [anexo('QXRG', '5'), anexo('QXIRPF', '4'), termo]
  const codigos = (itens: typeof metadados) =>
    itens.map(({ Codigo, MetadadoValorRestDTO }) => [
      Codigo,
      ...MetadadoValorRestDTO.map(({ Valor }) => Valor),
    ])
  expect(codigos(SetMetadadosAnexos(metadados, listados))).toEqual([['QXRG', '5']])
  expect(codigos(SetMetadadosAnexos(metadados, [anexo('QXRG', '3')]))).toEqual([['QXIRPF']])
  expect(documentosEm(metadados, []).map(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo)).toEqual([
    '3',
    '4',
  ])
  expect(documentosEm(metadados, [anexo('QXRG', '3'), termo])).toHaveLength(3)
})
