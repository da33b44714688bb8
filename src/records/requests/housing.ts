import { Bool, exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** Whether a person may use the housing allowance, and for which services. */
export const GetMoradiaPermissaoRestResponseRec = record({
  Cpf: LongInteger,
  PermissaoAcesso: Bool,
  Servico: list(Text),
})
export type GetMoradiaPermissaoRestResponseRec = Value<typeof GetMoradiaPermissaoRestResponseRec>

/** A place for a document of a housing request; without a code it still waits for it. */
export const MoradiaAnexoRec = exact({ MnemonicoTipoDocumento: Text, CodigoDocumento: Text })
export type MoradiaAnexoRec = Value<typeof MoradiaAnexoRec>
