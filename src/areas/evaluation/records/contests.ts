import {
  DateOnly,
  Decimal,
  exact,
  LongInteger,
  list,
  record,
  Text,
  type Value,
  Yes,
} from '../../../runtime/record.ts'
import { SituacaoAvaliacaoDesempenhoRec } from './cycles.ts'
import { EscalaFatorNovoADItemRec, ListaFatoreItemRec } from './factors.ts'
import { ListaMetasIndividuaiItemRec } from './goals.ts'

/** A file that supports what is said of a factor, and of a goal. */
export const AnexoReconsideracaoFatorADRec = record(
  { idAnexo: LongInteger, idItemFator: Text, nomeArquivo: Text, caminhoArquivo: Text },
  { idAnexo: 'id' },
)
export const AnexoReconsideracaoMetaADRec = record(
  { idAnexo: LongInteger, idItemMetaIndv: Text, nomeArquivo: Text, caminhoArquivo: Text },
  { idAnexo: 'id' },
)
export const AnexoReconsideracaoMetaAD2Rec = record({ id: LongInteger, nome: Text, caminho: Text })
export type AnexoReconsideracaoMetaAD2Rec = Value<typeof AnexoReconsideracaoMetaAD2Rec>

/** What somebody contests about one note, and what came of it. */
export const ReconsideracoItemRec = record({
  /** Its code is empty where nothing is contested. */
  Situacao: SituacaoAvaliacaoDesempenhoRec,
  /** The note as it was before. */
  NotaAnterior: Text,
  /** Of a goal. */
  NotaProposta: Decimal,
  /** Of a factor: the level of its scale. */
  IdEscalaFatorProposta: LongInteger,
  Justificativa: Text,
  Anexos: list(AnexoReconsideracaoMetaAD2Rec),
  /** The note that came of it, and why; empty until it is decided. */
  NotaNova: Text,
  Parecer: Text,
})
export type ReconsideracoItemRec = Value<typeof ReconsideracoItemRec>

/** The leader's analysis of a contested goal. */
const goalAnalysis = { Parecer: Text, NotaParecer: Decimal, Situacao: SituacaoAvaliacaoDesempenhoRec }
export const AnaliseMetaADRec = record(goalAnalysis)
/** The analysis as the goal carries it: its `Id` is 0 while there is none. */
export const AnaliseItemMetaDtoADRec = record({ Id: LongInteger, ...goalAnalysis })
const factorAnalysis = {
  Parecer: Text,
  IdEscalaFator: LongInteger,
  Situacao: SituacaoAvaliacaoDesempenhoRec,
}
export const AnaliseFatorADRec = record(factorAnalysis)
export const AnaliseItemFatorDtoADRec = record({ Id: LongInteger, ...factorAnalysis })

const contested = {
  /** Whether it can be contested, in the reconsideration or the appeal that was asked for. */
  PodeContestar: Yes,
  Reconsideracao: ReconsideracoItemRec,
  Recurso: ReconsideracoItemRec,
}
/** A goal of a result with all that was contested about it. */
export const ItemMetaAvaliacaoDesempenhoRec = record({
  ...ListaMetasIndividuaiItemRec.fields,
  ...contested,
  AnaliseItemMetaDto: AnaliseItemMetaDtoADRec,
})
export type ItemMetaAvaliacaoDesempenhoRec = Value<typeof ItemMetaAvaliacaoDesempenhoRec>
/** A factor that the leader has graded, with all that was contested about it. */
export const ItensFatoresAvaliacaoDesempenhoRec = record({
  ...ListaFatoreItemRec.fields,
  EscalaFator: list(EscalaFatorNovoADItemRec),
  ...contested,
  AnaliseItemFatorDto: AnaliseItemFatorDtoADRec,
})
export type ItensFatoresAvaliacaoDesempenhoRec = Value<typeof ItensFatoresAvaliacaoDesempenhoRec>

/** A reconsideration or an appeal of one cycle: being written, under analysis or decided. */
export const AvaliacaoDesempenhoCicloReconsideracaoRec = record({
  IdCiclo: Text,
  /** "CICLO 12" */
  NomeCiclo: Text,
  Situacao: SituacaoAvaliacaoDesempenhoRec,
  DataEnvio: DateOnly,
  /** The last day on which one can contest, or the leader answer. */
  Prazo: DateOnly,
  ListaItensMeta: list(ItemMetaAvaliacaoDesempenhoRec),
  ListaItensFatores: list(ItensFatoresAvaliacaoDesempenhoRec),
})
export type AvaliacaoDesempenhoCicloReconsideracaoRec = Value<
  typeof AvaliacaoDesempenhoCicloReconsideracaoRec
>
/** The item that is being contested, as one screen hands it to the next, which shows it until its own load has come. */
export const ReconsideracaoMetaFatorRec = exact({
  IdCiclo: Text,
  NomeCiclo: Text,
  ItemMetaIndividual: ItemMetaAvaliacaoDesempenhoRec,
  ItemFatorChefia: ItensFatoresAvaliacaoDesempenhoRec,
})
export type ReconsideracaoMetaFatorRec = Value<typeof ReconsideracaoMetaFatorRec>
/** What the servant proposes for a goal, and for a factor. */
export const ReconsideracaoMetaADRec = record({
  IdItemMetaIndv: LongInteger,
  NotaProposta: Decimal,
  Justificativa: Text,
})
export const ReconsideracaoFatorADRec = record({
  IdItemFator: LongInteger,
  IdEscalaFator: LongInteger,
  Justificativa: Text,
})
