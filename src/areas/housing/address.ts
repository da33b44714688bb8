import { digitsOf } from '../../app/text/text.ts'
import type { EnderecoRec } from '../../records/requests/places.ts'

/** Whether an address says enough to find the dwelling. */
export const isWhole = ({ Cep, Logradouro, Bairro, Municipio, Estado }: EnderecoRec) =>
  Boolean(digitsOf(Cep).length === 8 && Logradouro && Bairro && Municipio.Descricao && Estado.Sigla)
