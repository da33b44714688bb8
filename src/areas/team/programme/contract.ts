import { ServidorProgramaGestaoDTORec, TipoProgramaGestaoItemRec } from '../../../records/people/programme.ts'
import { action, hidden, reply, screen } from '../../../runtime/contract.ts'
import { Bool, LongInteger, list, record, Text } from '../../../runtime/record.ts'
import { grupos } from '../records.ts'

/** How many take part in one way. */
const ServidorProgramaGestaoTotalizadoresRec = record({
  CodigoTipoModalidadePgd: LongInteger,
  NomeTipoModalidadePgd: Text,
  Quantidade: LongInteger,
})

/** What each screen gets on which a leader says who takes part in the management programme. */
export const programaDaEquipe = {
  ...grupos,
  TiposProgramaGestao: list(TipoProgramaGestaoItemRec),
  Totalizadores: list(ServidorProgramaGestaoTotalizadoresRec),
  DataAtualizacao: Text,
  CodigoUorg: Text,
  SiglaUorg: Text,
  ...reply,
}

export const ProgramaDeGestao = screen('ProgramaDeGestao.ProgramaDeGestao', {})
export const GetPrograma = ProgramaDeGestao.dataAction('GetDados', programaDaEquipe)

export const ProgramaDeGestaoDeUmTipo = screen('ProgramaDeGestao.ProgramaDeGestaoDeUmTipo', {
  IsValidacao: Bool,
  IsFromConsulta: Bool,
  LabelDataParam: hidden(Text),
  DataAtualizacaoParam: hidden(Text),
  CodigoTipoProgramaGestao: LongInteger,
})
export const GetProgramaDeUmTipo = ProgramaDeGestaoDeUmTipo.dataAction('GetDados', programaDaEquipe)

/** Stores how people of the team take part, several at once. */
export const PostManterPorMatriculasProgramaGestao = action(
  'PostManterPorMatriculasProgramaGestao',
  { TokenJWT: Text, Request: ServidorProgramaGestaoDTORec },
  reply,
)
