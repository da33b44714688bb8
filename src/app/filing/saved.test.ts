import { expect, test } from 'vitest'
import { GetRequerimentoPesquisarDetalheResponseRec as Detail } from '../../records/requests/filed.ts'
import { PostGravaRequerimentoRequestRec, RequerimentoPreparacaoRec } from '../../records/requests/request.ts'
import { begunIn } from './begun.ts'
import { openIn, savedIn } from './saved.ts'

const metadadoRestDTO = [{ codigo: 'TELFON', metadadoValorRestDTO: [{ valor: '61 3333-0000' }] }]
const requerimentoGravarRestDTO = { codigoRequerimento: 48201, codigoTemplateGed: 'AJUCUS', metadadoRestDTO }
const anexos = [{ codigoTemplateGed: 'CEOBI', codigoDocumentoAnexo: '7' }]
const detail = (more: object) =>
  Detail.read({
    servicoDetalharRequerimentoDTO: {
      requerimentoDetalheRestDTO: { codigoRequerimento: 48201, anexos, ...more },
    },
  } as never)
const requerimento = { codigoTemplateGed: 'AJUCUS', estado: 'DEVOLVIDO', vinculoServidor: '1700' }
const saved = PostGravaRequerimentoRequestRec.read({ requerimentoGravarRestDTO } as never)

test.each([
  ['to be saved, under any name', { MensagemErro: '', RequerimentoRascunhoCDEPE: saved }],
  [
    'as prepared',
    { RequerimentoRest: RequerimentoPreparacaoRec({ Preparacao: true, PostGravaRequerimento: saved }) },
  ],
  ['as its detail', { Response: detail({ metadadoRestDTO, requerimento }) }],
])('a load brings the request %s', (_, outputs) => {
  const { request } = openIn(outputs)
  expect(request).toMatchObject({ CodigoRequerimento: 48201, CodigoTemplateGed: 'AJUCUS' })
  expect(request?.MetadadoRestDTO[0]).toMatchObject({ Codigo: 'TELFON' })
})

test('a detail without its content brings the documents alone', () => {
  const { request, documents } = savedIn({ Response: detail({}) })
  expect(request).toBeUndefined()
  expect(documents).toMatchObject([{ CodigoTemplateGed: 'CEOBI' }])
})

test('a request that nobody has saved is none, and one that was sent tells its state alone', () => {
  expect(savedIn({ RequerimentoRascunho: PostGravaRequerimentoRequestRec() }).request).toBeUndefined()
  expect(openIn({ RequerimentoRascunho: saved, Estado: 'EM_ANALISE' })).not.toHaveProperty('request')
})

const kinds = { QXPAGSUB: { name: 'Pagamento de substituição' } } as never
test.each([
  ['whole', { RequerimentoRascunho: saved }, 'RASCUNHO', 'AJUCUS'],
  ['by its code', { RascunhoCodigo: '48201', TemPreparacao: false }, 'RASCUNHO', 'QXPAGSUB'],
  ['prepared, by its code', { RascunhoCodigo: '48201', TemPreparacao: true }, 'EM_PREPARACAO', 'QXPAGSUB'],
])('a start finds the draft that its load tells %s', (_, outputs, Estado, CodigoTemplateGed) => {
  const item = { CodigoRequerimento: 48201, Estado, CodigoTemplateGed }
  expect(begunIn(outputs, kinds)).toMatchObject([item])
  // In a list it stands but once.
  const [listed] = begunIn(outputs, kinds)
  expect(begunIn({ ...outputs, Solicitacoes: [listed!] }, kinds)).toEqual([listed])
})

test.each([
  {},
  { RascunhoCodigo: '' },
  { RascunhoCodigo: '0' },
  { RequerimentoRascunho: PostGravaRequerimentoRequestRec() },
])('where nothing was begun, there is no draft: %o', outputs => {
  expect(begunIn(outputs, kinds)).toEqual([])
})
