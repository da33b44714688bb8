import { begun, withBegun } from '../../../app/filing/starts.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text } from '../../../runtime/record.ts'

const step = (name: string) => screen(`SaudeSuplementarOld.SaudeSuplementar${name}`, {})

/** It shows the same plan as the newer one, and asks there. */
export const SaudeSuplementar = step('')

const rascunho = {
  ...reply,
  RequerimentoRascunho: PostGravaRequerimentoRequestRec,
  Solicitacoes: begun,
}
const primeiroPasso = {
  /** The request came back. */
  IsCorrecao: Bool,
  /** Says that a saved draft goes on. */
  IsMostrarMsgRascunho: Bool,
  CodigoRequerimentoInput: Text,
}

export const SaudeSuplementarAdesaoCheckRascunho = step('AdesaoCheckRascunho')
export const GetRascunhoAdesao = withBegun(
  SaudeSuplementarAdesaoCheckRascunho.dataAction('GetDados', rascunho),
  ['QXADEPLSAU'],
)
export const SaudeSuplementarAdesaoPasso1 = screen(
  'SaudeSuplementarOld.SaudeSuplementarAdesaoPasso1',
  primeiroPasso,
)
export const GetDadosAdesao = SaudeSuplementarAdesaoPasso1.dataAction('GetDados', reply)
export const SaudeSuplementarAdesaoPasso2 = step('AdesaoPasso2')
export const SaudeSuplementarAdesaoPasso3 = step('AdesaoPasso3')
export const SaudeSuplementarAdesaoPasso4 = step('AdesaoPasso4')

export const SaudeSuplementarAlteracaoCheckRascunho = step('AlteracaoCheckRascunho')
export const GetRascunhoAlteracao = withBegun(
  SaudeSuplementarAlteracaoCheckRascunho.dataAction('GetDados', rascunho),
  ['QXALTPLSAU'],
)
export const SaudeSuplementarAlteracaoPasso1 = screen(
  'SaudeSuplementarOld.SaudeSuplementarAlteracaoPasso1',
  primeiroPasso,
)
export const GetDadosAlteracao = SaudeSuplementarAlteracaoPasso1.dataAction('GetDados', reply)
export const SaudeSuplementarAlteracaoPasso2 = step('AlteracaoPasso2')
export const SaudeSuplementarAlteracaoPasso3 = step('AlteracaoPasso3')
export const SaudeSuplementarAlteracaoPasso4 = step('AlteracaoPasso4')

export const SaudeSuplementarEncerrar = screen('SaudeSuplementarOld.SaudeSuplementarEncerrar', {
  CodigoRequerimentoInput: Text,
})
export const GetDadosEncerrar = SaudeSuplementarEncerrar.dataAction('GetDados', reply)
