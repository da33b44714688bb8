import { LongInteger, record, Text, type Value } from '../../runtime/record.ts'

// Small records of the services behind the server.

export const SinalizacoItemRec = record({ Hint: Text, Tipo: Text })
export type SinalizacoItemRec = Value<typeof SinalizacoItemRec>

export const ClassificacaoDTORec = record({ id: LongInteger, descricao: Text })
export type ClassificacaoDTORec = Value<typeof ClassificacaoDTORec>

export const DadosComplementareItemRec = record({
  Descricao: Text,
  Fim: Text,
  Inicio: Text,
  Observacao: Text,
  Situacao: Text,
})
export type DadosComplementareItemRec = Value<typeof DadosComplementareItemRec>

export const Image_jpegRec = record({ File: Text, ContentType: Text, Type: Text })
export type Image_jpegRec = Value<typeof Image_jpegRec>

export {
  Passed as AnaliseBelmarnetRec,
  Passed as ConcessaoItemRec,
  Passed as DadosLocalizadoItemRec,
  Passed as FlagsSituacaoRec,
  Passed as GetConsultarConcessaoRestResponseRec,
  Passed as GetDadosDominioVResponseRec,
  Passed as GetListarPermissoesPorSituacaoFuncRegimeJuridRespoRec,
  Passed as GetPermissoesRestResponseRec,
  Passed as JustificativaItemRec,
  Passed as PostPesquisarAssociadosRequestRec,
  Passed as TokenRec,
} from '../../runtime/record.ts'
