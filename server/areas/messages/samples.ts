/*
 * Fills the inboxes with sample messages. Marina gets a long history of letters and two years of
 * payslip notices; everybody else gets a welcome and, with an active first link, two notices. Ages
 * are given in days before today, so the inbox looks equally fresh whenever it is seeded. plant
 * turns the ages into dates and puts the messages in from the oldest to the newest.
 */
import type { Kind } from '../../../src/app/catalogue/catalogue.ts'
import { formatMonth } from '../../../src/app/text/formats.ts'
import { kindOf } from '../../frame/permissions.ts'
import { aboutLink, type Message, put, underLink, wayTo } from '../../people/inbox.ts'
import { byName, type Link, type Person, people } from '../../people/people.ts'
import { inDays } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'

/**
 * ago is the age in days, and time the hour of sending if the usual one won't do. Of the message
 * itself only subject and html are required; plant or put supplies the rest.
 */
type Sample = Pick<Message, 'subject' | 'html'> & Partial<Message> & { ago: number; time?: string }

/**
 * The attachments have a name and no content: whoever opens one gets a sheet that is made at that
 * moment.
 */
const pdf = (...names: string[]) => ({ attachments: names.map(name => ({ name: `${name}.pdf` })) })
/**
 * Spread into a sample, it overrides the read: true that plant starts from.
 */
const unread = { read: false }
const PAY = { from: 'Coordenação de Pagamento' }
const HEALTH = { from: 'Saúde do Servidor' }
const SCHOOL = { from: 'Escola Nacional' }
const APP = { from: 'Equipe Mirtal' }

/** What the app has for each kind of user. */
const offers: Record<Kind, string> = {
  servidor: 'acompanha sua vida funcional: contracheques, férias, frequência e solicitações',
  aposentado: 'encontra seus contracheques, a prova de vida e suas solicitações',
  pensionista: 'encontra seus contracheques, a prova de vida e suas solicitações',
  estagiario: 'acompanha seu estágio: bolsa, frequência e solicitações',
  exServidor: 'encontra seus contracheques, seus dados funcionais e suas solicitações',
  externo: 'encontra vagas abertas no serviço público, e se candidata com o seu currículo',
}
/**
 * Being a candidate is tested first, whatever links the person has; for the others the first link
 * decides the kind.
 */
const offerTo = (person: Person) =>
  person.candidate
    ? 'acompanha o seu ingresso no serviço público, dos documentos à posse'
    : offers[kindOf({ person, link: person.links[0] })]
/** Whoever has no link keeps their contacts in the curriculum. */
const firstThing = ({ candidate, external }: Person) => {
  if (candidate) return 'abra o ingresso na tela inicial e veja os documentos de que vai precisar'
  return external ? 'complete o seu currículo' : 'confira se os seus dados e contatos estão certos'
}
/**
 * At 40 days it is older than both payslip notices that most people get, which are 5 and 35 days
 * old, so it stands at the end of their list.
 */
const welcome = (person: Person): Sample => ({
  ago: 40,
  ...APP,
  subject: 'Boas-vindas ao Mirtal',
  html: `<p>Olá!</p><p>Aqui você ${offerTo(person)}. Para começar, ${firstThing(person)}.</p><p>Um abraço e bom proveito,<br>Equipe Mirtal</p>`,
})

/**
 * Written for Marina, down to the links that lead to her own registration. They needn't stand in
 * order of age, as plant sorts them: the one of 29 days comes after the one of 97. Since they are
 * built when the module loads, Marina must already be among the people by then.
 */
const letters: Sample[] = [
  {
    ago: 1,
    ...unread,
    ...PAY,
    subject: 'Informe de rendimentos: confira os seus dados',
    html: '<p>O informe de rendimentos já pode ser baixado no aplicativo. Antes de declarar, confira se os seus <b>dependentes</b> estão certos: o que mudar depois não entra na declaração deste ano.</p><table><tr><th>Até</th><th>O que fazer</th></tr><tr><td>15/01</td><td>Conferir os dependentes</td></tr><tr><td>31/01</td><td>Enviar os comprovantes que faltam</td></tr></table><p>Veja também os seus <a href="/mirtal/ContrachequeLista">contracheques do ano</a> e o <a href="https://exemplo.gov.br/irpf">calendário da declaração</a>.</p>',
    ...pdf('Orientações sobre dependentes', 'Calendário da declaração'),
  },
  {
    ago: 3,
    ...unread,
    ...HEALTH,
    subject: 'Exame periódico: próximas etapas',
    html: `<p>Você confirmou seu exame periódico. Ele é gratuito, feito no horário de trabalho e leva cerca de uma hora.</p><p>Antes dele, responda ao questionário e baixe as guias em <a href="/mirtal/${underLink(byName('Marina')!.links[0]!, 'MinhaSaude')}">Minha saúde</a>.</p>${aboutLink(byName('Marina')!.links[0])}`,
  },
  {
    ago: 9,
    subject: 'Recesso de fim de ano: como compensar',
    html: '<p>Quem participou do recesso compensa as horas até 31 de maio. Combine com a sua chefia como prefere fazer: antes ou depois do expediente.</p>',
    ...pdf('Portaria do recesso'),
  },
  {
    ago: 38,
    ...SCHOOL,
    subject: 'Inscrições abertas: liderança no serviço público',
    html: '<p>O curso é a distância, dura seis semanas e vale 40 horas. As vagas são poucas: inscreva-se até o fim do mês.</p>',
  },
  {
    ago: 66,
    subject: 'Programe as férias do próximo ano',
    html: '<p>As férias do próximo ano já podem ser programadas, em até três parcelas. Fale antes com a sua chefia.</p>',
  },
  {
    ago: 97,
    ...HEALTH,
    subject: 'Vacinação contra a gripe no seu prédio',
    html: '<p>A equipe de saúde estará no térreo de terça a quinta, das 09:00 às 16:00. Leve um documento com foto.</p>',
  },
  {
    ago: 29,
    subject: 'Seu afastamento foi registrado',
    html: '<p>A licença para tratamento de saúde foi registrada no seu cadastro. Você não precisa fazer mais nada.</p>',
  },
  {
    ago: 160,
    ...APP,
    subject: 'Novidade: acompanhe suas solicitações',
    html: '<p>Agora você vê em que etapa está cada solicitação e recebe aqui o que a gestão de pessoas responder.</p>',
  },
  {
    ago: 205,
    ...SCHOOL,
    subject: 'Certificado disponível: redação oficial',
    html: '<p>Parabéns! Você concluiu o curso de redação oficial. O certificado segue em anexo.</p>',
    ...pdf('Certificado'),
  },
  {
    ago: 240,
    subject: 'Recadastramento da sua unidade',
    html: '<p>Uma vez por ano conferimos os dados de todas as unidades. Como chefe, você confirma quem trabalha na sua.</p>',
  },
  {
    ago: 283,
    ...PAY,
    subject: 'Adiantamento do 13º salário',
    html: '<p>A primeira parte do 13º salário entra na folha de junho para quem não a recebeu com as férias.</p>',
  },
  {
    ago: 331,
    ...HEALTH,
    subject: 'Plano de saúde: novos valores',
    html: '<p>Os valores do plano de saúde mudam no próximo mês. A tabela completa está em anexo.</p>',
    ...pdf('Tabela do plano de saúde'),
  },
  {
    ago: 365,
    subject: 'Atualize seu telefone e e-mail',
    html: '<p>É por eles que falamos com você quando há urgência. Confira se estão certos nos seus dados pessoais.</p>',
  },
  {
    ago: 402,
    ...SCHOOL,
    subject: 'Semana da inovação: programação completa',
    html: '<p>São cinco dias de palestras e oficinas, abertas a todos. Escolha as suas e inscreva-se.</p>',
    ...pdf('Programação'),
  },
  {
    ago: 455,
    subject: 'Mudança de endereço da Gestão de Pessoas',
    html: '<p>A partir de segunda-feira atendemos no 3º andar, sala 312, das 08:00 às 18:00.</p>',
  },
  {
    ago: 510,
    ...HEALTH,
    subject: 'Ginástica no trabalho: participe',
    html: '<p>Quinze minutos, duas vezes por semana, no auditório. Não é preciso se inscrever.</p>',
  },
  {
    ago: 570,
    subject: 'Avaliação de desempenho concluída',
    html: '<p>O resultado da sua avaliação foi publicado e já está na sua pasta funcional.</p>',
    ...pdf('Resultado da avaliação'),
  },
  {
    ago: 670,
    ...unread,
    subject: 'Teletrabalho: termo renovado',
    html: '<p>A chefia assinou a renovação do seu termo de adesão. Guarde a cópia em anexo.</p>',
    ...pdf('Termo de adesão'),
  },
  {
    ago: 690,
    subject: 'Crachá novo: retire o seu',
    html: '<p>O seu crachá está pronto na recepção do bloco principal.</p>',
  },
  {
    ago: 735,
    ...APP,
    subject: 'Seu vínculo já aparece no aplicativo',
    html: '<p>Os dados do seu vínculo foram conferidos e já podem ser consultados.</p>',
  },
]

/**
 * Notices for the given number of months, the newest first, each with a link to its own payslip.
 */
const payslips = (link: Link, months: number): Sample[] =>
  Array.from({ length: months }, (_, back) => {
    // 5, 35, 65 days and so on: with 24 months the oldest is 695 days old.
    const ago = 5 + back * 30
    // The payslip is for a month that lies 20 days before its notice. On 2027-01-04 the newest
    // notice is from 2026-12-30 and its date falls on 2026-12-10, so it announces December.
    const date = inDays(-ago - 20)
    // As numbers, year and month lose their padding: "03" goes into the address as mes=3.
    const [ano, mes] = date.split('-').map(Number)
    const month = formatMonth(date)
    return {
      ago,
      ...PAY,
      subject: `Contracheque de ${month}`,
      html: `<p>O seu contracheque de ${month} já está disponível. O pagamento entra na sua conta no segundo dia útil.</p>${aboutLink(link)}${wayTo(underLink(link, `ContrachequeDetalheV2?ano=${ano}&mes=${mes}`), 'Ver o contracheque')}`,
    }
  })

/**
 * Puts the samples into one inbox. The sort works on the array that it is given, which is no
 * trouble as the callers build a new one each time.
 */
const plant = (cpf: string, samples: Sample[]) => {
  // The oldest goes in first, so that the order in which messages are put matches the order in
  // which they were sent. The list falls back on ids when a message is gone, and counts on later
  // ones having higher ids.
  for (const { ago, time = '09:30:00', ...message } of samples.sort((one, other) => other.ago - one.ago))
    put(cpf, { read: true, sent: `${inDays(-ago)}T${time}`, ...message })
}

seed('mensagens', () => {
  const marina = byName('Marina')!
  // The welcome is moved back to 760 days, behind the oldest letter at 735 and the oldest payslip
  // notice at 695, so that it remains her first message. The later ago overrides the 40 that the
  // spread brings.
  plant(marina.cpf, [...letters, { ...welcome(marina), ago: 760 }, ...payslips(marina.links[0]!, 24)])
  for (const person of people)
    if (person !== marina)
      plant(person.cpf, [
        welcome(person),
        ...person.links.slice(0, 1).flatMap(link => (link.active ? payslips(link, 2) : [])),
      ])
})
