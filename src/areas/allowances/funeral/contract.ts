import { withLoad } from '../../../app/filing/contract.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { CodigoDescricaoSimplesRec } from '../../../records/requests/lookups.ts'
import { action, reply, screen } from '../../../runtime/contract.ts'
import { Bool, exact, list, Text } from '../../../runtime/record.ts'
import { VerificarRelacionamento } from '../death/contract.ts'
import { ObitoRec } from '../death/records.ts'

export const AuxilioFuneral = screen('AuxilioFuneral.AuxilioFuneral', {})
export const CarregarSolicitacoes = AuxilioFuneral.dataAction('CarregarSolicitacoes', {
  ...reply,
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})

/** What the person has asked for already. */
export const ResponseCarregarAuxilioFuneralRec = exact({
  SituacaoRequerimento: Text,
  PossuiAuxilioAndamento: Bool,
})
const ConsultarServidorFalecido = action(
  'ConsultarServidorFalecido',
  { TokenJWT: Text, Cpf: Text },
  {
    ...reply,
    PodeSolicitar: Bool,
    AuxilioJaConcedido: Bool,
    /** Nobody has told of the death yet. */
    FaltaComunicar: Bool,
    /** Why it can't be asked for. */
    Motivo: Text,
    Auxilio: ResponseCarregarAuxilioFuneralRec,
    Nome: Text,
    /** The day on which the servant began: nobody died before. */
    Ingresso: Text,
    Obito: ObitoRec,
    /** The registrations, with what people call them. */
    Vinculos: list(CodigoDescricaoSimplesRec),
  },
)

export const AuxilioFuneralPasso1 = screen('AuxilioFuneral.AuxilioFuneralPasso1', {})
/** The death that the person has told of last, if its allowance waits to be claimed. */
export const CarregarComunicacao = AuxilioFuneralPasso1.dataAction('Carregar', { ...reply, Cpf: Text })
export const VerificarServidor = AuxilioFuneralPasso1.uses(ConsultarServidorFalecido)

export const AuxilioFuneralPasso2 = screen('AuxilioFuneral.AuxilioFuneralPasso2', {
  codigoRequerimentoInput: Text,
  isCorrecao: Bool,
})
export const Carregar = AuxilioFuneralPasso2.dataAction('Carregar', {
  ...reply,
  Relacionamentos: list(Text),
  Requerente: exact({ Cpf: Text, Nome: Text, Email: Text, Telefone: Text }),
})
export const CarregarServidor = AuxilioFuneralPasso2.uses(ConsultarServidorFalecido)
export const VerificarRelacionamentoFalecido = AuxilioFuneralPasso2.uses(VerificarRelacionamento)

export const AuxilioFuneralPasso3 = screen('AuxilioFuneral.AuxilioFuneralPasso3', {})
export const AuxilioFuneralPasso4 = withLoad(screen('AuxilioFuneral.AuxilioFuneralPasso4', {}), 'Carregar')
