import { deflateSync } from 'node:zlib'
import { PDFDocument } from '@cantoo/pdf-lib'
import { expect, test } from 'vitest'
import { CarregarFicha, JoinPDF } from '../../../src/areas/pay-papers/yearly/contract.ts'
import { ContrachequeResponseRec, FOLHA_13, FOLHA_MENSAL } from '../../../src/records/people/payslip.ts'
import { post, signIn } from '../../calls.ts'
import { sheet } from '../../filing/pdf.ts'
import { incomeOf } from './income.ts'
import './yearly.ts'

const line = (Nome: string, Valor: number, Tipo = '') => ({ Nome, Valor, Tipo })
const june = ContrachequeResponseRec({
  IdTipoFolha: FOLHA_MENSAL,
  Rendimentos: [
    line('Vencimento básico', 5000, 'Permanente'),
    line('Auxílio-alimentação', 1175, 'Indenização'),
    line('Adiantamento do 13º salário', 2500, 'Indenização'),
    line('Adiantamento de férias de 2027', 1600, 'Indenização'),
  ],
  Descontos: [line('Contribuição previdenciária', 500.1), line('Imposto de renda', 300.2)],
})
const december = ContrachequeResponseRec({
  IdTipoFolha: FOLHA_13,
  Rendimentos: [line('13º salário', 5000, 'Permanente')],
  Descontos: [
    line('Contribuição previdenciária', 500.1),
    line('Imposto de renda', 300.2),
    line('Adiantamento do 13º salário', 2500),
  ],
})

test.each([
  { paid: 'with its whole thirteenth salary', payslips: [june, december], thirteenth: 4199.7 },
  { paid: 'that ended after the advance', payslips: [june], thirteenth: 2500 },
])('a year $paid counts it once, and apart', ({ payslips, thirteenth }) => {
  const income = Object.fromEntries(incomeOf(payslips).map(({ Nome, Valor }) => [Nome, Valor]))
  expect(income).toMatchObject({
    'Rendimentos tributáveis': 5000,
    'Contribuição previdenciária oficial': 500.1,
    'Imposto sobre a renda retido na fonte': 300.2,
    'Rendimentos isentos e indenizações': 1175,
    '13º salário, tributado só na fonte': thirteenth,
  })
})

test('from 65 on, part of a pension is told apart from what is taxed', () => {
  const income = Object.fromEntries(incomeOf([june], 1903.98).map(({ Nome, Valor }) => [Nome, Valor]))
  expect(income).toMatchObject({
    'Rendimentos tributáveis': 3096.02,
    'Parte isenta a partir dos 65 anos': 1903.98,
  })
})

test('papers are joined, but nothing that is no PDF, whatever place on the server the app names', async () => {
  const inputs = (...files: string[]) => ({
    PDFFileList: files.map(FileContent => ({ FileName: 'a.pdf', FileContent })),
    TemporaryFilePath: '/etc/passwd',
  })
  const page = Buffer.from(await sheet('Comprovante', ['2026'])).toString('base64')
  const marina = await signIn('Marina')
  const { outputs } = await post(JoinPDF, inputs(page, page), marina)
  expect((await PDFDocument.load(outputs.JoinedFile)).getPageCount()).toBe(2)
  for (const files of [['AAAA'], [page, 'AAAA'], []])
    expect((await post(JoinPDF, inputs(...files), marina)).outputs).toEqual({
      JoinedFile: '',
      ErrorMessage: expect.stringContaining('juntar'),
    })
})

test('nobody waits for a small file that unpacks to a thousand times its size', async () => {
  const endless = deflateSync(Buffer.alloc(2 ** 28, ' '))
  const object = `<</Type /ObjStm /N 1 /First 8 /Filter /FlateDecode /Length ${endless.length}>>`
  const bytes = [
    Buffer.from(`%PDF-1.7\n1 0 obj\n${object}\nstream\n`),
    endless,
    Buffer.from('\nendstream\nendobj'),
  ]
  const FileContent = Buffer.concat(bytes).toString('base64')
  const marina = await signIn('Marina')
  let isJoining = true
  const joining = post(JoinPDF, { PDFFileList: [{ FileName: '', FileContent }] }, marina).finally(() => {
    isJoining = false
  })
  await post(CarregarFicha, {}, marina)
  expect(isJoining).toBe(true)
  expect((await joining).outputs.ErrorMessage).toContain('juntar')
})
