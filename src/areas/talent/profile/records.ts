import { Integer, LongInteger, list, record, Text, type Value, Yes } from '../../../runtime/record.ts'

/** A question of the profile with what was answered to it: a value of the scale, or 0. */
export const PerfilProfissRespostaItemRec = record(
  { IdResposta: LongInteger, TextoPergunta: Text, ValorResposta: LongInteger, IndexResposta: Integer },
  { IndexResposta: 'IndexResposta' },
)
export type PerfilProfissRespostaItemRec = Value<typeof PerfilProfissRespostaItemRec>
export const PerfilProfissRespostasQuestionarioItemRec = record({
  IdResposta: LongInteger,
  ValorResposta: LongInteger,
})

/** One page of the questionnaire; its introduction is HTML. */
export const PerfilProfissGrupoPerguntaItemRec = record({
  Titulo: Text,
  Introducao: Text,
  Perguntas: list(PerfilProfissRespostaItemRec),
})

/** A questionnaire, which belongs to one request to join. */
export const PerfilProfissQuestionariosDisponiveisRec = record({
  CodigoRequerimento: LongInteger,
  Nome: Text,
  Orgao: Text,
  Cargo: Text,
  /** A `Preenchimento`. */
  Situacao: Text,
  TermoAceito: Yes,
  /** Where the person goes on. */
  PaginaGrupo: Integer,
})
export type PerfilProfissQuestionariosDisponiveisRec = Value<typeof PerfilProfissQuestionariosDisponiveisRec>

export const DadosConcursoVrdaRec = record({
  Concurso: Text,
  CodigoOrgao: LongInteger,
  NomeOrgao: Text,
  CodigoCargo: LongInteger,
  NomeCargo: Text,
})
