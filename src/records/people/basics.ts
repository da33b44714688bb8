import { Bool, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoDescricaoSimplesRec } from '../requests/lookups.ts'
import { EstadoSimplesRec, ufNascimentoRec } from '../requests/places.ts'
import { Sexo } from '../words.ts'

// Who somebody is: parents, origin, birth. Dates are texts, as people type them.

export const NaturalidadeRec = record({ Estado: Text, Municipio: Text, Formatado: Text })
export type NaturalidadeRec = Value<typeof NaturalidadeRec>

/** What the personnel system holds of everybody. */
export const DadosBasicoRec = record({
  NomeSocial: Text,
  NomeMae: Text,
  NomePai: Text,
  Nacionalidade: CodigoDescricaoSimplesRec,
  Naturalidade: NaturalidadeRec,
  Sexo,
  DataNascimento: Text,
  AnoChegadaBrasil: Text,
  PaisOrigem: CodigoDescricaoSimplesRec,
  nascidoExterior: Bool,
  EstadoCivil: CodigoDescricaoSimplesRec,
})
export type DadosBasicoRec = Value<typeof DadosBasicoRec>

export const DadosBasicoServidorRec = record({
  ...DadosBasicoRec.fields,
  UfNascimento: EstadoSimplesRec,
  DeficienciaFisica: CodigoDescricaoSimplesRec,
  Escolaridade: CodigoDescricaoSimplesRec,
  Titulacao: CodigoDescricaoSimplesRec,
})
export type DadosBasicoServidorRec = Value<typeof DadosBasicoServidorRec>
export const DadosBasicoPensionistaRec = record({ ...DadosBasicoRec.fields, ufNascimento: ufNascimentoRec })
export type DadosBasicoPensionistaRec = Value<typeof DadosBasicoPensionistaRec>
