import { TelefoneRec } from '../../../records/people/contact.ts'
import { hidden, reply, type Screen, screen } from '../../../runtime/contract.ts'
import { DateOnly, Integer, LongInteger, list, record, Text, Yes } from '../../../runtime/record.ts'
import { DeleteArquivoZANDOR, GetArquivoZANDOR, GetLaudoPericial, GetProtocoloV4 } from '../actions.ts'
import {
  GetPericiaDetalhesResponseRec,
  GetPericiasRecursosReconsideracoesPmfRec,
  GetPericiasRecursosReconsideracoesVideoRec,
  HorarioSelecionadoRec,
  ModalidadeAtendimentoRec,
  PericiaAnexoItemRec,
  PericiaRec,
  PericiasDatasDisponiveisRec,
  PostPericiaAutoAgendamentoRequestRec,
  PostPericiaCancelarRequestRec,
  PostPericiasReconsideracoesRequestRec,
  RecursoReconsideracaoItemRec,
  VagaRec,
} from './records.ts'

export const ListarPericias = screen('Pericias.ListarPericias', {})
export const CarregarPericias = ListarPericias.dataAction('Carregar', {
  ...reply,
  Pericias: list(PericiaRec),
  /** The certificates for which an examination by video can be accepted. */
  ResponseAtestados: list(record({ Id: LongInteger })),
})
const elsewhere = {
  ...reply,
  Video: list(GetPericiasRecursosReconsideracoesVideoRec),
  Pmf: list(GetPericiasRecursosReconsideracoesPmfRec),
}
export const CarregarReconsideracaoVideoPmf = ListarPericias.dataAction(
  'CarregarReconsideracaoVideoPmf',
  elsewhere,
)
export const CarregarRecursoVideoPmf = ListarPericias.dataAction('CarregarRecursoVideoPmf', elsewhere)
/** The servant consents to be examined by video for a certificate. */
export const GetRegistrarAceiteVideoV4 = ListarPericias.serverAction(
  'GetRegistrarAceiteVideoV4',
  { Id: LongInteger, TokenJWT: Text },
  reply,
)

const details = { Response: GetPericiaDetalhesResponseRec, Sucesso: Yes, MensagemErro: Text }
export const CarregarPericiado = screen('Pericias.PericiadoWB', { Pericia: PericiaRec }).dataAction(
  'CarregarPericiado',
  details,
)
export const CarregarReconsideracao = screen('Pericias.PericiadoReconsideracaoRecursoWB', {
  ReconsideracaoRecurso: RecursoReconsideracaoItemRec,
}).dataAction('CarregarReconsideracao', details)
export const CarregarPorVideo = screen('Pericias.RecursoReconsideracaoVideoWB', {
  Pericia: GetPericiasRecursosReconsideracoesVideoRec,
}).dataAction('CarregarPericiado', details)
export const CarregarPorPmf = screen('Pericias.RecursoReconsideracaoPmfWB', {
  Pericia: GetPericiasRecursosReconsideracoesPmfRec,
}).dataAction('CarregarPericiado', details)

export const EncryptIdAtestado = screen('Pericias.CabecalhoPericiaAtestado', {
  IdAtestado: LongInteger,
}).dataAction('EncryptIdAtestado', { IdAtestadoEncrypt: Text })

const DownloadDocumentos = screen('Pericias.DownloadDocumentos', {})
export const BaixarProtocolo = DownloadDocumentos.uses(GetProtocoloV4)
export const BaixarLaudo = DownloadDocumentos.uses(GetLaudoPericial)

export const PostPericiaCancelar = screen('Pericias.CancelamentoWB', {}).serverAction(
  'PostPericiaCancelar',
  { IdPericia: LongInteger, Request: PostPericiaCancelarRequestRec, TokenJWT: Text },
  reply,
)

const DocumentacaoComplementarPericia = screen('Atestados.DocumentacaoComplementarPericia', {
  IdPericia: LongInteger,
  AnexosInput: list(PericiaAnexoItemRec),
})
export const CarregarAnexos = DocumentacaoComplementarPericia.dataAction('Carregar', {
  ...reply,
  Anexos: list(PericiaAnexoItemRec),
})
export const IncluirAnexo = DocumentacaoComplementarPericia.serverAction(
  'PostArquivoZANDOR',
  { IdPericia: LongInteger, Nome: Text, Arquivo: Text, TokenJWT: Text },
  reply,
)
export const BaixarAnexo = DocumentacaoComplementarPericia.uses(GetArquivoZANDOR)
export const ExcluirAnexo = DocumentacaoComplementarPericia.uses(DeleteArquivoZANDOR)

// Booking
export const PericiaAgendamentoPasso1 = screen('Pericias.PericiaAgendamentoPasso1', { IdAtestadoWeb: Text })
export const PericiaAgendamentoPasso2 = screen('Pericias.PericiaAgendamentoPasso2', {})
export const PericiaAgendamentoPasso3 = screen('Pericias.PericiaAgendamentoPasso3', {})
export const PericiaAgendamentoPasso4 = screen('Pericias.PericiaAgendamentoPasso4', {})
export const bookingSteps = [
  [PericiaAgendamentoPasso1, 'Tipo de atendimento'],
  [PericiaAgendamentoPasso2, 'Local e dia'],
  [PericiaAgendamentoPasso3, 'Horário'],
  [PericiaAgendamentoPasso4, 'Conferir e agendar'],
] as const satisfies (readonly [Screen, string])[]

const certificate = { IdAtestadoWeb: Text }
export const GetModalidadesDisponiveis = PericiaAgendamentoPasso1.dataAction('GetModalidadesDisponiveis', {
  ...reply,
  Modalidades: list(ModalidadeAtendimentoRec),
})
export const GetDatasDisponiveis = PericiaAgendamentoPasso2.dataAction(
  'GetDatasDisponiveis',
  { ...reply, Unidades: list(PericiasDatasDisponiveisRec) },
  { values: { ...certificate, Modalidade: Integer } },
)
export const GetHorarios = PericiaAgendamentoPasso3.dataAction(
  'GetHorarios',
  { ...reply, Horarios: list(HorarioSelecionadoRec) },
  { values: { ...certificate, IdLocal: LongInteger, Data: DateOnly } },
)
export const GetIdAtestadoPlain = PericiaAgendamentoPasso4.dataAction(
  'GetIdAtestadoPlain',
  { ...reply, IdAtestado: LongInteger },
  { values: certificate },
)
export const PostPericiaAutoAgendamento = PericiaAgendamentoPasso4.serverAction(
  'PostPericiaAutoAgendamento',
  { Request: PostPericiaAutoAgendamentoRequestRec, TokenJWT: Text },
  reply,
)

// Reconsideration
const contested = { IdPericia: hidden(LongInteger) }
export const PericiaReconsideracaoPasso1 = screen('Pericias.PericiaReconsideracaoPasso1', contested)
export const PericiaReconsideracaoPasso2 = screen('Pericias.PericiaReconsideracaoPasso2', contested)
export const PericiaReconsideracaoPasso3 = screen('Pericias.PericiaReconsideracaoPasso3', contested)
export const reconsiderationSteps = [
  [PericiaReconsideracaoPasso1, 'Por que reconsiderar'],
  [PericiaReconsideracaoPasso2, 'Contato'],
  [PericiaReconsideracaoPasso3, 'Data da nova avaliação'],
] as const satisfies (readonly [Screen, string])[]

export const CarregarOriginal = PericiaReconsideracaoPasso1.dataAction('Carregar', {
  ...reply,
  Response: GetPericiaDetalhesResponseRec,
  Telefones: list(TelefoneRec),
})
export const CarregarVagas = PericiaReconsideracaoPasso3.dataAction('Carregar', {
  ...reply,
  ResponseAgendarHorario: list(VagaRec),
})
export const PostPericiasReconsideracoes = PericiaReconsideracaoPasso3.serverAction(
  'PostPericiasReconsideracoes',
  { Request: PostPericiasReconsideracoesRequestRec, TokenJWT: Text },
  reply,
)
