import { Bool, LongInteger, record, Text } from '../../runtime/record.ts'

// What the government's people service holds of somebody, entry by entry. Dates are text as it sends them.

export const PessoaFiliacaoDTORec = record({
  id: LongInteger,
  nome: Text,
  sexo: Text,
  /** The mother's name is the tax authority's. */
  maeOrigemReceitaFederal: Bool,
})
export const PessoaEmailDTORec = record({ id: LongInteger, email: Text, dataCadastro: Text })
/** Its numbers lose their leading zeros; `TelefoneRec` keeps them. */
export const PessoaTelefoneDTORec = record({
  id: LongInteger,
  ddd: LongInteger,
  telefone: LongInteger,
  tipo: Text,
  dataCadastro: Text,
})
/** One value that describes a document. */
export const PessoaDocumentoMetadadoDTORec = record({
  id: LongInteger,
  tipoMetadado: Text,
  valor: Text,
  idAuxiliar: Text,
})

export const PostListaTipoPessoaRequestRec = record({ id: LongInteger })
/** What somebody can be to the service. */
export const PostListaTipoPessoaResponseRec = record({
  id: LongInteger,
  sigla: Text,
  tipoAssunto: Text,
  nome: Text,
})
