import { Bool, Integer, record, Text } from '../../runtime/record.ts'

// The rating of a service after its use.

export const GetAvaliacaoServicosConsultarResponseRec = record({
  Avaliado: Bool,
  DataAvaliacao: Text,
  Mensagem: Text,
})
export const PostAvaliacaoServicosAvaliarRequestRec = record({
  Mnemonico: Text,
  DataReferencia: Text,
  Nota: Integer,
  Comentario: Text,
})
