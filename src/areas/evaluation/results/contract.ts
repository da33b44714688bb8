import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'
import { ItemMetaAvaliacaoDesempenhoRec, ItensFatoresAvaliacaoDesempenhoRec } from '../records/contests.ts'
import { GetAvaliacaoDFatoresEscalaRec, ListaFatoreItemRec } from '../records/factors.ts'
import {
  GetAvaliacaoDFatoresTotalizacaoRec,
  PutAvaliacaoDesempenhoCienciaresultadoResponseRec,
  Resultadoavaliacao3Rec,
} from '../records/results.ts'

/** With a cycle, its result is the one that stands open. */
export const AvaliacaoDeDesempenho = screen('AvaliacaoDeDesempenho.AvaliacaoDeDesempenho', { IdCiclo: Text })
export const GetAvaliacaoDesempenho = AvaliacaoDeDesempenho.dataAction('GetAvaliacaoDesempenho', {
  ...reply,
  Response: list(Resultadoavaliacao3Rec),
})

const cycle = { IdCiclo: Text, TokenJWT: Text }
export const CienciaResultado = screen('AvaliacaoDeDesempenho.CardResultado', {}).serverAction(
  'CienciaResultado',
  cycle,
  { ...reply, Response: PutAvaliacaoDesempenhoCienciaresultadoResponseRec },
)

/** Its loads are about the result in the client variable `JsonAvaliacaoDesempenhoItemResultado`. */
export const AvaliacaoDetalhar = screen('AvaliacaoDeDesempenho.AvaliacaoDetalhar', { IdCiclo: Text })
export const GetTotalizacao = AvaliacaoDetalhar.dataAction('GetTotalizacao', {
  MensagemErro: Text,
  Response: GetAvaliacaoDFatoresTotalizacaoRec,
})
export const MetaIndividual = AvaliacaoDetalhar.dataAction('MetaIndividual', {
  ...reply,
  ResponseMetasIndividuais: list(ItemMetaAvaliacaoDesempenhoRec),
  ResponseFatoresChefia: list(ItensFatoresAvaliacaoDesempenhoRec),
  IsCicloPeriodoReconsideracao: Bool,
  IsPossuiMetaOuFatorParaReconsideracao: Bool,
})
const factors = { MensagemErro: Text, Response: list(ListaFatoreItemRec) }
export const GetFatoresPares = AvaliacaoDetalhar.serverAction('GetFatoresPares', cycle, factors)
export const GetFatoresAutoAvaliacao = AvaliacaoDetalhar.serverAction(
  'GetFatoresAutoAvaliacao',
  cycle,
  factors,
)
export const GetFatoresSubordinados = AvaliacaoDetalhar.serverAction('GetFatoresSubordinados', cycle, factors)
export const GetFatoresEscala = AvaliacaoDetalhar.serverAction('GetFatoresEscala', cycle, {
  MensagemErro: Text,
  Response: GetAvaliacaoDFatoresEscalaRec,
})
