import { withLoad } from '../../../app/filing/contract.ts'
import { DependenteItemRec } from '../../../records/people/dependants.ts'
import { RequerimentoPreparacaoRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'

export const ComprovacaoDeMatriculaP1 = withLoad(
  screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP1', { CodigoRequerimentoInput: Text }),
  'GetRequerimento',
)
export const ComprovacaoDeMatriculaP2 = screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP2', {})
/** Those whose enrolment can be proven. */
export const GetDependentes = ComprovacaoDeMatriculaP2.dataAction('GetDependentes', {
  ...reply,
  Dependentes: list(DependenteItemRec),
})
export const ComprovacaoDeMatriculaP3 = withLoad(
  screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP3', {}),
  'GetDados',
)
export const ComprovacaoDeMatriculaP4 = withLoad(
  screen('ComprovacaoDeMatricula.ComprovacaoDeMatriculaP4', {}),
  'GetDados',
  { RequerimentoRest: RequerimentoPreparacaoRec },
)
