import { plain } from '../../../src/kit/search.ts'

/** What the assistant knows: beginnings of words by which a question is about it, the answer, and where it is written. */
type Law = [words: string, answer: string, references: string[]]

const statute = (articles: string) => `Lei nº 8.112/1990, ${articles}`
const laws: Law[] = [
  [
    'ferias parcel descanso',
    'Você tem 30 dias de férias por ano. Pode dividi-los em até três parcelas, se pedir e a chefia concordar. O primeiro período exige 12 meses de exercício. As férias podem acumular por até dois períodos, quando o serviço precisar.',
    [statute('arts. 77 a 80')],
  ],
  [
    'terco ferias',
    'O adicional de férias é de um terço da remuneração do período. Ele é pago com as férias, sem que você precise pedir. Se as férias são divididas, o adicional inteiro vem com a primeira parcela.',
    [statute('art. 76'), statute('art. 78, § 5º')],
  ],
  [
    'decimo terceiro 13 natalina gratificac natal',
    'A gratificação natalina equivale a um doze avos da remuneração de dezembro por mês de exercício no ano. Um mês com 15 dias ou mais conta inteiro. Ela é paga até o dia 20 de dezembro.',
    [statute('arts. 63 a 66')],
  ],
  [
    'gestante maternidade gravid gestac',
    'A licença à gestante é de 120 dias, sem prejuízo da remuneração, e pode ser prorrogada por mais 60. Pode começar no primeiro dia do nono mês de gestação, ou antes, por prescrição médica.',
    [statute('art. 207'), 'Decreto nº 6.690/2008, art. 2º'],
  ],
  [
    'paternidade pai nascimento',
    'A licença-paternidade é de 5 dias consecutivos e pode ser prorrogada por mais 15. A prorrogação deve ser pedida em até dois dias úteis após o nascimento ou a adoção.',
    [statute('art. 208'), 'Decreto nº 8.737/2016, art. 2º'],
  ],
  [
    'adoc adot guarda',
    'Quem adota ou recebe a guarda judicial para adoção tem direito a licença remunerada. Os prazos são os mesmos da licença à gestante, seja qual for a idade da criança.',
    [statute('art. 210'), 'Supremo Tribunal Federal, Tema 782'],
  ],
  [
    'atestado saude doenc doent medic tratamento',
    'A licença para tratar da própria saúde é dada com base em perícia oficial, sem prejuízo da remuneração. Licenças de até 14 dias no ano podem dispensar a perícia, se houver atestado.',
    [statute('arts. 202 a 206')],
  ],
  [
    'familia doenc acompanhar',
    'Por doença de pessoa da família, a licença pode durar até 60 dias com remuneração e mais 90 dias sem, a cada 12 meses. A sua assistência precisa ser indispensável, e a perícia oficial confirma a doença.',
    [statute('art. 83')],
  ],
  [
    'capacitac curso estud',
    'A cada cinco anos de efetivo exercício, você pode se afastar por até três meses, com a remuneração do cargo, para um curso de capacitação. Depende do interesse da administração, e os períodos não acumulam.',
    [statute('art. 87'), 'Decreto nº 9.991/2019, arts. 25 a 28'],
  ],
  [
    'particular interesse sem remunerac',
    'A licença para tratar de assuntos particulares pode durar até três anos, sem remuneração. Ela é para servidores estáveis e depende do interesse da administração.',
    [statute('art. 91')],
  ],
  [
    'casamento casar luto falec morte morr folga',
    'Você pode se ausentar por oito dias consecutivos em razão de casamento ou do falecimento de cônjuge, companheiro, pais, madrasta ou padrasto, filhos, enteados, menor sob guarda e irmãos.',
    [statute('art. 97, III')],
  ],
  [
    'sangue doac doar',
    'No dia em que doa sangue, você pode se ausentar do serviço sem prejuízo. Leve o comprovante da doação.',
    [statute('art. 97, I')],
  ],
  [
    'transporte passagem onibus',
    'O auxílio-transporte paga em parte o que você gasta com transporte coletivo entre a casa e o trabalho. Ele cobre o que passar de 6% do vencimento, na proporção de 22 dias.',
    ['Medida Provisória nº 2.165-36/2001, arts. 1º e 2º'],
  ],
  [
    'alimentac refeic vale',
    'O auxílio-alimentação é pago em dinheiro, por dia trabalhado, a servidores ativos. Ele não entra na aposentadoria nem na pensão, e quem tem dois cargos recebe um só.',
    ['Lei nº 8.460/1992, art. 22'],
  ],
  [
    'natalidade nascimento filh beb',
    'O auxílio-natalidade é pago uma vez, pelo nascimento de um filho, no valor do menor vencimento do serviço público. Com mais de um bebê, cada um a mais aumenta o valor em 50%. Se a mãe não é servidora, recebe o pai servidor.',
    [statute('art. 196')],
  ],
  [
    'noturn noite',
    'O trabalho entre as 22 horas de um dia e as 5 horas do seguinte é pago com 25% a mais por hora. Cada hora noturna conta como 52 minutos e 30 segundos.',
    [statute('art. 75')],
  ],
  [
    'hora extra extraordinari',
    'O serviço extraordinário é pago com 50% a mais que a hora normal. Só é permitido em situações excepcionais e temporárias, no limite de duas horas por dia.',
    [statute('arts. 73 e 74')],
  ],
  [
    'insalubr periculos ocupacional radiac',
    'Quem trabalha com habitualidade em local insalubre ou com risco de vida recebe um adicional sobre o vencimento do cargo. Quem teria direito aos dois escolhe um. O adicional acaba quando acaba o risco.',
    [statute('arts. 68 a 70'), 'Lei nº 8.270/1991, art. 12'],
  ],
  [
    'permanencia abono aposent',
    'Quem já pode se aposentar e continua a trabalhar pode receber o abono de permanência. Ele equivale, no máximo, à contribuição previdenciária, e é pago até a aposentadoria compulsória.',
    ['Constituição Federal, art. 40, § 19', 'Emenda Constitucional nº 103/2019, art. 3º, § 3º'],
  ],
  [
    'horario especial estudante deficien',
    'O estudante pode ter horário especial quando as aulas e o expediente não combinam, e compensa as horas. A pessoa com deficiência, ou que tem cônjuge, filho ou dependente com deficiência, não precisa compensar.',
    [statute('art. 98')],
  ],
  [
    'substitui chefe chefia',
    'Quem substitui o titular de um cargo de chefia ou direção escolhe a remuneração de um dos dois cargos. A retribuição é paga na proporção dos dias de efetiva substituição.',
    [statute('art. 38')],
  ],
]

/** A question with this word fails, for whoever wants to see what happens then. */
export const FAILS = 'indisponível'

/** What most words of the question are about; what the assistant does not know, it does not make up. */
export function answerTo(question: string) {
  const asked = plain(question.replaceAll('-', ' '))
    .split(/[^a-z0-9]+/)
    .filter(Boolean)
  const isAbout = (beginning: string) => asked.some(word => word.startsWith(beginning))
  const [best] = laws
    .map(([words, answer, references]) => ({
      hits: words.split(' ').filter(isAbout).length,
      answer,
      references,
    }))
    .sort((one, other) => other.hits - one.hits)
  if (best?.hits) return best
  return {
    answer: `Não encontrei na legislação uma resposta para “${question}”. Tente com outras palavras, ou pergunte à sua unidade de gestão de pessoas.`,
    references: [],
  }
}
