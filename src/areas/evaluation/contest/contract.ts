import { AnexoRec } from '../../../records/requests/files.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Binary, Bool, type Fields, LongInteger, list, Text, Yes } from '../../../runtime/record.ts'
import {
  AvaliacaoDesempenhoCicloReconsideracaoRec,
  ItemMetaAvaliacaoDesempenhoRec,
  ItensFatoresAvaliacaoDesempenhoRec,
  ReconsideracaoFatorADRec,
  ReconsideracaoMetaADRec,
} from '../records/contests.ts'
import { SituacaoAvaliacaoDesempenhoRec } from '../records/cycles.ts'
import { RelatometaRec } from '../records/factors.ts'
import { GetAvaliacaoparcialResponseRec } from '../records/results.ts'

// Every screen names the cycle, and an item's screen the item: nobody contests a note in a cycle that they left behind.
const cycle = { IdCiclo: Text, TituloCiclo: Text }
const item = { ...cycle, Id: Text }
const contest = {
  ...reply,
  ResponseReconsideracao: AvaliacaoDesempenhoCicloReconsideracaoRec,
  PodeRecorrer: Yes,
  /** Its code is empty where there is no appeal. */
  SituacaoRecurso: SituacaoAvaliacaoDesempenhoRec,
}

// Blocks
const MetasIndividuaisItem = screen('AvaliacaoDeDesempenho.MetasIndividuaisItem', {})
/** Takes one note out of what is being written. One of the two ids is empty. */
export const DesistirDoItem = MetasIndividuaisItem.serverAction(
  'DesistirDoItem',
  { TokenJWT: Text, IdCiclo: Text, Recurso: Bool, IdMeta: Text, IdFator: Text },
  reply,
)
const AvaliacaoDesempenhoAnexosNovo = screen('AvaliacaoDeDesempenho.AvaliacaoDesempenhoAnexosNovo', {
  IdCiclo: Text,
  Recurso: Bool,
  IdMeta: Text,
  IdFator: Text,
})
/** The file that an item of what is being written has already; 0 where it has none. */
export const CarregarIdAnexo = AvaliacaoDesempenhoAnexosNovo.dataAction('CarregarIdAnexo', {
  ...reply,
  Response: LongInteger,
})
export const BaixarAnexo = AvaliacaoDesempenhoAnexosNovo.serverAction(
  'BaixarAnexo',
  { TokenJWT: Text, Id: LongInteger },
  { ...reply, Arquivo: Binary, Nome: Text },
)

// Reconsideration
export const AvaliacaoReconsideracaoPasso1 = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoPasso1',
  cycle,
)
export const AvaliacaoReconsideracaoPasso2 = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoPasso2',
  cycle,
)
export const AvaliacaoReconsideracaoPasso3 = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoPasso3',
  cycle,
)
export const AvaliacaoReconsideracaoMetaIndividual = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoMetaIndividual',
  item,
)
export const AvaliacaoReconsideracaoFatorChefia = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoFatorChefia',
  item,
)
export const AvaliacaoReconsideracaoDetalhar = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoDetalhar',
  cycle,
)

// Appeal
export const AvaliacaoRecursoPasso1 = screen('AvaliacaoDeDesempenho.AvaliacaoRecursoPasso1', cycle)
export const AvaliacaoRecursoPasso2 = screen('AvaliacaoDeDesempenho.AvaliacaoRecursoPasso2', cycle)
export const AvaliacaoRecursoPasso3 = screen('AvaliacaoDeDesempenho.AvaliacaoRecursoPasso3', cycle)
export const AvaliacaoRecursoMetaIndividual = screen(
  'AvaliacaoDeDesempenho.AvaliacaoRecursoMetaIndividual',
  item,
)
export const AvaliacaoRecursoFatorChefia = screen('AvaliacaoDeDesempenho.AvaliacaoRecursoFatorChefia', item)
export const AvaliacaoRecursoDetalhar = screen('AvaliacaoDeDesempenho.AvaliacaoRecursoDetalhar', cycle)

type Of<In extends Fields> = ReturnType<typeof screen<In>>
/** All that one of the two goes through: both go the same way. */
function way(
  isRecurso: boolean,
  titulo: string,
  passos: [Of<typeof cycle>, Of<typeof cycle>, Of<typeof cycle>],
  meta: Of<typeof item>,
  fator: Of<typeof item>,
  detalhe: Of<typeof cycle>,
) {
  const load = (of: Of<typeof cycle>) => of.dataAction('Carregar', contest, { values: { Filtro: Text } })
  const saved = { TokenJWT: Text, IdCiclo: Text, Anexo: AnexoRec, RemoverAnexo: Bool }
  return {
    isRecurso,
    titulo,
    steps: [
      [passos[0], 'Metas'],
      [passos[1], 'Fatores da chefia'],
      [passos[2], 'Conferir e enviar'],
    ] as const,
    carregar: [load(passos[0]), load(passos[1]), load(passos[2])] as const,
    meta,
    carregarMeta: meta.dataAction('Carregar', {
      ...reply,
      NomeCiclo: Text,
      ItemMetaIndividual: ItemMetaAvaliacaoDesempenhoRec,
    }),
    salvarMeta: meta.serverAction('SalvarMeta', { ...saved, Request: ReconsideracaoMetaADRec }, reply),
    fator,
    carregarFator: fator.dataAction('Carregar', {
      ...reply,
      NomeCiclo: Text,
      ItemFatorChefia: ItensFatoresAvaliacaoDesempenhoRec,
    }),
    salvarFator: fator.serverAction('SalvarFator', { ...saved, Request: ReconsideracaoFatorADRec }, reply),
    enviar: passos[2].serverAction('Enviar', { TokenJWT: Text, IdCiclo: Text }, reply),
    detalhe,
    carregarDetalhe: load(detalhe),
  }
}
export type Caminho = ReturnType<typeof way>
export const reconsideracao = way(
  false,
  'Pedir reconsideração',
  [AvaliacaoReconsideracaoPasso1, AvaliacaoReconsideracaoPasso2, AvaliacaoReconsideracaoPasso3],
  AvaliacaoReconsideracaoMetaIndividual,
  AvaliacaoReconsideracaoFatorChefia,
  AvaliacaoReconsideracaoDetalhar,
)
export const recurso = way(
  true,
  'Entrar com recurso',
  [AvaliacaoRecursoPasso1, AvaliacaoRecursoPasso2, AvaliacaoRecursoPasso3],
  AvaliacaoRecursoMetaIndividual,
  AvaliacaoRecursoFatorChefia,
  AvaliacaoRecursoDetalhar,
)

// What was written during the cycle, for the servant and, with the number of an evaluation, for whoever leads them.
const noted = { ...item, IdAvaliacao: LongInteger, IsLider: Bool }
export const AvaliacaoReconsideracaoRelatos = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoRelatos',
  noted,
)
export const GetDados = AvaliacaoReconsideracaoRelatos.dataAction('GetDados', {
  ...reply,
  Descricao: Text,
  Response: RelatometaRec,
})
export const AvaliacaoReconsideracaoAvaliacaoParcial = screen(
  'AvaliacaoDeDesempenho.AvaliacaoReconsideracaoAvaliacaoParcial',
  noted,
)
export const GetAvaliacaoParcial = AvaliacaoReconsideracaoAvaliacaoParcial.dataAction('GetAvaliacaoParcial', {
  ...reply,
  Descricao: Text,
  Response: list(GetAvaliacaoparcialResponseRec),
})
