import type { Kind } from '../../../src/app/catalogue/catalogue.ts'
import { MAXIMO_DIAS } from '../../../src/areas/leave/training/plan.ts'
import { plain } from '../../../src/kit/search.ts'
import { entries } from '../../frame/permissions.ts'
import { tiposDeAfastamento } from '../absence/tables.ts'
import { DAYS_TO_CONTEST } from '../certificates/examinations.ts'
import { DAYS as RECESS } from '../interns/recess.ts'
import { DAYS } from '../leave/leaves.ts'
import { INSTALMENTS, VACATION_DAYS } from '../vacation/year.ts'

/**
 * What the assistant knows: beginnings of words or phrases by which a question is about it, the answer, and the service that does
 * it. It tells what the services themselves hold to, and takes their figures.
 */
type Knowledge = [words: string, answer: string, screen: string]

const daysFor = (kind: string) => {
  const days = tiposDeAfastamento.find(({ Mnemonico }) => Mnemonico === kind)!.DiasAfastamento
  return days === 1 ? '1 dia' : `${days} dias`
}

const ILLNESS =
  'atestado, saude, doenc, doent, medic, tratamento, acident, quebrei, internad, internac, cirurg, operac, depress'

const knowledge: Knowledge[] = [
  [
    'ferias, parcel, descanso',
    `Servidores têm ${VACATION_DAYS.others} dias de férias por ano, e professores, ${VACATION_DAYS.teachers}. Você pode dividir as férias em até ${INSTALMENTS} parcelas. As datas valem depois de aprovadas.`,
    'FeriasServidor',
  ],
  [
    'recesso, estagi, ferias, descanso',
    `A cada 12 meses de estágio, você tem ${RECESS} dias de recesso. Pode tirar de uma vez ou em partes.`,
    'ConsultarRecesso',
  ],
  [
    'terco, adicional de ferias',
    'O adicional de férias é de um terço da remuneração. Ele vem uma vez por ano, no contracheque do mês em que começam as suas primeiras férias.',
    'ContrachequeLista',
  ],
  [
    'decimo terceiro, 13, natalina',
    'O 13º vem em duas partes: metade com o contracheque de junho, e o restante em dezembro, em um contracheque só dele. Quem começou no meio do ano recebe pelos meses trabalhados.',
    'ContrachequeLista',
  ],
  [
    'gestante, maternidade, gravid, gestac',
    `A licença-maternidade dura ${DAYS.QXLICGES} dias, contados do nascimento. Se você ou a criança ficar no hospital, pode pedir mais dias.`,
    'LicencaGestanteAdotantePaternidade',
  ],
  [
    'paternidade, para o pai, sou pai',
    `A licença-paternidade dura ${DAYS.QXLICPAT} dias, contados do nascimento. Tenha em mãos a certidão ou o aviso de nascimento.`,
    'LicencaGestanteAdotantePaternidade',
  ],
  [
    'nasce, nasci, filh, beb',
    `Pelo nascimento, a mãe tem ${DAYS.QXLICGES} dias de licença, e o pai, ${DAYS.QXLICPAT}. Você pode pedir até um ano depois. No mesmo pedido, a criança pode entrar como dependente.`,
    'LicencaGestanteAdotantePaternidade',
  ],
  [
    'adoc, adot, guarda',
    `Quem adota ou recebe a guarda tem ${DAYS.QXLICADO} dias de licença, contados da adoção ou da guarda. Tenha em mãos o termo de guarda ou a nova certidão.`,
    'LicencaGestanteAdotantePaternidade',
  ],
  [
    ILLNESS,
    'Se você ficou doente, fotografe o atestado e envie pelo Mirtal. Se a licença depender de uma perícia médica, você escolhe o dia e a hora.',
    'AtestadosMenu',
  ],
  [
    ILLNESS,
    'Estagiários entregam o atestado médico à chefia, que justifica a ausência na ficha de frequência.',
    'FichaFrequencia',
  ],
  [
    'perici, reconsider, laudo',
    `Você escolhe o local, o dia e a hora da perícia. Se não concordar com o resultado, pode pedir a reconsideração em até ${DAYS_TO_CONTEST} dias.`,
    'ListarPericias',
  ],
  [
    'capacitac, curso, estudar',
    `A licença para capacitação dura até ${MAXIMO_DIAS} dias e serve para cursos e atividades voluntárias. Peça antes do primeiro dia.`,
    'LicencaCapacitacaoInicio',
  ],
  [
    'casamento, casar, casei',
    `Pelo casamento, você pode se afastar por ${daysFor('LICAS')}. Depois, informe a data e envie a certidão.`,
    'InformarAfastamento',
  ],
  [
    'luto, falec, morte, morr',
    `Pelo falecimento de um familiar, você pode se afastar por ${daysFor('LIFAL')}. Vale para cônjuge ou companheiro, pais, madrasta ou padrasto, filhos, enteados, menor sob guarda ou tutela e irmãos.`,
    'InformarAfastamento',
  ],
  [
    'sangue, doac, doar',
    `Para doar sangue, você pode se afastar por ${daysFor('QXLIDOASAN')}. Depois, envie o comprovante da doação.`,
    'InformarAfastamento',
  ],
  [
    'funeral, enterro, velorio',
    'Quem pagou o funeral de um servidor pode receber de volta o que gastou. Tenha em mãos a nota fiscal e os dados da sua conta.',
    'AuxilioFuneral',
  ],
  [
    'transporte, passage, onibus',
    'O auxílio-transporte é para servidores em atividade. Ele paga as passagens entre a sua casa e o trabalho, e uma parte é descontada do seu pagamento.',
    'SolicitarAuxilio',
  ],
  [
    'alimentac, refeic, vale',
    'O auxílio-alimentação é um valor fixo por mês para servidores em atividade. Você escolhe a partir de quando recebe, e pode deixar de receber.',
    'AuxilioAlimentacao',
  ],
  [
    'natalidade, natimorto',
    'O servidor que é pai pode pedir o auxílio-natalidade, também por um filho natimorto. Tenha em mãos o CPF da mãe e a certidão de cada criança.',
    'AuxilioNatalidadePaiP0',
  ],
  [
    'ajuda de custo, outra cidade, mudanca',
    'A ajuda de custo paga parte da mudança de quem vai trabalhar em outra cidade. Tenha em mãos o comprovante da nova residência e a portaria.',
    'AjudaCusto',
  ],
  [
    'plano de saude, convenio, mensalidade, ressarc',
    'Se você paga um plano de saúde particular, parte da mensalidade volta com o seu pagamento. Tenha em mãos o cartão do plano e o comprovante.',
    'SaudeSuplementar2',
  ],
  [
    'insalubr, periculos, ocupacional, radiac',
    'Quem trabalha com insalubridade, periculosidade ou radiação pode pedir o adicional ocupacional. Por ali você também muda ou encerra o adicional.',
    'AdicionaisOcupacionais',
  ],
  [
    'aposent, parar de trabalhar',
    'Depende da sua idade e do seu tempo de contribuição. O simulador mostra a partir de quando você pode se aposentar, e com quanto.',
    'SimuladorAposentadoria',
  ],
  [
    'aposent, parar de trabalhar',
    'Depende da sua idade e do seu tempo de contribuição. A sua unidade de gestão de pessoas faz a conta. Quem já pode se aposentar e continua a trabalhar recebe de volta o que desconta para a previdência.',
    'AbonoPermanencia',
  ],
  [
    'permanencia, abono',
    'Quem já pode se aposentar e continua a trabalhar pode pedir o abono de permanência. Com ele, recebe de volta o que desconta para a previdência.',
    'AbonoPermanencia',
  ],
  [
    'substitui, titular',
    'Quem substituiu o titular de um cargo pode receber pelos dias da substituição. Tenha em mãos a portaria que designou você.',
    'PagamentoSubstituicao',
  ],
  [
    'feriado, sabado, domingo, fim de semana',
    'Para trabalhar em feriado ou fim de semana, peça antes a autorização da sua chefia.',
    'Autorizacoes',
  ],
  [
    'falec, morte, morr',
    'Avise a gestão de pessoas do falecimento de um servidor pelo Mirtal, com a certidão de óbito. Quem pagou o funeral pode receber de volta o que gastou.',
    'ComunicacaoFalecimento',
  ],
  [
    'prova de vida',
    'Aposentados e pensionistas fazem a prova de vida uma vez por ano, no mês do aniversário. Basta uma foto do rosto.',
    'ProvaVidaConsulta',
  ],
]

/** A question with this word fails, for whoever wants to see what happens then. */
export const FAILS = 'indisponível'

const known = knowledge.map(([words, answer, screen]) => {
  const { label } = entries.find(entry => entry.screen === screen)!
  const kinds = entries.filter(entry => entry.label === label).map(entry => entry.kinds)
  return {
    screen,
    words: words.split(', '),
    answer,
    references: [`${label}, no Mirtal`],
    isFor: (kind: Kind) => kinds.some(kinds => !kinds || kinds.includes(kind)),
  }
})

/** What most of the question is about, by letters: a long word tells more. What the assistant doesn't know, it doesn't make up. It
 * leads nobody to a service that isn't for them, and rather tells what they can do themselves. */
export function answerTo(question: string, kind: Kind = 'servidor', isOffered = (_screen: string) => true) {
  const asked = ` ${plain(question.replaceAll('-', ' ')).replace(/[^a-z0-9]+/g, ' ')}`
  const weightOf = (words: string[]) =>
    words.filter(word => asked.includes(` ${word}`)).reduce((sum, word) => sum + word.length, 0)
  const [best, ...others] = known
    .filter(({ words }) => weightOf(words))
    .toSorted((one, other) => weightOf(other.words) - weightOf(one.words))
  const own = [best, ...others].find(each => each?.isFor(kind) && isOffered(each.screen))
  if (own) return own
  if (best) {
    const isForOthers = kind !== 'servidor' && best.isFor('servidor')
    return {
      answer: (isForOthers ? 'Isto é para servidores em atividade. ' : '') + best.answer,
      references: [],
    }
  }
  return {
    answer: `Não encontrei uma resposta para “${question}”. Tente com outras palavras, ou pergunte à sua unidade de gestão de pessoas.`,
    references: [],
  }
}
