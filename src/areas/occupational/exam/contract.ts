import { Estado2Rec } from '../../../records/requests/places.ts'
import { action, reply, screen } from '../../../runtime/contract.ts'
import { Binary, Bool, DateTime, Integer, list, Text } from '../../../runtime/record.ts'
import { ExameRec, GetExamePeriodicoDetalharExamesResponseRec, LocalGuiaRec } from './records.ts'

export const ConvocacaoExamePeriodico = screen('MinhaSaude.ConvocacaoExamePeriodico', {})
export const CarregarDados = ConvocacaoExamePeriodico.dataAction('CarregarDados', {
  ...reply,
  Exame: ExameRec,
})
/** "S" takes part, "N" doesn't. */
export const GravarConfirmacao = ConvocacaoExamePeriodico.serverAction(
  'GravarConfirmacao',
  { IdExame: Integer, Resposta: Text, TokenJWT: Text },
  reply,
)

export const ExamePeriodico = screen('MinhaSaude.ExamePeriodico', {})
export const CarregarListaExames = ExamePeriodico.dataAction('CarregarListaExames', {
  ...reply,
  Exames: list(ExameRec),
})

const ExamesWB = screen('MinhaSaude.ExamesWB', { Exame: ExameRec })
export const CarregarExameDetalhado = ExamesWB.dataAction('CarregarExameDetalhado', {
  ...reply,
  /** The server's present: all periods are measured against it. */
  DataAtual: DateTime,
})
const file = { ...reply, Response: Binary }
export const GetASO = ExamesWB.serverAction('GetASO', { id: Integer, TokenJWT: Text }, file)

/** All states with their municipalities, and where the guides are for so far. */
export const CarregarEstados = action(
  'CarregarEstados',
  { CodigoOferta: Integer, TokenJWT: Text },
  { ...reply, Estados: list(Estado2Rec), Local: LocalGuiaRec },
)
export const GetGuias = action(
  'GetGuias',
  { CodigoOferta: Integer, Local: LocalGuiaRec, TokenJWT: Text },
  file,
)
const GuiasWB = screen('MinhaSaude.GuiasWB', {})
export const EstadosDasGuias = GuiasWB.uses(CarregarEstados)
export const BaixarGuias = GuiasWB.uses(GetGuias)

const exam = { values: { CodigoOferta: Integer } }
export const ExamePeriodicoPasso1 = screen('MinhaSaude.ExamePeriodicoPasso1', {})
export const CarregarDetalhesExame = ExamePeriodicoPasso1.dataAction(
  'CarregarDetalhesExame',
  { ...reply, Exames: GetExamePeriodicoDetalharExamesResponseRec },
  exam,
)
export const ExamePeriodicoPasso2 = screen('MinhaSaude.ExamePeriodicoPasso2', {})
export const CarregarTermo = ExamePeriodicoPasso2.dataAction(
  'CarregarTermo',
  { ...reply, IsConfirmado: Bool, Estados: list(Estado2Rec), Local: LocalGuiaRec },
  exam,
)
/** "S" accepts the term. */
export const GravarTermo = ExamePeriodicoPasso2.serverAction(
  'GravarTermo',
  { CodigoOferta: Integer, Resposta: Text, Local: LocalGuiaRec, TokenJWT: Text },
  reply,
)
export const ExamePeriodicoPasso3 = screen('MinhaSaude.ExamePeriodicoPasso3', {})
export const CarregarQuestionario = ExamePeriodicoPasso3.dataAction(
  'CarregarQuestionario',
  { ...reply, IsConcluido: Bool },
  exam,
)
export const steps = ['Seus exames', 'Termo e local', 'Questionário']
