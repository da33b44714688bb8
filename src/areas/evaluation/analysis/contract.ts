import { reply, type Screen, screen } from '../../../runtime/contract.ts'
import { type Fields, LongInteger, Text } from '../../../runtime/record.ts'
import {
  AnaliseFatorADRec,
  AnaliseMetaADRec,
  ItemMetaAvaliacaoDesempenhoRec,
  ItensFatoresAvaliacaoDesempenhoRec,
} from '../records/contests.ts'
import {
  AvaliacaoDesempenhoReconsideracoesRec,
  GetAvaliacaoDesempenhoReconsideracoesEquipeRec,
} from '../records/leader.ts'

export const AvaliacaoDeDesempenhoLider = screen('AvaliacaoDeDesempenhoLider.AvaliacaoDeDesempenhoLider', {})
export const GetReconsideracoesSubordinados = AvaliacaoDeDesempenhoLider.dataAction(
  'GetReconsideracoesSubordinados',
  { ...reply, Response: GetAvaliacaoDesempenhoReconsideracoesEquipeRec },
  { values: { Nome: Text, Cpf: Text, Matricula: Text, IdCiclo: Text, Ordenacao: Text } },
)

// The number of an evaluation says whose request it is, and of which cycle.
const request = { IdAvaliacao: LongInteger }
const item = { ...request, Id: Text }
const inFlow = <F extends Fields>(unit: string, inputs: F) =>
  screen(`AvaliacaoDeDesempenhoLider.${unit}`, inputs)
type Request = Screen<typeof request>
const loadOf = (of: Request) =>
  of.dataAction('Carregar', { ...reply, ResponseReconsideracao: AvaliacaoDesempenhoReconsideracoesRec })

export const AvaliacaoReconsideracaoLiderPasso1 = inFlow('AvaliacaoReconsideracaoLiderPasso1', request)
export const AvaliacaoReconsideracaoLiderPasso2 = inFlow('AvaliacaoReconsideracaoLiderPasso2', request)
export const AvaliacaoReconsideracaoLiderPasso3 = inFlow('AvaliacaoReconsideracaoLiderPasso3', request)
export const CarregarPasso1 = loadOf(AvaliacaoReconsideracaoLiderPasso1)
export const CarregarPasso2 = loadOf(AvaliacaoReconsideracaoLiderPasso2)
export const CarregarPasso3 = loadOf(AvaliacaoReconsideracaoLiderPasso3)
/** Once every note has its decision: the granted ones change the result. */
export const ConcluirAnalise = AvaliacaoReconsideracaoLiderPasso3.serverAction(
  'ConcluirAnalise',
  { ...request, TokenJWT: Text },
  reply,
)
export const AvaliacaoReconsideracaoDetalharLider = inFlow('AvaliacaoReconsideracaoDetalharLider', request)
export const CarregarDetalheLider = loadOf(AvaliacaoReconsideracaoDetalharLider)

export const AvaliacaoReconsideracaoMetaIndividualAnalisar = inFlow(
  'AvaliacaoReconsideracaoMetaIndividualAnalisar',
  item,
)
export const CarregarMetaAnalisar = AvaliacaoReconsideracaoMetaIndividualAnalisar.dataAction('Carregar', {
  ...reply,
  IdCiclo: Text,
  Nome: Text,
  Meta: ItemMetaAvaliacaoDesempenhoRec,
})
export const AnalisarMeta = AvaliacaoReconsideracaoMetaIndividualAnalisar.serverAction(
  'AnalisarMeta',
  { ...item, Request: AnaliseMetaADRec, TokenJWT: Text },
  reply,
)
export const AvaliacaoReconsideracaoFatorChefiaAnalisar = inFlow(
  'AvaliacaoReconsideracaoFatorChefiaAnalisar',
  item,
)
export const CarregarFatorAnalisar = AvaliacaoReconsideracaoFatorChefiaAnalisar.dataAction('Carregar', {
  ...reply,
  IdCiclo: Text,
  Nome: Text,
  Fator: ItensFatoresAvaliacaoDesempenhoRec,
})
export const AnalisarFator = AvaliacaoReconsideracaoFatorChefiaAnalisar.serverAction(
  'AnalisarFator',
  { ...item, Request: AnaliseFatorADRec, TokenJWT: Text },
  reply,
)
