import { Binary, Bool, list, record, Text, type Value } from '../../runtime/record.ts'
import { QrCodeRec } from '../requests/files.ts'
import { NomeValorItemRec } from '../requests/lookups.ts'

/** A new photo for the ID cards. */
export const PostFotoCarteiraFuncionalRequestRec = record({ File: Binary, Type: Text })
export type PostFotoCarteiraFuncionalRequestRec = Value<typeof PostFotoCarteiraFuncionalRequestRec>

/** Whether somebody has ID cards here. */
export const CarteiraFuncionalPermissaoRestRec = record({ PodeAcessar: Bool })
/** An agency's logo, as text and as a file. */
export const GetLogoOrgaoRestResponseRec = record(
  { BytesBase64: Text, Formato: Text, NomeArquivo: Text, Binary },
  { Binary: 'Binary' },
)

/** The digital ID card. */
export const CarteiraFuncionalRestRec = record({
  Nome: Text,
  Cpf: Text,
  Matricula: Text,
  Cargo: Text,
  Funcao: Text,
  Orgao: Text,
  Situacao: Text,
  /** ISO dates. */
  DataNascimento: Text,
  DataIngresso: Text,
  DocumentoIdentificacao: Text,
  Filiacao: list(Text),
  /** What some careers add, such as a registration with a professional council. */
  DadosComplementares: list(NomeValorItemRec),
  QrCode: QrCodeRec,
})
export type CarteiraFuncionalRestRec = Value<typeof CarteiraFuncionalRestRec>

/** A text in both languages of the special card. */
const Bilingue = record({ Portugues: Text, Ingles: Text })
/** The special ID card, with the rights that it grants. */
export const GetCarteiraEspecialRestResponseRec = record({
  Nome: Text,
  Cpf: Text,
  Matricula: Text,
  Orgao: Text,
  Cargo: Bilingue,
  DocumentoIdentificacao: Text,
  /** ISO dates. */
  DataNascimento: Text,
  DataEmissao: Text,
  PorteArma: Bool,
  Prerrogativas: list(Bilingue),
})
export type GetCarteiraEspecialRestResponseRec = Value<typeof GetCarteiraEspecialRestResponseRec>

/** Whether the administration may read the person's income-tax return: "S", "N", or nothing while they haven't said. */
export const GetConsultaAutorizacaoAcessoIRPFResponseRec = record({ Autorizacao: Text, DataResposta: Text })
export type GetConsultaAutorizacaoAcessoIRPFResponseRec = Value<
  typeof GetConsultaAutorizacaoAcessoIRPFResponseRec
>
