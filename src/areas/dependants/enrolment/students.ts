import { rows } from '../../../app/filing/rows.ts'

/** The dependants whose enrolment a request proves, each with two documents. */
export const beneficiarios = rows('Dependente', {
  Cpf: ['QXCPFDEP'],
  Nome: ['QXNOMDEP', 'Nome'],
  CodigoAnexoCOMADEE: ['QXANECOMADEE', 'Comprovante de matrícula', 'document'],
  CodigoAnexoCODEEC: ['QXANECODEEC', 'Comprovante de dependência econômica', 'document'],
})

export const MAXIMO_FINALIDADE = 80
