import { ServicoConsultaMetadadosPorTipoDocumentoDTORec } from '../../../records/requests/documents.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, DateOnly, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'
import { programaDaEquipe } from '../programme/contract.ts'
import { grupos } from '../records.ts'
import { situacaoDoLider } from './situation.ts'

export const ValidacaoEquipeAlerta = screen('GerenciamentoEquipe.ValidacaoEquipeAlerta', {})
export const GetStatusAlerta = ValidacaoEquipeAlerta.dataAction('GetStatusValidacaoLider', situacaoDoLider)

/** A period in which leaders confirm who is in their team. */
export const GetValidacaoCicloResponseRec = record({
  Id: LongInteger,
  Nome: Text,
  DataInicio: DateOnly,
  DataFim: DateOnly,
})
export type GetValidacaoCicloResponseRec = Value<typeof GetValidacaoCicloResponseRec>

export const ValidacaoEquipeStatus = screen('GerenciamentoEquipe.ValidacaoEquipeStatus', {})
export const CarregarCiclos = ValidacaoEquipeStatus.dataAction('CarregarCiclos', {
  ResponseCiclos: list(GetValidacaoCicloResponseRec),
  ...reply,
})
export const GetStatusDoCiclo = ValidacaoEquipeStatus.dataAction('GetStatusValidacaoLider', situacaoDoLider, {
  values: { IdCiclo: LongInteger },
})

/** Without the validation there is nothing to confirm, only to correct. */
const IsValidacao = Bool
export const ValidacaoEquipe = screen('GerenciamentoEquipe.ValidacaoEquipe', { IsValidacao })
export const GetEquipe = ValidacaoEquipe.dataAction('GetDados', {
  ...grupos,
  CodigoUorg: Text,
  SiglaUorg: Text,
  /** Corrections that the leader has begun or asked for. */
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
  ...reply,
})
export const ValidarCadastro = ValidacaoEquipe.serverAction(
  'ValidarCadastro',
  { Request: record({ CodigoUorg: Text }), TokenJWT: Text },
  reply,
)

export const ValidacaoEquipeIncluir = screen('GerenciamentoEquipe.ValidacaoEquipeIncluir', { IsValidacao })
export const CarregaDadosIncluir = ValidacaoEquipeIncluir.dataAction('CarregaDados', {
  /** The unit that they would come to. */
  CodigoUorg: Text,
  SiglaUorg: Text,
  ...reply,
})
export const ServidorEncontradoRec = record({ Nome: Text, Matricula: Text, SiglaUorg: Text, Cargo: Text })
export type ServidorEncontradoRec = Value<typeof ServidorEncontradoRec>
export const BuscarServidor = ValidacaoEquipeIncluir.serverAction(
  'BuscarServidor',
  { Cpf: Text, Matricula: Text, /** Where they would come to. */ CodigoUorg: Text },
  { Servidores: list(ServidorEncontradoRec), ...reply },
)

export const ValidacaoEquipeExcluir = screen('GerenciamentoEquipe.ValidacaoEquipeExcluir', { IsValidacao })
export const GetDadosExcluir = ValidacaoEquipeExcluir.dataAction('GetDados', {
  ...grupos,
  CodigoUorg: own(Text),
  SiglaUorg: own(Text),
  /** What the document store expects of such a request. */
  ResponseMetadados: record({
    ServicoConsultaMetadadosPorTipoDocumentoDTO: ServicoConsultaMetadadosPorTipoDocumentoDTORec,
  }),
  ...reply,
})

export const ValidacaoEquipeAlterarPGestao = screen('GerenciamentoEquipe.ValidacaoEquipeAlterarPGestao', {
  IsValidacao,
  IsFromConsulta: Bool,
})
export const GetDadosAlterarPGestao = ValidacaoEquipeAlterarPGestao.dataAction('GetDados', programaDaEquipe)
