import { Bool, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { AnexoAtestadoClassificacaoItemRec } from './files.ts'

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
