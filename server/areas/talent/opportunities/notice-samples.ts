/*
 * Fills the store with four sample notices and a few applications to them. Days are counted from
 * the day on which the seed runs, so three notices are open and one has closed whatever the
 * calendar says. The notices come first, because the applications need the ids that the store
 * gives them. The talent tests rely on the first notice being number 101 and on its two
 * opportunities, so the order of publication matters.
 */
import { everybody } from '../../../people/colleagues.ts'
import { agencies, byName, type Person } from '../../../people/people.ts'
import { inDays } from '../../../runtime/clock.ts'
import { seed } from '../../../runtime/store.ts'
import { applications, type Notice, notices } from './notices.ts'

/**
 * Shared by the four notices; publish adds it, which is why its callers cannot pass a legal text
 * of their own.
 */
const LEGAL =
  '<p>Podem participar servidores ativos, ex-servidores e pessoas sem vínculo, conforme o tipo de movimentação.</p><ul><li>Não estar em licença ou afastamento durante a seleção.</li><li>Não responder a processo disciplinar.</li><li>Ter a anuência do órgão de origem, quando houver.</li></ul>'

seed('editais', () => {
  // Both numbers count days from today: closes runs forward and ago runs back, so 2 and 12 mean
  // published twelve days ago and closing in two days. A negative closes gives a notice that has
  // already closed. Notices belong to no person and are kept under the empty owner, the same one
  // that findNotice reads with.
  const publish = (notice: Omit<Notice, 'legal' | 'published' | 'closes'>, closes: number, ago: number) =>
    notices.add('', { legal: LEGAL, published: inDays(-ago), closes: inDays(closes), ...notice })

  // Kept in a variable because applications below need its id. It is the only sample with two
  // opportunities, and the tests apply to both, so their ids 1 and 2 must stay. The preamble and
  // the first tasks mix script elements and an image handler into the prose; a page that ran them
  // would set window.invaded. The optional lists differ between the two: the first has no
  // certifications, the second no languages, formations or courses, and those reach the reply as
  // empty lists.
  const data = publish(
    {
      title: 'Análise de dados para a gestão de pessoas',
      agency: agencies.map,
      city: 'Brasília/DF',
      movement: 'FORCA',
      programme: 'PARC',
      preamble:
        '<p>O <b>Ministério da Administração Pública</b> torna pública a seleção de profissionais para a sua equipe de dados.</p><script>window.invaded = true</script><p>A equipe cuida dos painéis que todos os órgãos usam para planejar concursos, capacitações e aposentadorias. <img src="x" onerror="window.invaded = true">São cinco pessoas hoje, e chegam mais duas com esta seleção. O trabalho começa em até trinta dias depois do resultado.</p>',
      unit: '<p>A Coordenação-Geral de Gestão de Pessoas fica no centro de Brasília, com metrô e bicicletário na porta. Metade da semana é a distância.</p>',
      about: '<p>São duas oportunidades. Você pode se candidatar a ambas.</p>',
      opportunities: [
        {
          id: '1',
          name: 'Analista de dados de pessoal',
          summary: '  <p>Transformar os dados de pessoal em respostas que os gestores entendam.</p> ',
          tasks:
            '<ul><li>Preparar e conferir os dados de todos os órgãos.</li><li>Criar painéis e cuidar deles.</li><li>Explicar os resultados a quem decide.</li></ul><script>window.invaded = true</script>',
          places: 1,
          areas: ['Análise de dados', 'Gestão de pessoas'],
          competences: ['Visualização de dados', 'Análise de indicadores'],
          knowledge: ['Estatística aplicada', 'Painéis de dados'],
          schooling: 3,
          languages: [['Inglês', 'BAS', 'NEN', 'BAS', 'INT']],
          formations: ['Graduação em qualquer área'],
          courses: ['Proteção de dados pessoais'],
          experiences: ['Dois anos com análise de dados'],
        },
        {
          id: '2',
          name: 'Redação de relatórios de gestão',
          summary: '<p>Escrever, em linguagem simples, o que os números contam.</p>',
          tasks: '<p>Redação, revisão e publicação dos relatórios trimestrais.</p>',
          places: 1,
          areas: ['Comunicação institucional', 'Gestão de pessoas'],
          competences: ['Elaboração de relatórios', 'Redação oficial'],
          knowledge: ['Editor de textos'],
          schooling: 3,
          certifications: ['Nenhuma é obrigatória'],
          experiences: ['Um ano com redação técnica'],
        },
      ],
    },
    2,
    12,
  )
  // Open for nine more days. The movement and programme must be keys of the tables in notices.ts,
  // here TEMP and PRES, since replies look their descriptions up by them.
  publish(
    {
      title: 'Gestão de projetos de abastecimento',
      agency: agencies.ina,
      city: 'Recife/PE',
      movement: 'TEMP',
      programme: 'PRES',
      preamble:
        '<p>O Instituto Nacional de Águas procura pessoas para acompanhar obras e convênios no semiárido.</p>',
      unit: '<p>A superintendência regional tem vinte servidores e atende quatro estados.</p>',
      about: '<p>Contrato de dois anos, que pode ser renovado uma vez.</p>',
      opportunities: [
        {
          id: '1',
          name: 'Gestão de projetos de abastecimento',
          summary: '<p>Acompanhar convênios com municípios, da assinatura à entrega da água.</p>',
          tasks: '<p>Visitas, prestação de contas e contato com prefeituras e associações.</p>',
          places: 4,
          areas: ['Gestão de projetos', 'Recursos hídricos'],
          competences: ['Fiscalização de contratos', 'Elaboração de relatórios'],
          knowledge: ['Planilhas eletrônicas'],
          schooling: 3,
          formations: ['Engenharia, Administração ou áreas afins'],
          experiences: ['Projetos com recursos públicos ou doações'],
        },
      ],
    },
    9,
    3,
  )
  // The only sample with schooling 1, so a search for that level finds this notice alone. Its
  // language row reads name, listening, speaking, writing, reading: Libras has BAS for the first
  // two skills and NEN for the last two.
  publish(
    {
      title: 'Atendimento ao estudante',
      agency: agencies.ufp,
      city: 'Goiânia/GO',
      movement: 'CESSAO',
      programme: 'PRES',
      preamble: '<p>A Universidade Federal do Planalto reforça a equipe que recebe os estudantes.</p>',
      unit: '<p>O atendimento funciona das 08:00 às 20:00, em dois turnos.</p>',
      about: '<p>Uma oportunidade em cada turno.</p>',
      opportunities: [
        {
          id: '1',
          name: 'Atendimento ao estudante',
          summary: '<p>Receber, ouvir e resolver: matrícula, bolsas e moradia.</p>',
          tasks: '<p>Atendimento presencial e por mensagem.</p>',
          places: 2,
          areas: ['Atendimento ao cidadão'],
          competences: ['Mediação'],
          knowledge: ['Sistema de processo eletrônico'],
          schooling: 1,
          languages: [['Libras', 'BAS', 'BAS', 'NEN', 'NEN']],
        },
      ],
    },
    10,
    1,
  )
  // Closed five days ago after opening forty days ago. It still appears in the full list, but with
  // no days left, and it drops out of recommendations and of searches for open registrations.
  const closed = publish(
    {
      title: 'Chefia da Divisão de Acervos',
      agency: agencies.ipc,
      city: 'Rio de Janeiro/RJ',
      movement: 'FUNCAO',
      programme: 'PARC',
      preamble: '<p>O Instituto do Patrimônio Cultural seleciona quem vai coordenar os seus acervos.</p>',
      unit: '<p>A divisão cuida de doze mil peças.</p>',
      about: '<p>Função comissionada executiva.</p>',
      opportunities: [
        {
          id: '1',
          name: 'Chefia da Divisão de Acervos',
          summary: '<p>Coordenar a equipe e a política de conservação.</p>',
          tasks: '<p>Planejamento, orçamento e relação com museus.</p>',
          places: 1,
          areas: ['Gestão da informação e arquivos', 'Gestão de pessoas'],
          competences: ['Gestão de equipes'],
          knowledge: ['Orçamento público'],
          schooling: 3,
        },
      ],
    },
    -5,
    40,
  )
  // Writes straight to the store under the person's CPF, where applicationOf and hasApplied look.
  // No closing day is checked here, so an application to the closed notice can be planted too.
  const apply = ({ cpf }: Person, notice: number, opportunity: string) =>
    applications.add(cpf, { notice, opportunity, documents: [] })
  // The last four people and Beatriz apply to the same opportunity, which gives it candidates whom
  // other people's replies must not name. The tests check this with Marina's session.
  for (const person of everybody.slice(-4)) apply(person, data.id, '1')
  apply(byName('Beatriz')!, data.id, '1')
  // Gives Marina an application whose notice has closed, so her list of applications has an entry
  // with an empty count of days.
  apply(byName('Marina')!, closed.id, '1')
})
