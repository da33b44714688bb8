import { DependenteItemRec } from '../../../records/people/dependants.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'

export const ComprovacaoDeMatriculaP1 = screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP1', {
  CodigoRequerimentoInput: Text,
})
export const ComprovacaoDeMatriculaP2 = screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP2', {})
/** Those whose enrolment can be proven. */
export const GetDependentes = ComprovacaoDeMatriculaP2.dataAction('GetDependentes', {
  ...reply,
  Dependentes: list(DependenteItemRec),
})
export const ComprovacaoDeMatriculaP3 = screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP3', {})
export const ComprovacaoDeMatriculaP4 = screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP4', {})
