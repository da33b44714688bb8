import type { EnderecoRec } from '../../records/requests/places.ts'
import { FormatarCEP } from '../text/masks.ts'
import { digitsOf } from '../text/text.ts'
import { needed } from '../text/validation.ts'

/** What is wrong with an address: the app says it at the fields, and the server refuses the same. */
export const problemasDoEndereco = ({ Cep, Logradouro, Bairro, Estado, Municipio }: EnderecoRec) => ({
  Cep: digitsOf(Cep).length === 8 ? '' : 'Informe os 8 números do CEP.',
  Logradouro: needed(Logradouro, 'Informe a rua.'),
  Bairro: needed(Bairro, 'Informe o bairro.'),
  Estado: needed(Estado.Sigla, 'Escolha o estado.'),
  Municipio: needed(Municipio.Descricao, 'Escolha a cidade.'),
})

const joined = (parts: string[], by = ', ') => parts.filter(Boolean).join(by)
/** An address in the two lines of an envelope. */
export const enderecoEm = (endereco: EnderecoRec) => ({
  rua: joined([
    joined([endereco.TipoLogradouro.Descricao, endereco.Logradouro], ' '),
    endereco.Numero,
    endereco.Complemento,
  ]),
  lugar: joined([
    endereco.Bairro,
    joined([endereco.Municipio.Descricao, endereco.Estado.Sigla], '/'),
    endereco.Cep && `CEP ${FormatarCEP(endereco.Cep)}`,
  ]),
})
