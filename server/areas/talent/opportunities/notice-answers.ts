/*
 * Answers the requests for one published notice: its full page, the plain-text form of its stages,
 * and its PDF. The page and the PDF both look the notice up through findNotice, so an unknown
 * number is refused before anything is built. The page sends the texts as the HTML they are kept
 * in, whereas the other two replies pass them through withoutMarkup.
 */
import * as contract from '../../../../src/areas/talent/opportunities/contract.ts'
import { flowOn } from '../../../papers/flow.ts'
import { withoutMarkup } from '../../../papers/markup.ts'
import { startPaper } from '../../../papers/paper.ts'
import { answer } from '../../../runtime/answer.ts'
import type { Notice } from './notices.ts'
import { asNotice, asOpportunity, daysLeft, findNotice } from './opportunity-replies.ts'

/**
 * Only the registration stage has days, taken from the notice itself; the two later ones carry
 * empty strings because a notice keeps no dates for them.
 */
const stagesOf = ({ published, closes }: Notice) => [
  {
    NomeEtapa: 'Inscrições',
    DescricaoEtapa: '<p>Pelo aplicativo, com o seu currículo.</p>',
    DataInicioEtapa: published,
    DataFimEtapa: closes,
  },
  {
    NomeEtapa: 'Análise dos currículos',
    DescricaoEtapa: '<p>A unidade lê todos os currículos e escolhe com quem <b>conversar</b>.</p>',
    DataInicioEtapa: '',
    DataFimEtapa: '',
  },
  {
    NomeEtapa: 'Entrevistas',
    DescricaoEtapa: '<p>Por vídeo, em horário combinado.</p>',
    DataInicioEtapa: '',
    DataFimEtapa: '',
  },
]
const TERMS =
  '<p>Ao participar, você autoriza o órgão a consultar o seu currículo no banco de talentos até o fim da seleção. O resultado sai no aplicativo, e você pode desistir a qualquer momento.</p>'
answer(contract.CarregarEdital, ({ IdEditalInput }, { person, origin }) => {
  const notice = findNotice(IdEditalInput)
  return {
    Domain: new URL(origin).host,
    Edital: {
      ...asNotice(person, notice),
      DiaAteEncerramento: daysLeft(notice),
      Preambulo: notice.preamble,
      SobreUnidade: notice.unit,
      ExigenciaLegal: notice.legal,
      SobreOportunidades: notice.about,
      Termos: TERMS,
      Etapas: stagesOf(notice),
      Oportunidades: notice.opportunities.map(one => asOpportunity(person, notice, one)),
    },
  }
})
// Works on the stages that the caller sends, not on a stored notice; fields other than the
// description go back unchanged.
answer(contract.HTMLparaTextoEdital, ({ EtapasEntrada }) => ({
  EtapasSaida: EtapasEntrada.map(stage => ({
    ...stage,
    DescricaoEtapa: withoutMarkup(stage.DescricaoEtapa),
  })),
}))
answer(contract.GetEditalPDF, async ({ IdEdital }) => {
  const notice = findNotice(IdEdital)
  const paper = await startPaper({ agency: notice.agency.name, title: 'Edital', about: '' })
  const { write, heading } = flowOn(paper)
  write(notice.title, { size: 14, bold: true })
  for (const text of [notice.preamble, notice.unit, notice.legal]) write(withoutMarkup(text))
  for (const { name, summary, tasks } of notice.opportunities) {
    heading(name)
    // Summary and tasks are joined before the markup goes, so they reach the paper in a single
    // write.
    write(withoutMarkup(summary + tasks))
  }
  return { response: await paper.save() }
})
