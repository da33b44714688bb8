import type { Row } from '../../../app/filing/rows.ts'
import { EnderecoRec, EstadoRec } from '../../../records/requests/places.ts'
import type { novoEndereco } from './request-rows.ts'

export type Linha = Row<keyof typeof novoEndereco.columns>

export const emLinha = (endereco: EnderecoRec): Linha => ({
  Cep: endereco.Cep,
  CodigoTipo: endereco.TipoLogradouro.Codigo,
  Tipo: endereco.TipoLogradouro.Descricao,
  Logradouro: endereco.Logradouro,
  Numero: endereco.Numero,
  Complemento: endereco.Complemento,
  Bairro: endereco.Bairro,
  CodigoMunicipio: endereco.Municipio.Codigo,
  Municipio: endereco.Municipio.Descricao,
  Estado: endereco.Estado.Sigla,
})
/** The address that a request holds in its parts. */
export const emEndereco = (linha?: Linha) =>
  linha
    ? EnderecoRec({
        Cep: linha.Cep,
        TipoLogradouro: { Codigo: linha.CodigoTipo, Descricao: linha.Tipo },
        Logradouro: linha.Logradouro,
        Numero: linha.Numero,
        Complemento: linha.Complemento,
        Bairro: linha.Bairro,
        Municipio: { Codigo: linha.CodigoMunicipio, Descricao: linha.Municipio },
        Estado: EstadoRec({ Sigla: linha.Estado }),
      })
    : EnderecoRec()
