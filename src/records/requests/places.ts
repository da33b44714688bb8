import { Bool, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { BancoTalentosFuncoesRestRec } from '../people/units.ts'
import { CodigoDescricaoSimplesRec } from './lookups.ts'

export const ufNascimentoRec = record({ sigla: Text, nome: Text })
export type ufNascimentoRec = Value<typeof ufNascimentoRec>

export const EstadoRec = record({ Sigla: Text, Nome: Text, Codigo: Text })
export type EstadoRec = Value<typeof EstadoRec>

export const EstadoSimplesRec = record({ Sigla: Text, Nome: Text })
export type EstadoSimplesRec = Value<typeof EstadoSimplesRec>

// The same state in other services.
export const UfRec = record({ Sigla: Text, Nome: Text, Codigo: LongInteger })
export const Uf2Rec = record({ SiglaUf: Text })
export const UfDTORec = record({ Id: Text, Nome: Text, CodigoIbge: LongInteger, Situacao: Bool })

export {
  CodigoDescricaoSimplesRec as MunicipioRec,
  CodigoDescricaoSimplesRec as PaisRec,
  CodigoDescricaoSimplesRec as TipoLogradouroRec,
}

export const Municipio2Rec = record({ Codigo: Integer, Nome: Text, Uf: BancoTalentosFuncoesRestRec })
export type Municipio2Rec = Value<typeof Municipio2Rec>

export const Municipio3Rec = record({ CodigoMunicipio: LongInteger, Uf: Uf2Rec })
export const MunicipioItemRec = record({
  /** Its state's. */
  Sigla: Text,
  Nome: Text,
  CodigoIBGE: LongInteger,
  CodigoBELMAR: LongInteger,
})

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
