import { savingOf, sendingOf } from '../../../app/filing/server-draft.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { AnexoItemRec } from '../../../records/requests/files.ts'
import { hidden, own, reply, type Screen, screen } from '../../../runtime/contract.ts'
import { Bool, type FieldsValue, list, Text } from '../../../runtime/record.ts'
import { registration } from '../../personal/contract.ts'
import {
  AuxilioEmUsoRec,
  AuxilioTransporteRec,
  GetHabilitacaoServidorAuxilioTransporteRestResponsRec,
  PercursoRec,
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
/** The real server tells the rides alone: what they belong to comes from the step before. */
const percursos = {
  ListaPercursosIdaRest: list(PercursoRec),
  ListaPercursosVoltaRest: list(PercursoRec),
}
export const GetDadosVolta = Object.assign(
  AuxilioVolta.dataAction('GetDados', { ...pedido, ...percursos, Pedido: own(AuxilioTransporteRec) }),
  {
    complete: ({ Pedido, ListaPercursosIdaRest, ListaPercursosVoltaRest }: Percorrido) =>
      Pedido.Id
        ? undefined
        : import('./from-ida.ts').then(({ pedidoCom }) =>
            pedidoCom({ ListaPercursosIdaRest, ListaPercursosVoltaRest }),
          ),
  },
)
interface Percorrido extends FieldsValue<typeof percursos> {
  Pedido: AuxilioTransporteRec
}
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
