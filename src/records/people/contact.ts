import { Bool, record, Text, type Value } from '../../runtime/record.ts'

export const EmailRec = record({ Pessoal: Text, Institucional: Text, InstitucionalOpcional: Bool })
export type EmailRec = Value<typeof EmailRec>

export const TelefoneRec = record({ Ddd: Text, Numero: Text, Ddi: Text, Formatado: Text })
export type TelefoneRec = Value<typeof TelefoneRec>

export const ServidorContatoRec = record({ TelefoneCelular: TelefoneRec, TelefoneFixo: TelefoneRec })
export type ServidorContatoRec = Value<typeof ServidorContatoRec>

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
