import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'
import { GetBeneficioSaudeSuplementarResponseRec, ListaRegistroDependenteItemRec } from '../records.ts'
import { FormaAdesaoRec, GetListarPlanoSaudeEAssistidosRestResponseRec } from './records.ts'

const step = (name: string) => screen(`SaudeSuplementarOld.SaudeSuplementar${name}`, {})
const Solicitacoes = list(ListaRequerimentoRestDTOItemRec)
const Plano = GetListarPlanoSaudeEAssistidosRestResponseRec

export const SaudeSuplementar = step('')
export const GetDados = SaudeSuplementar.dataAction('GetDados', {
  ...reply,
  BeneficioSaude: GetBeneficioSaudeSuplementarResponseRec,
  Plano,
  Solicitacoes,
})

const formulario = {
  ...reply,
  Plano,
  FormasAdesao: list(FormaAdesaoRec),
  /** The names of those who have a contract with the government. */
  Operadoras: list(Text),
  /** The months in which a plan can begin, like "2027-01". */
  Meses: list(Text),
  Dependentes: list(ListaRegistroDependenteItemRec),
}
const primeiroPasso = {
  /** The request came back. */
  IsCorrecao: Bool,
  /** Says that a saved draft goes on. */
  IsMostrarMsgRascunho: Bool,
  CodigoRequerimentoInput: Text,
}

export const SaudeSuplementarAdesaoCheckRascunho = step('AdesaoCheckRascunho')
export const GetRascunhoAdesao = SaudeSuplementarAdesaoCheckRascunho.dataAction('GetDados', {
  ...reply,
  RequerimentoRascunho: PostGravaRequerimentoRequestRec,
  Solicitacoes,
})
export const SaudeSuplementarAdesaoPasso1 = screen(
  'SaudeSuplementarOld.SaudeSuplementarAdesaoPasso1',
  primeiroPasso,
)
export const GetDadosAdesao = SaudeSuplementarAdesaoPasso1.dataAction('GetDados', formulario)
export const SaudeSuplementarAdesaoPasso2 = step('AdesaoPasso2')
export const SaudeSuplementarAdesaoPasso3 = step('AdesaoPasso3')
export const SaudeSuplementarAdesaoPasso4 = step('AdesaoPasso4')

export const SaudeSuplementarAlteracaoCheckRascunho = step('AlteracaoCheckRascunho')
export const GetRascunhoAlteracao = SaudeSuplementarAlteracaoCheckRascunho.dataAction('GetDados', {
  ...reply,
  RequerimentoRascunho: PostGravaRequerimentoRequestRec,
  Solicitacoes,
})
export const SaudeSuplementarAlteracaoPasso1 = screen(
  'SaudeSuplementarOld.SaudeSuplementarAlteracaoPasso1',
  primeiroPasso,
)
export const GetDadosAlteracao = SaudeSuplementarAlteracaoPasso1.dataAction('GetDados', formulario)
export const SaudeSuplementarAlteracaoPasso2 = step('AlteracaoPasso2')
export const SaudeSuplementarAlteracaoPasso3 = step('AlteracaoPasso3')
export const SaudeSuplementarAlteracaoPasso4 = step('AlteracaoPasso4')

export const SaudeSuplementarEncerrar = screen('SaudeSuplementarOld.SaudeSuplementarEncerrar', {
  CodigoRequerimentoInput: Text,
})
export const GetDadosEncerrar = SaudeSuplementarEncerrar.dataAction('GetDados', { ...reply, Plano })
