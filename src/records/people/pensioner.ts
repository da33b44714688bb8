import { Bool, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoDescricaoSimplesRec } from '../requests/lookups.ts'
import { EnderecoRec, ufNascimentoRec } from '../requests/places.ts'
import { documentoIdentificacaoRec, NaturalidadeRec, TituloEleitorRec } from './servant.ts'

// A pensioner's registration data, section by section, as `servant.ts` has a servant's.

export { EnderecoRec as EnderecoPensionistaRec }

export const DadosBasicoPensionistaRec = record({
  NomeMae: Text,
  NomePai: Text,
  Nacionalidade: CodigoDescricaoSimplesRec,
  Naturalidade: NaturalidadeRec,
  Sexo: Text,
  DataNascimento: Text,
  AnoChegadaBrasil: Text,
  PaisOrigem: CodigoDescricaoSimplesRec,
  nascidoExterior: Bool,
  ufNascimento: ufNascimentoRec,
})
export type DadosBasicoPensionistaRec = Value<typeof DadosBasicoPensionistaRec>

export const DocumentacaoPensionistaRec = record({
  TituloEleitor: TituloEleitorRec,
  documentoIdentificacao: documentoIdentificacaoRec,
})
export type DocumentacaoPensionistaRec = Value<typeof DocumentacaoPensionistaRec>

export const GetPensionistaRestResponseRec = record({
  DadosBasicos: DadosBasicoPensionistaRec,
  Documentacao: DocumentacaoPensionistaRec,
  Endereco: EnderecoRec,
})
export type GetPensionistaRestResponseRec = Value<typeof GetPensionistaRestResponseRec>
