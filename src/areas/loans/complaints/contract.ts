import { action, reply, screen } from '../../../runtime/contract.ts'
import { Binary, Bool, LongInteger, list, Text } from '../../../runtime/record.ts'
import { ContratoConsignacaoRequestRec } from '../records.ts'
import {
  ConsignacaoRec,
  ConsignacaoRedigirTermoAnexoRec,
  codigoValidacaoRec,
  DetalheTermoRec,
  EncaminharTermoRec,
  GetConsignacaoTermosRestResponseRec,
  TermoReclamacaoRec,
} from './records.ts'

export const RedigirTermoReclamacaoInicio = screen('Consignacoes.RedigirTermoReclamacaoInicio', {
  isSearch: Bool,
  mesScreen: Text,
  anoScreen: Text,
})
/** What was deducted from the pay, in one month or ever. */
export const BuscarConsignacoes = RedigirTermoReclamacaoInicio.dataAction(
  'BuscarConsignacoes',
  { ...reply, Consignacoes: list(ConsignacaoRec) },
  { values: { isFiltered: Bool } },
)
/** The number of the term that is already under way for a consignation, if there is one. */
export const verificarTermoPendente = RedigirTermoReclamacaoInicio.serverAction(
  'verificarTermoPendente',
  { tokenJWT: Text, cpf: Text, itemConsignacao: ConsignacaoRec },
  { numeroTermo: Text },
)

export const RedigirTermoReclamacaoRegistrar = screen('Consignacoes.RedigirTermoReclamacaoRegistrar', {
  Cnpj: LongInteger,
  Numero: Text,
})
export const ObterTermoConsignacao = RedigirTermoReclamacaoRegistrar.dataAction('ObterTermoConsignacao', {
  itemConsignacao: ConsignacaoRec,
  termoReclamacao: TermoReclamacaoRec,
})
export const RegistrarTermo = RedigirTermoReclamacaoRegistrar.serverAction(
  'RegistrarTermo',
  {
    TokenJWT: Text,
    Contrato: ContratoConsignacaoRequestRec,
    Justificativa: Text,
    PraticasVedadas: list(LongInteger),
    Anexos: list(ConsignacaoRedigirTermoAnexoRec),
  },
  { ...reply, IdTermo: LongInteger },
)

export const RedigirTermoReclamacaoInformarCodigo = screen(
  'Consignacoes.RedigirTermoReclamacaoInformarCodigo',
  { IdTermo: LongInteger },
)
export const ConfirmarTermo = RedigirTermoReclamacaoInformarCodigo.serverAction(
  'ConfirmarTermo',
  { TokenJWT: Text, IdTermo: LongInteger, codigoValidacao: codigoValidacaoRec },
  reply,
)

const GetAnexoTermo = action(
  'GetAnexoTermo',
  { TokenJWT: Text, IdTermo: LongInteger, CodArquivo: Text },
  { ...reply, Arquivo: Binary },
)
export const ConsultarTermoReclamacao = screen('Consignacoes.ConsultarTermoReclamacao', {})
export const CarregarTermos = ConsultarTermoReclamacao.dataAction('Carregar', {
  Response: GetConsignacaoTermosRestResponseRec,
})
export const DetalheTermoReclamacao = screen('Consignacoes.DetalheTermoReclamacao', {
  IdTermo: LongInteger,
  IdInstanciaTarefa: Text,
})
export const CarregarTermo = DetalheTermoReclamacao.dataAction('Carregar', {
  Response: DetalheTermoRec,
  MensagemErro: Text,
})
export const AbrirAnexo = DetalheTermoReclamacao.uses(GetAnexoTermo)

export const PrestarEsclarecimentos = screen('Consignacoes.PrestarEsclarecimentos', {
  assinaturaFalsa: Text,
  IdInstanciaTarefa: Text,
  /** "PrestarEsclarecimento" or "Contestacao". */
  decisao: Text,
  IdTermo: LongInteger,
})
export const ResponderTermo = PrestarEsclarecimentos.serverAction(
  'ResponderTermo',
  {
    TokenJWT: Text,
    IdTermo: LongInteger,
    IdInstanciaTarefa: Text,
    decisao: Text,
    assinaturaFalsa: Bool,
    EncaminharTermo: EncaminharTermoRec,
    Anexos: list(ConsignacaoRedigirTermoAnexoRec),
  },
  reply,
)
