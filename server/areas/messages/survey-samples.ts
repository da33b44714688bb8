import { GetPesquisaResponseRec, PesquisaItemRec, PesquisaRec } from '../../../src/records/surveys.ts'
import type { Value } from '../../../src/runtime/record.ts'
import { dayOfStory } from '../../people/calendar.ts'
import { byName, type Person } from '../../people/people.ts'

export type Survey = Value<typeof GetPesquisaResponseRec>

const anonymous = {
  Codigo: 'ANONIMA',
  Descricao: 'Anônima',
  Mensagem: 'Ninguém saberá o que você respondeu.',
}
const named = {
  Codigo: 'IDENTIFICADA',
  Descricao: 'Identificada',
  Mensagem: 'Suas respostas ficam ligadas ao seu nome.',
}

const items = (...values: string[]) =>
  values.map((Value, at) => ({ Id: at + 1, Value, Order: at + 1, ChildOrder: at + 1, PairValue: '' }))
const scale = (...descriptions: string[]) =>
  descriptions.map((Desc, at) => ({ Val: String(at + 1), Desc, IsChecked: false }))
const unticked = (...values: string[]) => items(...values).map(item => ({ ...item, IsChecked: false }))

type Asked = Partial<PesquisaItemRec> & Pick<PesquisaItemRec, 'Tipo' | 'Titulo'>
function survey(
  about: Partial<PesquisaRec> & { Hash: string },
  questions: Asked[],
  terms: [title: string, html: string][] = [],
): Survey {
  const { Hash } = about
  return GetPesquisaResponseRec({
    Pesquisa: PesquisaRec({ ...about, QuantidadePerguntas: questions.length }),
    Termos: terms.map(([Titulo, Value], at) => ({
      Hash: `${Hash}-t${at + 1}`,
      Titulo,
      Estrutura: [{ Id: 1, Value, Type: 'html' }],
    })),
    Perguntas: questions.map((question, at) => PesquisaItemRec({ ...question, Hash: `${Hash}-${at + 1}` })),
  })
}

const climate = () =>
  survey(
    {
      Hash: '9f2c71d0',
      Titulo: 'Como é trabalhar aqui?',
      Descricao: 'Suas respostas ajudam a melhorar o dia a dia de todos.',
      DataFim: dayOfStory(20),
      Privacidade: anonymous,
    },
    [
      {
        Tipo: 'LSU',
        Titulo: 'Há quanto tempo você trabalha no órgão?',
        Obrigatoria: true,
        EstruturaLSU: {
          Values: items('Menos de 1 ano', 'De 1 a 5 anos', 'Mais de 5 anos').map(item => ({
            ...item,
            IsSelected: false,
          })),
        },
      },
      {
        Tipo: 'ESL',
        Titulo: 'Como você se sente no trabalho?',
        Obrigatoria: true,
        EstruturaESL: { Escala: scale('Muito mal', 'Mal', 'Mais ou menos', 'Bem', 'Muito bem') },
      },
      {
        Tipo: 'MUL',
        Titulo: 'O que mais ajuda no seu dia a dia?',
        EstruturaMUL: { Values: unticked('Minha equipe', 'Horário flexível', 'Teletrabalho', 'Cursos') },
      },
      {
        Tipo: 'CXS',
        Titulo: 'O que você já usou neste ano?',
        EstruturaCXS: { Values: unticked('Exame periódico', 'Ginástica no trabalho', 'Apoio psicológico') },
      },
      {
        Tipo: 'ELK',
        Titulo: 'Como está a sua unidade?',
        Obrigatoria: true,
        EstruturaELK: {
          Rows: items('Espaço e mobiliário', 'Computadores e rede', 'Conversa com a chefia'),
          Columns: items('Ruim', 'Regular', 'Bom', 'Ótimo'),
        },
      },
      { Tipo: 'DAT', Titulo: 'Quando foi a última reunião da sua equipe?' },
      { Tipo: 'TXT', Titulo: 'O que você mudaria primeiro?' },
    ],
    [
      [
        'Como usamos as respostas',
        '<p>Esta pesquisa é feita pela Gestão de Pessoas para conhecer melhor o ambiente de trabalho. Participar é <b>voluntário</b>: você pode parar quando quiser, sem dar explicações.</p><p>As respostas são guardadas sem o seu nome, a sua matrícula ou o seu CPF. Unidades com menos de cinco respostas são somadas a outras, para que ninguém possa ser reconhecido.</p><p>Os resultados são publicados em até sessenta dias, por unidade, e ficam disponíveis para todos os servidores. Eles servem para planejar cursos, reformas e ações de saúde.</p><p>Não escreva nomes de colegas nas respostas abertas. O que identificar alguém será retirado antes da análise.</p><p>Depois de dois anos as respostas são apagadas, e só os resultados somados permanecem.</p><p>Se tiver dúvidas, procure a Gestão de Pessoas do seu órgão.</p>',
      ],
      ['Participação', '<p>Ao enviar, você concorda em participar.</p>'],
    ],
  )

const app = () =>
  survey(
    { Hash: '41b8e6a3', Titulo: 'O que achou do aplicativo?', DataFim: dayOfStory(45), Privacidade: named },
    [
      {
        Tipo: 'ESL',
        Titulo: 'Foi fácil encontrar o que você procurava?',
        Obrigatoria: true,
        EstruturaESL: { Escala: scale('Difícil', 'Mais ou menos', 'Fácil') },
      },
      { Tipo: 'TXT', Titulo: 'O que falta?' },
    ],
  )

/** The surveys that are sent to somebody, answered or not. */
export const surveysFor = (person: Person) =>
  person === byName('Marina') ? [climate(), app()] : person.links[0]?.active ? [app()] : []
