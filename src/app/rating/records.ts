import { Bool, exact, Integer, record, Text } from '../../runtime/record.ts'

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
/** A mark that can be given, and what it means. */
export const KeyValueAvaliacaoFuncionalidadeRec = exact({ Key: Text, Value: Text })
