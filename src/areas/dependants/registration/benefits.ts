import { rows } from '../../../app/filing/rows.ts'

/** The benefits asked for a dependant, each under one registration. */
export const beneficiosPedidos = rows('Benefício', {
  Codigo: ['QXCODBENDEP'],
  Vinculo: ['QXVINBENDEP'],
  Descricao: ['QXDSBENDEP'],
})
