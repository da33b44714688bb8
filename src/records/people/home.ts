import { Bool, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** A self-service of the home: the screen that it opens, and whether and where it shows. */
export const AutoatendimentoRec = record({
  Id: Integer,
  ExibirHome: Bool,
  Permissao: Bool,
  OrdemExibicao: Integer,
  NomeTela: Text,
})
export type AutoatendimentoRec = Value<typeof AutoatendimentoRec>

export const PersonalizacaoAutoatendimentoRec = record({ Autoatendimentos: list(AutoatendimentoRec) })
export type PersonalizacaoAutoatendimentoRec = Value<typeof PersonalizacaoAutoatendimentoRec>

export const CorRacaRec = record({ Codigo: Text, Descricao: Text, Portabilidade: Bool })
export type CorRacaRec = Value<typeof CorRacaRec>

/** One part that a person has towards the public service, such as external user or candidate. */
export const PessoaPerfilRestRec = record({ Codigo: Text, Descricao: Text })
export type PessoaPerfilRestRec = Value<typeof PessoaPerfilRestRec>

/** A registration poll's question, and the answer to it. */
export const GetEnqueteCadastroServidorRec = record({ Codigo: LongInteger })
export const PutEnqueteCadastroServidorRec = record({
  codigoEnquete: LongInteger,
  opcaoSelecionada: LongInteger,
})
export type PutEnqueteCadastroServidorRec = Value<typeof PutEnqueteCadastroServidorRec>

export {
  Passed as AutoatendimentosRec,
  Passed as ExibirBannerPesquisaVozesRec,
  Passed as TipoBannerRec,
} from '../../runtime/record.ts'
