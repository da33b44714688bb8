import { expect, test } from 'vitest'
import { CarteiraTrabalhoRec, OpcaoRemuneracaoRec, ValeAlimentacaoRefeicaoRec } from './functional-pay.ts'
import { DadosVacanciaRec } from './posts.ts'

test('functional data come under the names that the server gives them', () => {
  const day = '2020-01-31'
  expect(
    DadosVacanciaRec.read({ diplomaLegal: 'Portaria', dataVacancia: 'x', DataVacancia: day }),
  ).toMatchObject({ DiplomaLegal: 'Portaria', DataVacancia: day, FormaSaida: { Descricao: '' } })
  expect(OpcaoRemuneracaoRec.read({ dataFim: 'x', dataTerminio: day }).DataFim).toBe(day)
  expect(CarteiraTrabalhoRec.read({ uf: 'x', orgao: 'DF' }).Uf).toBe('DF')
  expect(ValeAlimentacaoRefeicaoRec.read({ dataTermino: day })).toMatchObject({
    DataTermino: day,
    DataTerminio: '',
  })
})
