import { LongInteger, record, Text, type Value } from '../../runtime/record.ts'
import { oneOf } from '../words.ts'

/** A request as it stands in a list. The home shows one to be brought into service so; for all others `filed.ts` adds more. */
export const ListaRequerimentosHomeVrdaRec = record({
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
export type ListaRequerimentosHomeVrdaRec = Value<typeof ListaRequerimentosHomeVrdaRec>
