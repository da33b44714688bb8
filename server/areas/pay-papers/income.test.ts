import { expect, test } from 'vitest'
import { JoinPDF } from '../../../src/areas/pay-papers/yearly/contract.ts'
import { ContrachequeResponseRec, FOLHA_13, FOLHA_MENSAL } from '../../../src/records/people/payslip.ts'
import { post, signIn } from '../../calls.ts'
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
  Rendimentos: [line('Gratificação natalina', 5000, 'Permanente')],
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

test('what is no PDF is joined to nothing, whatever place on the server the app names', async () => {
  const inputs = {
    PDFFileList: [{ FileName: 'a.pdf', FileContent: 'AAAA' }],
    TemporaryFilePath: '/etc/passwd',
  }
  const { outputs } = await post(JoinPDF, inputs, await signIn('Marina'))
  expect(outputs).toEqual({ JoinedFile: '', ErrorMessage: expect.stringContaining('juntar') })
})
