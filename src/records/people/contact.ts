import { Bool, exact, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

export const EmailRec = record({ Pessoal: Text, Institucional: Text, InstitucionalOpcional: Bool })
export type EmailRec = Value<typeof EmailRec>

export const TelefoneRec = record({ Ddd: Text, Numero: Text, Ddi: Text, Formatado: Text })
export type TelefoneRec = Value<typeof TelefoneRec>

export const ServidorContatoRec = record({ TelefoneCelular: TelefoneRec, TelefoneFixo: TelefoneRec })
export type ServidorContatoRec = Value<typeof ServidorContatoRec>

// Entries of the people service. Numbers lose their leading zeros; `TelefoneRec` keeps them.

export const PessoaEmailDTORec = record({ id: LongInteger, email: Text, dataCadastro: Text })
export type PessoaEmailDTORec = Value<typeof PessoaEmailDTORec>

export const PessoaTelefoneDTORec = record({
  id: LongInteger,
  ddd: LongInteger,
  telefone: LongInteger,
  tipo: Text,
  dataCadastro: Text,
})
export type PessoaTelefoneDTORec = Value<typeof PessoaTelefoneDTORec>

// A change of e-mail, which waits until a face has been approved.

export const DadosAlteracaoEmailItemRec = record({ Anterior: Text, Novo: Text })
export type DadosAlteracaoEmailItemRec = Value<typeof DadosAlteracaoEmailItemRec>

/** Only the address that changes is filled in. */
export const DadosAlteracaoEmailRec = record({
  Pessoal: DadosAlteracaoEmailItemRec,
  Institucional: DadosAlteracaoEmailItemRec,
})
export type DadosAlteracaoEmailRec = Value<typeof DadosAlteracaoEmailRec>

export const ServidorEmailRec = record({ DadosAlteracaoEmail: DadosAlteracaoEmailRec })
export type ServidorEmailRec = Value<typeof ServidorEmailRec>

export const ResponseValidacaoEmailRec = record({ Valido: Bool, Mensagem: Text })
export type ResponseValidacaoEmailRec = Value<typeof ResponseValidacaoEmailRec>

/** The picture of a face, as Base64 text. */
export const BiometriaFaceEmailRestRec = record({ Imagem: Text, MimeType: Text })
export type BiometriaFaceEmailRestRec = Value<typeof BiometriaFaceEmailRestRec>

export const EmailServidorContatoBooleanBooleanRecord = exact({
  Email: EmailRec,
  ServidorContato: ServidorContatoRec,
  IsOrigemValidacaoCadastral: Bool,
  IsOrigemInconsistenciaCadastral: Bool,
})
