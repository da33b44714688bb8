import { Bool, exact, LongInteger, list, record, starting, Text, type Value } from '../../runtime/record.ts'
import { AnexoAtestadoClassificacaoItemRec } from './files.ts'
import { CodigoDescricaoRec } from './lookups.ts'

/** Whether a person may use the housing allowance, and for which services. */
export const GetMoradiaPermissaoRestResponseRec = record({
  Cpf: LongInteger,
  PermissaoAcesso: Bool,
  Servico: list(Text),
})
export type GetMoradiaPermissaoRestResponseRec = Value<typeof GetMoradiaPermissaoRestResponseRec>
export const MoradiaPermissaoRec = record({ cpf: Text, permissao: list(Text) })

/** A place for a document of a housing request; without a code it still waits for it. */
export const MoradiaAnexoRec = exact({ MnemonicoTipoDocumento: Text, CodigoDocumento: Text })
export type MoradiaAnexoRec = Value<typeof MoradiaAnexoRec>
/** The types of document that its requests take. */
export const GetMoradiaTipoRestResponseRec = record({ Tipos: list(AnexoAtestadoClassificacaoItemRec) })

/** The kinds of request. */
export const GetMoradiaTipoProcessosResponseRec = record({ Processos: list(CodigoDescricaoRec) })

/** Why somebody of the household gets no reimbursement. */
export const OpcoesRecebimentoRec = exact({
  Opcao1: starting(
    Text,
    'É servidor público, mas não requereu / recebeu o ressarcimento pelo órgão em exercício',
  ),
  Opcao2: starting(Text, 'Não é servidor público'),
})
