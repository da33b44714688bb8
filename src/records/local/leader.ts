import { table } from '../../runtime/database.ts'
import { Bool, DateTime, LongInteger, Text, type Value } from '../../runtime/record.ts'

/** The units that a leader heads, as titular or as substitute. */
export const LocalChefe = table('LocalChefe', {
  Id: LongInteger,
  GrMatricula: Text,
  CodigoOrgao: Text,
  CodigoUorg: Text,
  SiglaUorg: Text,
  NomeUorg: Text,
  Chefe: Bool,
  Substituto: Bool,
  CodigoUpag: Text,
  SiglaUpag: Text,
  NomeUpag: Text,
})
export type LocalChefeRec = Value<typeof LocalChefe.Rec>

export const LocalGestorTotalizadores = table('LocalGestorTotalizadores', {
  Id: LongInteger,
  QtdAfastados: LongInteger,
  QtdComFeriasAHomologar: LongInteger,
  QtdEmAtividade: LongInteger,
  QtdEmFerias: LongInteger,
  QtdTotalServidores: LongInteger,
  LastSync: DateTime,
  GrMatricula: Text,
  DataCarga: Text,
  OcultarUorgsFilhas: Bool,
  /** The unit whose totals they are. */
  CodUorg: Text,
})
/** The units that a leader may look at, as far as the tree has been opened. */
export const LiderUorgsHierarquia = table('LiderUorgsHierarquia', {
  Id: LongInteger,
  GrMatricula: Text,
  CodUorg: Text,
  SiglaUorg: Text,
  NomeUorg: Text,
  /** The unit above it in the tree; empty for those that the leader heads. */
  CodUorgPai: Text,
  PossuiFilhas: Bool,
  IsFilhosCarregados: Bool,
})
export type LiderUorgsHierarquiaRec = Value<typeof LiderUorgsHierarquia.Rec>
