import { GetMoradiaPermissao } from '../../app/catalogue/housing-contract.ts'
import { type BuscaDocumentosGed, storedDocumentsAt } from '../../app/filing/contract.ts'
import { savingOf, sendingOf } from '../../app/filing/server-draft.ts'
import { begun, withBegun } from '../../app/filing/starts.ts'
import {
  DespachoItemRec,
  ListaRequerimentoRestDTOItemRec,
  RequerimentoDetalheRestDTORec,
} from '../../records/requests/filed.ts'
import { AnexoItemRec } from '../../records/requests/files.ts'
import { action, own, reply, type Screen, screen } from '../../runtime/contract.ts'
import { DateOnly, type Fields, LongInteger, list, type RecordType, Text } from '../../runtime/record.ts'
import { TodasSolicitacoes } from '../requests/contract.ts'
import {
  MoradiaDesistirRec,
  MoradiaProcessoRec,
  MoradiaRecebidaRec,
  MoradiaRessarcimentoSolicitarRascunhoRestRec,
  PeriodoPedidoRec,
} from './records.ts'

// What both flows of the housing allowance have at their own addresses: that of servants and that of former servants.

const comId = { Id: LongInteger }
type ComId = Screen<typeof comId>

/** The screens of a wizard, or a detail: each is opened for one request. */
export const telaComId = (nome: string) => screen(nome, comId)

/** A wizard's load: the draft, under the name that its screen gives it, and what else the step shows. */
export const carregarPasso = <
  F extends Fields,
  N extends string = 'Request',
  M extends Fields = Record<never, never>,
>(
  tela: ComId,
  Request: RecordType<F>,
  mais = {} as M,
  { nome = 'Request' as N, operacao = 'GetDados' } = {},
) =>
  Object.assign(
    tela.dataAction(operacao, {
      ...reply,
      ...({ [nome]: Request } as Record<N, RecordType<F>>),
      Anexos: own(list(AnexoItemRec)),
      /** The registration under which the request stands. */
      VinculoServidor: own(Text),
      ...mais,
    }),
    {
      complete: ({ VinculoServidor }: { VinculoServidor: string }, { Id }: { Id: number }) =>
        VinculoServidor || !Id ? undefined : import('./from-request.ts').then(({ anexosDe }) => anexosDe(Id)),
    },
  )

/** A detail's load: the request, under the name that its screen gives it, and as all requests show. */
export const carregarDetalhe = <N extends string>(tela: ComId, nome: N) =>
  Object.assign(
    tela.dataAction('GetDados', {
      ...reply,
      ...({ [nome]: MoradiaProcessoRec } as Record<N, typeof MoradiaProcessoRec>),
      RequerimentoDetalhe: own(RequerimentoDetalheRestDTORec),
      ObservacaoGestor: own(Text),
    }),
    {
      complete: ({ RequerimentoDetalhe }: Detalhado, { Id }: { Id: number }) =>
        RequerimentoDetalhe.CodigoRequerimento || !Id
          ? undefined
          : import('./from-request.ts').then(({ pedidoDe }) => pedidoDe(Id)),
    },
  )
interface Detalhado {
  RequerimentoDetalhe: RequerimentoDetalheRestDTORec
}

export const DesistirMoradia = action(
  'DesistirMoradia',
  { TokenJWT: Text, Request: MoradiaDesistirRec },
  reply,
)

/** The kinds that the person may begin now, as the catalogue of requests asks it. */
export const GetPermissao = TodasSolicitacoes.uses(GetMoradiaPermissao)

const processos = list(ListaRequerimentoRestDTOItemRec)
/** By what a person searches their requests of one kind. */
const filtro = {
  NumeroRessarcimento: Text,
  DataSolicitacao: DateOnly,
  DataInicioSolicitacao: DateOnly,
  DataFimSolicitacao: DateOnly,
  /** "RECENTES" or "ANTIGAS" come first. */
  OrdenacaoSelecionada: Text,
}
export const inicioDe = <F extends Fields>(tela: Screen<F>) => ({
  GetDados: tela.dataAction('GetDados', {
    ...reply,
    /** Drafts, and what came back. */
    Pendentes: processos,
    Recebe: MoradiaRecebidaRec,
  }),
  Pesquisar: tela.dataAction(
    'Pesquisar',
    { ...reply, Processos: processos },
    { values: { TipoSolicitacaoSelecionada: Text, ...filtro } },
  ),
})

export const GravarRessarcimento = savingOf(
  'GravarRessarcimentoMoradia',
  MoradiaRessarcimentoSolicitarRascunhoRestRec,
)

/** The reimbursement, which both flows have. */
export function ressarcimentoDe(fluxo: string, fim = '') {
  const passo = (numero: number) => telaComId(`${fluxo}.SolicitarRessarcimento${fim}P${numero}`)
  const [P1, P2, P3] = [passo(1), passo(2), passo(3)]
  const Detalhe = telaComId(`${fluxo}.MoradiaRessarcimentoDetalhe${fim}`)
  const Historico = telaComId(`${fluxo}.MoradiaRessarcimentoHistorico${fim}`)
  const AnexoMoradia = screen(`${fluxo}.AnexoMoradia`, {})
  const carregar = (tela: ComId) =>
    carregarPasso(tela, MoradiaRessarcimentoSolicitarRascunhoRestRec, {
      /** What the person has asked for before, as long as it isn't refused or given up. */
      Pedidos: own(list(PeriodoPedidoRec)),
      /** The days for which rent is paid back. */
      PrimeiroDia: own(DateOnly),
      UltimoDia: own(DateOnly),
    })
  return {
    P1,
    P2,
    P3,
    Detalhe,
    Historico,
    GetDadosP1: carregar(P1),
    GetDadosP2: carregar(P2),
    GetDadosP3: carregar(P3),
    Solicitar: sendingOf(P3, 'SolicitarRessarcimentoMoradia'),
    GetDetalhe: carregarDetalhe(Detalhe, 'MoradiaRessarcimentoProcessosdetalhe'),
    GetHistorico: withBegun(
      Historico.dataAction('GetDados', {
        ...reply,
        Historico: list(DespachoItemRec),
        Solicitacoes: begun,
      }),
      ['RCM', 'RCMEX'],
    ),
    BuscaDocumentosGed: storedDocumentsAt(AnexoMoradia) as typeof BuscaDocumentosGed,
  }
}
export type FluxoRessarcimento = ReturnType<typeof ressarcimentoDe>
