import { Bool, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { BancoTalentosFuncoesRestRec } from '../people/units.ts'
import { CodigoDescricaoSimplesRec } from './lookups.ts'

export const UfRec = record({ Sigla: Text, Nome: Text, Codigo: LongInteger })
export type UfRec = Value<typeof UfRec>

export const Uf2Rec = record({ SiglaUf: Text })
export type Uf2Rec = Value<typeof Uf2Rec>

export const UfDTORec = record({ Id: Text, Nome: Text, CodigoIbge: LongInteger, Situacao: Bool })
export type UfDTORec = Value<typeof UfDTORec>

export const ufNascimentoRec = record({ sigla: Text, nome: Text })
export type ufNascimentoRec = Value<typeof ufNascimentoRec>

export const EstadoRec = record({ Sigla: Text, Nome: Text, Codigo: Text })
export type EstadoRec = Value<typeof EstadoRec>

export const EstadoSimplesRec = record({ Sigla: Text, Nome: Text })
export type EstadoSimplesRec = Value<typeof EstadoSimplesRec>

export {
  CodigoDescricaoSimplesRec as MunicipioRec,
  CodigoDescricaoSimplesRec as PaisRec,
  CodigoDescricaoSimplesRec as TipoLogradouroRec,
}

export const Municipio2Rec = record({ Codigo: Integer, Nome: Text, Uf: BancoTalentosFuncoesRestRec })
export type Municipio2Rec = Value<typeof Municipio2Rec>

export const Municipio3Rec = record({ CodigoMunicipio: LongInteger, Uf: Uf2Rec })
export type Municipio3Rec = Value<typeof Municipio3Rec>

export const MunicipioItemRec = record({
  Sigla: Text,
  Nome: Text,
  CodigoIBGE: LongInteger,
  CodigoBELMAR: LongInteger,
})
export type MunicipioItemRec = Value<typeof MunicipioItemRec>

/** A state with all its municipalities. */
export const Estado2Rec = record({
  Sigla: Text,
  Nome: Text,
  Codigo: Integer,
  Municipios: list(Municipio2Rec),
})
export type Estado2Rec = Value<typeof Estado2Rec>

export const EnderecoRec = record({
  Cep: Text,
  TipoLogradouro: CodigoDescricaoSimplesRec,
  Logradouro: Text,
  Numero: Text,
  Complemento: Text,
  Bairro: Text,
  Estado: EstadoRec,
  Municipio: CodigoDescricaoSimplesRec,
})
export type EnderecoRec = Value<typeof EnderecoRec>

/** An entry in a civil registry. */
export const CartorioRec = record({
  Nome: Text,
  Uf: EstadoRec,
  NumeroRegistro: Text,
  NumeroFolha: Text,
  NumeroLivro: Text,
})
export type CartorioRec = Value<typeof CartorioRec>

// Addresses and places of services that no screen reads.
export {
  Passed as Endereco2Rec,
  Passed as Endereco3Rec,
  Passed as EnderecoExternoRec,
  Passed as EnderecoLocalExternoRec,
  Passed as MunicipioDTORec,
  Passed as PostListarNacionaisResponseRec,
} from '../../runtime/record.ts'
