import { LongInteger, record, Text, type Value } from '../../runtime/record.ts'
import { oneOf } from '../words.ts'

/** One request in the user's list; as JSON in `JsonPreparacao` it is handed to its wizard. */
export const ListaRequerimentoRestDTOItemRec = record({
  CodigoRequerimento: LongInteger,
  CodigoPacoteRequerimento: Text,
  Estado: Text,
  DataModificacao: Text,
  Situacao: oneOf(
    'Em Rascunho',
    'Aguardando Preenchimento',
    'Em Análise',
    'Devolvido para correção',
    'Deferido',
    'Deferido Parcialmente',
    'Indeferido',
  ),
  DataCriacao: Text,
  DescricaoCodigoTemplateGed: Text,
  CodigoTemplateGed: Text,
  CodigoModuloResponsavel: Text,
  CodigoSistemaOrigem: Text,
  VinculoServidor: Text,
  /** Whom or what it is about, by which several of one kind are told apart. */
  Assunto: Text,
})
export type ListaRequerimentoRestDTOItemRec = Value<typeof ListaRequerimentoRestDTOItemRec>
/** What the home shows of a request to be brought into service. */
export { ListaRequerimentoRestDTOItemRec as ListaRequerimentosHomeVrdaRec }
