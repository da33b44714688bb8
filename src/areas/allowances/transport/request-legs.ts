import { rows } from '../../../app/filing/rows.ts'

const percurso = (nome: string, sentido: string) =>
  rows(nome, {
    Modalidade: [`QXMOD${sentido}`, 'Transporte'],
    NumeroLinha: [`QXLIN${sentido}`, 'Linha'],
    Tarifa: [`QXTAR${sentido}`, 'Tarifa'],
    Justificativa: [`QXJUS${sentido}`, 'Justificativa'],
  })
export const ida = percurso('Ida', 'IDA')
export const volta = percurso('Volta', 'VOL')
