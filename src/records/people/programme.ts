import { LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** A way of working in the management programme. */
export const TipoProgramaGestaoItemRec = record({
  Situacao: Text,
  CodigoTipoModalidadePgd: LongInteger,
  NomeTipoModalidadePgd: Text,
})
export type TipoProgramaGestaoItemRec = Value<typeof TipoProgramaGestaoItemRec>

/** How somebody takes part in it: "S" with the code of a type, or "N". */
export const ServidorProgramaGestaoRec = record({
  CodigoTipoProgramaGestao: LongInteger,
  IndicadorProgramaGestao: Text,
  Matricula: LongInteger,
})
export type ServidorProgramaGestaoRec = Value<typeof ServidorProgramaGestaoRec>

/** What is stored for several people at once, and who does so. */
export const ServidorProgramaGestaoDTORec = record({
  cpfUsuarioTransacao: LongInteger,
  ListaServidoresProgramaGestao: list(ServidorProgramaGestaoRec),
})
export type ServidorProgramaGestaoDTORec = Value<typeof ServidorProgramaGestaoDTORec>

/** What a list of ways to take part offers. */
export const ProgramaGestaoRec = record({ Description: Text, Value: Text })
/** For how long somebody takes part; its dates and its exemption are texts as the server sends them. */
export const ProgramasGestaoItemRec = record({
  InicioVigencia: Text,
  Isento: Text,
  TerminoVigencia: Text,
  Tipo: Text,
  Titulo: Text,
})
