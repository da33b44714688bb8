import { client } from '../../app/client.ts'
import { FormatarCEP } from '../../app/text/masks.ts'
import type { EnderecoRec } from '../../records/requests/places.ts'
import type { Outputs } from '../../runtime/contract.ts'
import type { CarregarDocumentacao } from './contract.ts'

/** Of a load's two answers the one that fits the person. */
export const dadosDe = ({
  ServidorFetch,
  PensionistaFetch,
}: Pick<Outputs<typeof CarregarDocumentacao>, 'ServidorFetch' | 'PensionistaFetch'>) =>
  client.IsServidor ? ServidorFetch : PensionistaFetch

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
