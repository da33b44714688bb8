import {
  CarregarProximoPasso,
  ExibirAtestado,
  ExibirLinkExamePeriodico,
} from '../../../src/areas/occupational/contract.ts'
import {
  CarregarDados,
  CarregarDetalhesExame,
  CarregarEstados,
  CarregarExameDetalhado,
  CarregarListaExames,
  CarregarQuestionario,
  CarregarTermo,
  GetASO,
  GetGuias,
  GravarConfirmacao,
  GravarTermo,
} from '../../../src/areas/occupational/exam/contract.ts'
import { ExameRec, type LocalGuiaRec } from '../../../src/areas/occupational/exam/records.ts'
import { temGuias } from '../../../src/areas/occupational/exam/rules.ts'
import { isPermitted } from '../../frame/permissions.ts'
import { waits } from '../../frame/waiting.ts'
import { states } from '../../places/data.ts'
import { answer, answerAction, refuse } from '../../runtime/answer.ts'
import { isoDateTime, now, today } from '../../runtime/clock.ts'
import type { Kept } from '../../runtime/store.ts'
import { changeExam, convocationOf, type Exam, examOf, examsOf, situations } from './exams.ts'
import { asoOf, examinations, guidesOf } from './papers.ts'

answer(ExibirAtestado, (_, caller) => ({ IsExibir: isPermitted('AtestadosMenu', caller) }))
answer(ExibirLinkExamePeriodico, (_, caller) => ({ IsExibir: isPermitted('ExamePeriodico', caller) }))

const asExame = ({ id, start, end, state }: Kept<Exam>) =>
  ExameRec({
    CodigoOferta: id,
    InicioPeriodoRealizacao: `${start}T00:00:00`,
    FimPeriodoRealizacao: `${end}T00:00:00`,
    Situacao: { Codigo: state, Descricao: situations[state] },
    IndicadorAso: state === 'CONCLUIDO' ? 'S' : 'N',
  })

function nextOf({ state, term, told, end }: Exam) {
  if (end < today()) return ''
  if (state === 'CONVOCADO') return 'RESPONDER'
  if (state !== 'CONFIRMADO') return ''
  if (!term) return 'TERMO'
  return told ? 'GUIAS' : 'QUESTIONARIO'
}
waits('MinhaSaude', ({ link }) => {
  const [exam] = examsOf(link)
  return exam && nextOf(exam) ? 1 : 0
})
answer(CarregarProximoPasso, (_, { link }) => {
  const [exam] = examsOf(link)
  return exam && { Exame: asExame(exam), Passo: nextOf(exam) }
})

answer(CarregarDados, (_, { link }) => {
  const exam = convocationOf(link) ?? refuse('Você não tem convocação aberta.')
  return { Exame: asExame(exam) }
})
answer(GravarConfirmacao, ({ IdExame, Resposta }, { link }) => {
  const exam = examOf(link, IdExame)
  const state = Resposta === 'S' ? 'CONFIRMADO' : 'RECUSADO'
  // The same answer once more changes nothing.
  if (exam.state !== state && exam.state !== 'CONVOCADO')
    refuse('Esta convocação já não espera a sua resposta.')
  changeExam(link, { ...exam, state })
  return {}
})

answer(CarregarListaExames, (_, { link }) => ({ Exames: examsOf(link).map(asExame) }))
answer(CarregarExameDetalhado, ({ Exame }, { link }) => {
  examOf(link, Exame.CodigoOferta)
  return { DataAtual: isoDateTime(now()) }
})

const Estados = states.map(({ acronym, name, code, cities }) => ({
  Sigla: acronym,
  Nome: name,
  Codigo: code,
  Municipios: cities.map(city => ({
    Codigo: Number(city.code),
    Nome: city.name,
    Uf: { Codigo: String(code), Nome: name, Sigla: acronym },
  })),
}))
const placeOf = ({ Estado, Municipio }: LocalGuiaRec) =>
  Estados.find(({ Codigo }) => Codigo === Estado)?.Municipios.find(({ Codigo }) => Codigo === Municipio) ??
  refuse('Escolha o estado e a cidade.')

answerAction(CarregarEstados, ({ CodigoOferta }, { link }) => ({
  Estados,
  Local: examOf(link, CodigoOferta).place,
}))
answerAction(GetGuias, async ({ CodigoOferta, Local }, { person, link }) => {
  const exam = examOf(link, CodigoOferta)
  if (!temGuias(asExame(exam), today())) refuse('As guias deste exame não estão disponíveis.')
  const { Nome, Uf } = placeOf(Local)
  changeExam(link, { ...exam, place: Local })
  return { Response: await guidesOf(person, link!, exam, `${Nome} - ${Uf.Sigla}`) }
})
answer(GetASO, async ({ id }, { person }) => {
  // Its employer's link need not be the one in use.
  const link = person.links.find(link => examsOf(link).some(exam => exam.id === id))
  const exam = examOf(link, id)
  if (exam.state !== 'CONCLUIDO') refuse('O atestado deste exame ainda não foi emitido.')
  return { Response: await asoOf(person, link!, exam) }
})

/** The steps are for those who take part, as long as they can. */
function underWay(...who: Parameters<typeof examOf>) {
  const exam = examOf(...who)
  if (exam.state !== 'CONFIRMADO' || exam.end < today()) refuse('Este exame não está em andamento.')
  return exam
}
answer(CarregarDetalhesExame, ({ CodigoOferta }, { person, link }) => {
  underWay(link, CodigoOferta)
  return { Exames: examinations(person) }
})
answer(CarregarTermo, ({ CodigoOferta }, { link }) => {
  const { term, place } = underWay(link, CodigoOferta)
  return { IsConfirmado: Boolean(term), Estados, Local: place }
})
answer(CarregarQuestionario, ({ CodigoOferta }, { link }) => ({
  IsConcluido: Boolean(underWay(link, CodigoOferta).told),
}))
answer(GravarTermo, ({ CodigoOferta, Resposta, Local }, { link }) => {
  if (Resposta !== 'S' && examOf(link, CodigoOferta).state === 'RECUSADO') return {}
  const exam = underWay(link, CodigoOferta)
  if (exam.term && Resposta !== 'S') refuse('Não é possível recusar o termo após aceite. ')
  if (Resposta === 'S') {
    placeOf(Local)
    changeExam(link, { ...exam, term: true, place: Local })
  } else changeExam(link, { ...exam, state: 'RECUSADO' })
  return {}
})
