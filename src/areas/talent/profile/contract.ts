import { OrgaoSolicitanteRec } from '../../../app/onboarding/contract.ts'
import { hidden, own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, exact, Integer, LongInteger, list, Text } from '../../../runtime/record.ts'
import {
  DadosConcursoVrdaRec,
  PerfilProfissGrupoPerguntaItemRec,
  PerfilProfissQuestionariosDisponiveisRec,
  PerfilProfissRespostasQuestionarioItemRec,
} from './records.ts'

export const PerfilProfissQuestionariosPendentes = screen(
  'Oportunidades.PerfilProfissQuestionariosPendentes',
  {},
)
export const CarregarPendentes = PerfilProfissQuestionariosPendentes.dataAction('Carregar', {
  ...reply,
  Questionarios: list(PerfilProfissQuestionariosDisponiveisRec),
  SituacaoCurriculo: own(Text),
})

/** `JsonDadosQuestionario` names the questionnaire while the screen loads; the request's code alone finds it again. */
const questionario = { codigoRequerimento: LongInteger, JsonDadosQuestionario: hidden(Text) }

export const PerfilProfissiograficoTermoUso = screen(
  'Oportunidades.PerfilProfissiograficoTermoUso',
  questionario,
)
export const CarregarTermoPerfil = PerfilProfissiograficoTermoUso.dataAction('Carregar', {
  DadosConcurso: DadosConcursoVrdaRec,
  IsSucesso: Bool,
  MensagemErro: Text,
})
export const CriarAceiteTermoPerfilProfissiografico = PerfilProfissiograficoTermoUso.serverAction(
  'CriarAceiteTermoPerfilProfissiografico',
  { CPF: Text, CodigoRequerimento: LongInteger, CodigoOrgao: LongInteger, CodigoCargo: LongInteger },
  {},
)

export const PerfilProfissiografico = screen('Oportunidades.PerfilProfissiografico', {
  ...questionario,
  paginaGrupo: Integer,
})
export const CarregarPerfil = PerfilProfissiografico.dataAction('Carregar', {
  ...reply,
  OrgaoSolicitante: own(OrgaoSolicitanteRec),
  Questionario: PerfilProfissQuestionariosDisponiveisRec,
  Grupo: PerfilProfissGrupoPerguntaItemRec,
  /** The answers that there are to every question. */
  Escala: list(exact({ Value: LongInteger, Text })),
  numUltimaPaginaGrupo: Integer,
})
/** Saves what was answered on one page. */
export const PostRespostas = PerfilProfissiografico.serverAction(
  'PostPerfilProfissRespostas',
  {
    codigoRequerimento: LongInteger,
    respostas: list(PerfilProfissRespostasQuestionarioItemRec),
    tokenJWT: Text,
  },
  reply,
)
/** Sends the whole, unless something is `Pendente`: then that comes back, each question with its page. */
export const PostQuestionario = PerfilProfissiografico.serverAction(
  'PostPerfilProfissQuestionarioCandidato',
  { codigoRequerimento: LongInteger, tokenJWT: Text },
  { ...reply, Pendentes: list(exact({ paginaGrupo: Integer, TextoPergunta: Text })) },
)
