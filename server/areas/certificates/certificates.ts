import { periodo, ultimoDia } from '../../../src/areas/certificates/days.ts'
import {
  type GetAtestadosV4ResponseRec,
  GetAtestadoV4RestResponseRec,
  type PostAtestadosRestRequestRec,
} from '../../../src/areas/certificates/records.ts'
import { decrypt } from '../../frame/module.ts'
import { absences, takenIn, VACATION } from '../../people/absences.ts'
import { holderOf, ownerOf } from '../../people/colleagues.ts'
import { diseaseOf } from '../../people/diseases.ts'
import { writeTo } from '../../people/inbox.ts'
import type { Link, Person } from '../../people/people.ts'
import { refuse, whenDue } from '../../runtime/answer.ts'
import { at, isoDate, isoDateTime, now } from '../../runtime/clock.ts'
import { collection, type Kept, together } from '../../runtime/store.ts'
import { putOff, toldPutOff } from '../vacation/put-off.ts'

/** A certificate's situations: the code, what people read, and what comes next. */
export const situations = {
  ENVIADO: ['1', 'Enviado para análise', 'A análise começa em instantes.'],
  EM_ANALISE: ['2', 'Em análise', 'Você recebe uma mensagem com o resultado.'],
  DEVOLVIDO: ['3', 'Devolvido para correção', 'Corrija o que foi apontado e envie outra vez.'],
  PERICIA_AGENDADA: ['4', 'Perícia agendada', 'Tenha o atestado original em mãos.'],
  PERICIA_EXIGIDA: ['5', 'Aguardando agendamento de perícia', 'Escolha o dia e a hora da perícia.'],
  CONCEDIDO: ['6', 'Licença concedida', 'Os dias concedidos já constam dos seus afastamentos.'],
  NEGADO: ['7', 'Licença não concedida', 'O motivo está no histórico.'],
} satisfies Record<string, [code: string, name: string, next: string]>
export type State = keyof typeof situations

/** What the menu counts, each under the code of its first situation. */
export const counters = {
  EnviadoParaAnalise: ['Enviados para análise', ['ENVIADO']],
  EmAnalise: ['Em análise', ['EM_ANALISE']],
  PendenteAcaoServidor: ['Com pendência', ['DEVOLVIDO', 'PERICIA_EXIGIDA']],
  PericiaAgendada: ['Com perícia agendada', ['PERICIA_AGENDADA']],
} satisfies Record<string, [name: string, states: State[]]>

export const kindsOfLeave = [
  { Codigo: '1', Descricao: 'Tratamento de saúde', Destaque: true, PadraoNoFiltroAnalise: true },
  { Codigo: '2', Descricao: 'Tratamento odontológico', Destaque: false, PadraoNoFiltroAnalise: true },
  { Codigo: '3', Descricao: 'Acidente em serviço', Destaque: false, PadraoNoFiltroAnalise: false },
]

export interface Certificate {
  /** The registration under which it was filed. */
  link: string
  state: State
  sent: string
  modified: string
  data: PostAtestadosRestRequestRec
  /** Its file and the proof of incapacity, in the store of uploads; sample data have none. */
  file: number
  proof: number
  wrong: { Codigo: string; Descricao: string }[]
  documents: { id: number; name: string }[]
  /** The person has no more documents to add. */
  documentsDone: boolean
  history: { Data: string; Situacao: string; Observacao: string }[]
  /** When its situation changes by itself. */
  due: string
}
export type FiledCertificate = Kept<Certificate>
/** By registration. */
const certificates = collection<Certificate>('atestado', 31400)

const inSeconds = (seconds: number, from = now()) => isoDateTime(new Date(from.getTime() + seconds * 1000))
const step = (state: State, Observacao: string, Data = isoDateTime(now())) => ({
  Data,
  Situacao: situations[state][1],
  Observacao,
})

const lastDay = ({ data }: Certificate) => ultimoDia(data.DataAtestado, data.DiasAfastamento)
export const periodOf = (certificate: Certificate) =>
  periodo({ DataAtestado: certificate.data.DataAtestado, DataFim: lastDay(certificate) })

/** Brings a certificate into another situation, and tells the person where they have to know. */
export function moveTo(
  certificate: FiledCertificate,
  state: State,
  remark: string,
  { at = isoDateTime(now()), ...changes }: Partial<Certificate> & { at?: string } = {},
): FiledCertificate {
  return together(() => {
    const { link } = holderOf(certificate.link)!
    const days = { start: certificate.data.DataAtestado, end: lastDay(certificate) }
    const vacation = state === 'CONCEDIDO' ? toldPutOff(link, days) : ''
    if (state === 'CONCEDIDO') {
      putOff(link, days)
      absences.add(certificate.link, { group: 'SAUDE', ...days })
    }
    if (['DEVOLVIDO', 'PERICIA_EXIGIDA', 'CONCEDIDO', 'NEGADO'].includes(state))
      writeTo(ownerOf(certificate.link)!, {
        from: 'Saúde do Servidor',
        subject: `Atestado médico: ${situations[state][1].toLowerCase()}`,
        // The inbox may show on a screen that others see: it names no disease.
        text: [`Atestado de ${periodOf(certificate)}.`, remark, situations[state][2], vacation]
          .filter(Boolean)
          .join('\n\n'),
        leadsTo: ['AtestadosMenu', 'Ver meus atestados'],
        link,
        sent: at,
      })
    return certificates.change(certificate.link, {
      ...certificate,
      due: '',
      modified: at,
      ...changes,
      state,
      history: [...certificate.history, step(state, remark, at)],
    })
  })
}

/** What becomes of certificates, in turn: whoever tries the app sees each of them. */
const OUTCOMES: [State, string][] = [
  ['CONCEDIDO', 'O atestado foi conferido e a licença, concedida.'],
  ['DEVOLVIDO', 'O número de registro do profissional não foi encontrado no conselho.'],
  ['PERICIA_EXIGIDA', 'A licença depende de uma perícia médica.'],
  ['NEGADO', 'O período já está coberto por outra licença.'],
]
/** Whether another leave has all of its days. */
function isCovered(certificate: Certificate) {
  const [start, end] = [certificate.data.DataAtestado, lastDay(certificate)]
  return takenIn(
    holderOf(certificate.link)!.link,
    { start, end },
    away => away.reason !== VACATION && away.start <= start && end <= away.end,
  )
}
export const wrongRegistration = [{ Codigo: 'RegistroConselho', Descricao: 'Número de registro no conselho' }]

export const wasReturned = ({ history }: Certificate) =>
  history.some(({ Situacao }) => Situacao === situations.DEVOLVIDO[1])

function settled(certificate: FiledCertificate): FiledCertificate {
  const { due, state, link } = certificate
  if (!due || due > isoDateTime(now())) return certificate
  if (state === 'ENVIADO')
    return settled(
      moveTo(certificate, 'EM_ANALISE', 'A análise começou.', {
        at: due,
        due: inSeconds(60, new Date(due)),
      }),
    )
  const filedBefore = certificates.of(link).filter(({ id, file }) => file && id < certificate.id)
  const [outcome, remark] = isCovered(certificate)
    ? OUTCOMES[3]!
    : wasReturned(certificate)
      ? OUTCOMES[0]!
      : OUTCOMES[filedBefore.length % OUTCOMES.length]!
  const wrong = outcome === 'DEVOLVIDO' ? wrongRegistration : []
  return at(due, () => moveTo(certificate, outcome, remark, { at: due, wrong }))
}
whenDue(({ links }) => {
  for (const { registration } of links) certificatesOf(registration)
})

/** Those of a link, the newest leave first, each as it stands by now. */
export const certificatesOf = (registration: string) =>
  certificates
    .of(registration)
    .map(settled)
    .sort((a, b) => b.data.DataAtestado.localeCompare(a.data.DataAtestado) || b.id - a.id)

/** One of the person's, under whichever link it was filed: an action names the certificate alone. */
export const certificateOf = ({ links }: Person, id: number) =>
  links.flatMap(({ registration }) => certificatesOf(registration)).find(certificate => certificate.id === id)
export const findCertificate = (person: Person, id: number) =>
  certificateOf(person, id) ?? refuse('Este atestado não existe mais.')
/** The certificate of an id in the form in which it travels between screens, which show those of the link in use. */
export function openCertificate({ person, link }: { person: Person; link?: Link }, text: string) {
  const found = findCertificate(person, Number(decrypt(text, person.cpf)))
  return found.link === link?.registration ? found : refuse('Este atestado não é do vínculo em uso.')
}

type New = Pick<Certificate, 'data'> & Partial<Certificate>
/** Files a certificate; with a `due`, its situation changes by itself from then on. */
export const fileCertificate = (link: string, values: New) =>
  certificates.add(link, {
    link,
    state: 'ENVIADO',
    sent: isoDateTime(now()),
    modified: isoDateTime(now()),
    file: 0,
    proof: 0,
    wrong: [],
    documents: [],
    documentsDone: false,
    history: [step('ENVIADO', 'Atestado recebido.', values.sent)],
    due: inSeconds(60),
    ...values,
  })
export const changeCertificate = (certificate: FiledCertificate, changes: Partial<Certificate>) =>
  certificates.change(certificate.link, { ...certificate, ...changes })
/** Sends it into the analysis anew. */
export const fileAgain = (certificate: FiledCertificate, changes: Partial<Certificate>) =>
  moveTo(certificate, 'ENVIADO', 'Correção recebida.', {
    ...changes,
    wrong: [],
    documentsDone: false,
    due: inSeconds(60),
  })
export const deleteCertificate = ({ id }: FiledCertificate) => certificates.delete(id)

/** Documents can be added as long as nothing is decided. */
export const takesDocuments = ({ state }: Certificate) => !['CONCEDIDO', 'NEGADO'].includes(state)
const booksExamination = ({ state }: Certificate) => state === 'PERICIA_EXIGIDA'

export const asListItem = (certificate: FiledCertificate): GetAtestadosV4ResponseRec => {
  const [Codigo, Descricao, next] = situations[certificate.state]
  const TemPericia = certificate.state === 'PERICIA_AGENDADA'
  return {
    Id: certificate.id,
    DataAtestado: certificate.data.DataAtestado,
    DataFim: lastDay(certificate),
    DiasAfastamento: certificate.data.DiasAfastamento,
    Especie: kindsOfLeave.find(({ Codigo }) => Number(Codigo) === certificate.data.Especie)!,
    Situacao: { Codigo, Descricao },
    // When and where it is.
    ProximoPasso: TemPericia ? `${certificate.history.at(-1)!.Observacao} ${next}` : next,
    TemPericia,
    PodeAlterar: certificate.state === 'DEVOLVIDO',
    PodeAgendar: booksExamination(certificate),
  }
}

export function asDetail(certificate: FiledCertificate, proofName = '') {
  const disease = diseaseOf(certificate.data.Cid)
  return GetAtestadoV4RestResponseRec({
    ...certificate.data,
    ...asListItem(certificate),
    Cid: {
      Codigo: certificate.data.Cid,
      Descricao: disease?.name ?? '',
      CamposHospitalares: disease?.hospital ?? false,
    },
    DataSolicitacao: isoDate(new Date(certificate.sent)),
    DataModificacao: certificate.modified,
    NomeComprovante: proofName,
    CamposIncorretos: certificate.wrong,
    Anexos: certificate.documents.map(({ id, name }) => ({
      id: String(id),
      nome: name,
      classificacao: { codigo: 'COMPL', descricao: 'Documento complementar' },
    })),
    Historico: [...certificate.history].reverse(),
    PodeExcluir: certificate.state === 'ENVIADO',
    PodeAnexar: takesDocuments(certificate),
  })
}
