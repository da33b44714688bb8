import { diaEHora, ultimoDia } from '../../../src/areas/certificates/days.ts'
import {
  GetPericiaDetalhesResponseRec,
  PericiaRec,
} from '../../../src/areas/certificates/examinations/records.ts'
import { isWorkday } from '../../people/holidays.ts'
import type { Person } from '../../people/people.ts'
import { refuse, whenDue } from '../../runtime/answer.ts'
import { inDays, isoDateTime, now, today } from '../../runtime/clock.ts'
import { collection, type Kept, together } from '../../runtime/store.ts'
import { certificatesOf, moveTo, periodOf } from './certificates.ts'

const types = { PERICIA: 'Perícia', RECONSIDERACAO: 'Reconsideração', RECURSO: 'Recurso' }
const states = { AGENDADA: 'Agendada', CONCLUIDA: 'Concluída', CANCELADA: 'Cancelada' }
const IN_PERSON = 1
export const BY_VIDEO = 2
export const modalities = [
  { codigo: IN_PERSON, descricao: 'Presencial' },
  { codigo: BY_VIDEO, descricao: 'Por vídeo' },
]

export const places = [
  {
    id: 1,
    name: 'Unidade de Saúde da Asa Norte',
    address: 'SGAN 601, Bloco B, térreo, Brasília/DF',
    by: IN_PERSON,
  },
  {
    id: 2,
    name: 'Unidade de Saúde da Esplanada',
    address: 'Esplanada dos Ministérios, Bloco F, anexo, Brasília/DF',
    by: IN_PERSON,
  },
  {
    id: 3,
    name: 'Polo de Perícias de Taguatinga',
    address: 'QNM 28, Taguatinga, Brasília/DF',
    by: IN_PERSON,
  },
  {
    id: 9,
    name: 'Atendimento por vídeo',
    address: 'O link chega por mensagem uma hora antes.',
    by: BY_VIDEO,
  },
]
const placeOf = (id: number) =>
  places.find(place => place.id === id) ?? refuse('Esta unidade não atende mais.')

export interface Examination {
  link: string
  certificate: number
  type: keyof typeof types
  /** The examination that a reconsideration or an appeal contests. */
  of: number
  /** Who holds it: a unit, or one of the two that have lists of their own. */
  holder: 'UNIDADE' | 'VIDEO' | 'PMF'
  place: number
  date: string
  start: number
  end: number
  state: keyof typeof states
  result: string
  reason: string
  documents: { id: number; name: string }[]
  tieBreak?: { Data: string; Resultado: string }
}
type FiledExamination = Kept<Examination>
/** By registration. */
const examinations = collection<Examination>('pericia', 5200)

/** An examination is over when its time has passed, and with it the certificate's analysis. */
function settled(examination: FiledExamination): FiledExamination {
  const end = `${examination.date}T${String(examination.end)
    .padStart(6, '0')
    .replace(/(..)(..)(..)/, '$1:$2:$3')}`
  if (examination.state !== 'AGENDADA' || end > isoDateTime(now())) return examination
  const certificate = certificatesOf(examination.link).find(({ id }) => id === examination.certificate)
  const result = certificate ? `Licença concedida de ${periodOf(certificate)}.` : 'Licença concedida.'
  return together(() => {
    if (certificate?.state === 'PERICIA_AGENDADA')
      moveTo(certificate, 'CONCEDIDO', 'A perícia confirmou o afastamento.', { at: end })
    return examinations.change(examination.link, { ...examination, state: 'CONCLUIDA', result })
  })
}
whenDue(({ links }) => {
  for (const { registration } of links) examinationsOf(registration)
})

/** Those of a link: the next one first, then what is over, the latest first. */
export function examinationsOf(registration: string) {
  const all = examinations
    .of(registration)
    .map(settled)
    .sort((a, b) => b.date.localeCompare(a.date) || b.start - a.start)
  const isBooked = ({ state }: Examination) => state === 'AGENDADA'
  return [...all.filter(isBooked).reverse(), ...all.filter(examination => !isBooked(examination))]
}
/** One of the person's, under whichever link it is: an action names the examination alone. */
export const findExamination = ({ links }: Person, id: number) =>
  links
    .flatMap(({ registration }) => examinationsOf(registration))
    .find(examination => examination.id === id) ?? refuse('Esta perícia não existe mais.')

export const addExamination = (
  link: string,
  values: Pick<Examination, 'certificate' | 'date' | 'start' | 'end'> & Partial<Examination>,
) =>
  examinations.add(link, {
    link,
    type: 'PERICIA',
    of: 0,
    holder: 'UNIDADE',
    place: 1,
    state: 'AGENDADA',
    result: '',
    reason: '',
    documents: [],
    ...values,
  })
export const changeExamination = (examination: FiledExamination, changes: Partial<Examination>) =>
  examinations.change(examination.link, { ...examination, ...changes })

// Times. Somebody else has every third of them.

const hhmmss = (minutes: number) => Math.floor(minutes / 60) * 10_000 + (minutes % 60) * 100
const HALF_HOURS = [8, 8.5, 9, 9.5, 10, 10.5, 11, 13.5, 14, 14.5, 15, 15.5, 16, 16.5]
const dayNumber = (date: string) => Date.parse(`${date}T00:00:00Z`) / 86_400_000

export const freeTimes = (place: number, date: string) =>
  HALF_HOURS.map((hour, at) => ({ HoraInicio: hhmmss(hour * 60), HoraFim: hhmmss(hour * 60 + 30), at }))
    .filter(({ at }) => (dayNumber(date) + place + at) % 3)
    .filter(
      ({ HoraInicio }) =>
        !examinations
          .all()
          .some(
            other =>
              other.state === 'AGENDADA' &&
              other.place === place &&
              other.date === date &&
              other.start === HoraInicio,
          ),
    )
    .map(({ HoraInicio, HoraFim }) => ({ HoraInicio, HoraFim }))

export const freeDays = (place: number) =>
  Array.from({ length: 14 }, (_, at) => inDays(at + 2))
    .filter(date => isWorkday(date) && (dayNumber(date) + place) % 4)
    .filter(date => freeTimes(place, date).length)

/** The board that reconsiders meets every other Monday, twice a day. */
export const BOARD = 1
const MEETING = dayNumber('2027-03-15')
export const boardTimes = () =>
  Array.from({ length: 90 }, (_, at) => inDays(at + 2))
    .filter(date => (dayNumber(date) - MEETING) % 14 === 0 && isWorkday(date))
    .slice(0, 6)
    .flatMap(Data => [93_000, 143_000].map(HoraInicio => ({ Data, HoraInicio, Local: placeOf(BOARD).name })))

/** Days after an examination on which it can still be contested. */
export const DAYS_TO_CONTEST = 60
export function lastDayToContest(examination: FiledExamination, all = examinationsOf(examination.link)) {
  const { type, state, date, id } = examination
  if (type !== 'PERICIA' || state !== 'CONCLUIDA') return ''
  if (all.some(({ of, state }) => of === id && state !== 'CANCELADA')) return ''
  const last = ultimoDia(date, DAYS_TO_CONTEST + 1)
  return last >= today() ? last : ''
}

export function asListItem({ id, type, state, ...examination }: FiledExamination) {
  const { name, address, by } = placeOf(examination.place)
  return PericiaRec({
    Id: id,
    Tipo: { Codigo: Object.keys(types).indexOf(type) + 1, Nome: types[type] },
    Situacao: states[state],
    Concluida: state === 'CONCLUIDA',
    Agendamento: {
      IdAtestado: examination.certificate,
      Data: examination.date,
      HoraInicio: examination.start,
      HoraFim: examination.end,
      Modalidade: modalities.find(({ codigo }) => codigo === by)!,
      Local: { Codigo: examination.place, Descricao: name, CamposHospitalares: false },
      Endereco: address,
    },
  })
}
export function asDetail(examination: FiledExamination) {
  const all = examinationsOf(examination.link)
  const certificate = certificatesOf(examination.link).find(({ id }) => id === examination.certificate)
  const isBooked = examination.state === 'AGENDADA'
  return GetPericiaDetalhesResponseRec({
    ...asListItem(examination),
    Original: { Ano: Number(examination.date.slice(0, 4)), Numero: examination.id },
    Resultado: examination.result,
    Periodo: certificate ? periodOf(certificate) : '',
    anexos: examination.documents.map(({ id, name }) => ({ id: String(id), nome: name })),
    RecursosReconsideracoes: all
      .filter(({ of, holder }) => of === examination.id && holder === 'UNIDADE')
      .map(asListItem),
    ...(examination.tieBreak && { PericiaDesempate: examination.tieBreak }),
    PodeCancelar: isBooked,
    PodeReagendar: isBooked && examination.type === 'PERICIA',
    PodeAnexar: isBooked,
    PrazoReconsideracao: lastDayToContest(examination, all),
  })
}
/** When and where, in words. */
export const whenAndWhere = ({ date, start, place }: Pick<Examination, 'date' | 'start' | 'place'>) =>
  `${diaEHora(date, start)}, ${placeOf(place).name}`
/** What a certificate's history says of it. */
export const markedFor = (slot: Parameters<typeof whenAndWhere>[0]) =>
  `Perícia marcada para ${whenAndWhere(slot)}.`
