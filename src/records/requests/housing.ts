import { Bool, exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { AnexoAtestadoClassificacaoItemRec } from './files.ts'
import { CodigoDescricaoRec } from './lookups.ts'

/** Whether a person may use the housing allowance, and for which services. */
export const GetMoradiaPermissaoRestResponseRec = record({
  Cpf: LongInteger,
  PermissaoAcesso: Bool,
  Servico: list(Text),
})
export type GetMoradiaPermissaoRestResponseRec = Value<typeof GetMoradiaPermissaoRestResponseRec>

/** The document types of the housing allowance. */
export const GetMoradiaTipoRestResponseRec = record({ Tipos: list(AnexoAtestadoClassificacaoItemRec) })
export type GetMoradiaTipoRestResponseRec = Value<typeof GetMoradiaTipoRestResponseRec>

/** A place for a document of a housing request; without a code it still waits for it. */
export const MoradiaAnexoRec = exact({ MnemonicoTipoDocumento: Text, CodigoDocumento: Text })
export type MoradiaAnexoRec = Value<typeof MoradiaAnexoRec>

/** The kinds of housing request. */
export const GetMoradiaTipoProcessosResponseRec = record({ Processos: list(CodigoDescricaoRec) })
