import { savingOf, sendingOf } from '../../../app/filing/server-draft.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { AnexoItemRec } from '../../../records/requests/files.ts'
import { hidden, own, reply, type Screen, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'
import { registration } from '../../personal/contract.ts'
import {
  AuxilioEmUsoRec,
  AuxilioTransporteRec,
  GetHabilitacaoServidorAuxilioTransporteRestResponsRec,
} from './records.ts'

export const SolicitarAuxilio = screen('AuxilioTransporte.SolicitarAuxilio', {})
export const Carregar = SolicitarAuxilio.dataAction('Carregar', {
  ...reply,
  Habilitacao: own(GetHabilitacaoServidorAuxilioTransporteRestResponsRec),
  Auxilio: AuxilioEmUsoRec,
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})

/** Tells whoever can't have the allowance why. */
export const MensagemRetornoAcaoMotivo = screen('AuxilioTransporte.MensagemRetornoAcaoMotivo', {
  Motivo: hidden(Text),
})

export const AuxilioEndereco = screen('AuxilioTransporte.AuxilioEndereco', {
  /** The person goes on with a draft, or changes what they receive. */
  IsMostrarMensagemRascunho: Bool,
  IsAlteracao: Bool,
  /** A request that came back. Without it the draft of the link in use is meant. */
  CodigoRequerimentoInput: Text,
})
export const AuxilioIda = screen('AuxilioTransporte.AuxilioIda', {})
export const AuxilioVolta = screen('AuxilioTransporte.AuxilioVolta', {})
export const AuxilioResumo = screen('AuxilioTransporte.AuxilioResumo', {})

const pedido = {
  ...reply,
  Pedido: AuxilioTransporteRec,
  Anexos: own(list(AnexoItemRec)),
  VinculoServidor: own(Text),
}
const carregarPasso = (tela: Screen) => tela.dataAction('GetDados', pedido)
export const GetDadosPessoaisFetch = AuxilioEndereco.dataAction('GetDadosPessoaisFetch', pedido)
export const GetDadosIda = carregarPasso(AuxilioIda)
/** The real server tells the rides alone: the draft stays as the step before has left it. */
export const GetDadosVolta = AuxilioVolta.dataAction('GetDados', {
  ...pedido,
  Pedido: own(AuxilioTransporteRec),
})
export const GetDadosResumo = carregarPasso(AuxilioResumo)

export const SalvarRequerimento = savingOf('SalvarAuxilioTransporte', AuxilioTransporteRec)
export const EnviarAuxilio = sendingOf(AuxilioResumo, 'EnviarAuxilioTransporte')

export const EnderecoResidencialAuxilioTransporte = screen(
  'AuxilioTransporte.EnderecoResidencialAuxilioTransporte',
  {},
)
export const CarregarEndereco = EnderecoResidencialAuxilioTransporte.dataAction(
  'GetDadosPessoaisFetch',
  registration,
)
