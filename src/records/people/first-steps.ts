import { Bool, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { AutoatendimentoRec } from './home.ts'

// What the home needs only once it shows.

export const PersonalizacaoAutoatendimentoRec = record({ Autoatendimentos: list(AutoatendimentoRec) })
export type PersonalizacaoAutoatendimentoRec = Value<typeof PersonalizacaoAutoatendimentoRec>

export const CorRacaRec = record({ Codigo: Text, Descricao: Text, Portabilidade: Bool })
export type CorRacaRec = Value<typeof CorRacaRec>

/** A registration poll's question, and the answer to it. */
export const GetEnqueteCadastroServidorRec = record({
  Codigo: LongInteger,
  Pergunta: Text,
  Opcoes: list(record({ Codigo: LongInteger, Descricao: Text })),
})
export const PutEnqueteCadastroServidorRec = record({
  codigoEnquete: LongInteger,
  opcaoSelecionada: LongInteger,
})
export type PutEnqueteCadastroServidorRec = Value<typeof PutEnqueteCadastroServidorRec>

export { Passed as ExibirBannerPesquisaVozesRec } from '../../runtime/record.ts'
