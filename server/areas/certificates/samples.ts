import { telefoneDe } from '../../../src/app/people/phone.ts'
import { daysAfter } from '../../../src/app/text/days.ts'
import { PostAtestadosRestRequestRec } from '../../../src/areas/certificates/records.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { dayOfStory, type Period, when } from '../../people/calendar.ts'
import { isWorkday } from '../../people/holidays.ts'
import { byName } from '../../people/people.ts'
import { seed } from '../../runtime/store.ts'
import {
  type Certificate,
  fileCertificate,
  type State,
  situations,
  wrongRegistration,
} from './certificates.ts'
import { addExamination, freeDays, markedFor } from './examinations.ts'

interface Sample {
  of: string
  period: Period & { days: number }
  Cid: string
  state: State
  remark?: string
  /** The day on which it was sent; the first one of the leave, unless it says otherwise. */
  sentOn?: string
  more?: Partial<Certificate>
}
function sampleCertificate({ of, period, Cid, state, remark = '', sentOn = period.start, more }: Sample) {
  const person = byName(of)!
  const { Endereco, TelefoneCelular } = cadastroOf(person)
  const sent = `${sentOn}T10:20:00`
  const { Ddd, Numero } = telefoneDe(TelefoneCelular.Ddd + TelefoneCelular.Numero)
  return fileCertificate(person.links[0]!.registration, {
    state,
    sent,
    modified: sent,
    due: '',
    data: PostAtestadosRestRequestRec({
      Especie: Cid.startsWith('K0') ? 2 : 1,
      DataAtestado: period.start,
      DiasAfastamento: period.days,
      Cid,
      ProfissionalSaude: {
        Conselho: Cid.startsWith('K0') ? 'CRO' : 'CRM',
        Nome: Cid.startsWith('K0') ? 'Ivo Machado Reis' : 'Sônia Regina Prates',
        RegistroConselho: '18452',
        SiglaUFConselho: 'DF',
      },
      Endereco,
      Contato: { Ddd: Number(Ddd), Telefone: Number(Numero) },
      AceitaPericiaPorTelesaude: 1,
    }),
    history: [
      { Data: sent, Situacao: situations.ENVIADO[1], Observacao: 'Atestado recebido.' },
      { Data: `${daysAfter(sentOn, 1)}T09:00:00`, Situacao: situations[state][1], Observacao: remark },
    ].slice(0, state === 'ENVIADO' ? 1 : 2),
    ...more,
  })
}
/** Examinations are held on working days: the last one up to that day of the story. */
function workday(day: number): string {
  const date = dayOfStory(day)
  return isWorkday(date) ? date : workday(day - 1)
}

seed('atestados', () => {
  const ofMarina = (event: Parameters<typeof when<'Marina'>>[1], sample: Omit<Sample, 'of' | 'period'>) =>
    sampleCertificate({ of: 'Marina', period: when('Marina', event), ...sample })
  const returned = {
    state: 'DEVOLVIDO',
    remark: 'O número de registro do profissional não foi encontrado no conselho.',
    more: { wrong: wrongRegistration },
  } as const
  ofMarina('flu', { Cid: 'J11', ...returned })
  ofMarina('tooth', { Cid: 'K04', ...returned })

  const slot = { start: 93_000, end: 100_000 }
  const next = { ...slot, place: 1, date: freeDays(1)[3]! }
  const booked = ofMarina('backPain', { Cid: 'M51', state: 'PERICIA_AGENDADA', remark: markedFor(next) })
  addExamination(booked.link, { certificate: booked.id, ...next })
  ofMarina('stress', {
    Cid: 'F43',
    state: 'PERICIA_EXIGIDA',
    remark: 'A licença depende de uma perícia médica.',
  })

  const sciatica = when('Marina', 'sciatica')
  const recent = sampleCertificate({
    of: 'Marina',
    period: { ...sciatica, days: 5 },
    Cid: 'M54.4',
    state: 'CONCEDIDO',
    remark: 'A perícia concedeu 3 dos 5 dias pedidos.',
  })
  addExamination(recent.link, {
    certificate: recent.id,
    date: workday(-34),
    ...slot,
    state: 'CONCLUIDA',
    result: 'Licença concedida por 3 dos 5 dias pedidos.',
  })
  sampleCertificate({
    of: 'Marina',
    period: { ...sciatica, start: daysAfter(sciatica.start, 1), days: 2 },
    Cid: 'M54.2',
    state: 'NEGADO',
    remark: 'O período já está coberto por outra licença.',
  })

  const old = ofMarina('brokenLeg', {
    Cid: 'S82',
    state: 'CONCEDIDO',
    remark: 'A perícia confirmou o afastamento.',
  })
  const contested = addExamination(old.link, {
    certificate: old.id,
    date: workday(-400),
    ...slot,
    place: 2,
    state: 'CONCLUIDA',
    result: 'Licença concedida por 8 dos 12 dias pedidos.',
  })
  const contest = { certificate: old.id, of: contested.id, state: 'CONCLUIDA', ...slot } as const
  addExamination(old.link, {
    ...contest,
    type: 'RECONSIDERACAO',
    date: workday(-380),
    result: 'O resultado da perícia foi mantido.',
    tieBreak: { Data: workday(-370), Resultado: 'Licença concedida por 10 dias.' },
  })
  addExamination(old.link, {
    ...contest,
    type: 'RECURSO',
    holder: 'VIDEO',
    place: 9,
    date: workday(-340),
    result: 'Licença concedida pelos 12 dias pedidos.',
  })
  addExamination(old.link, {
    ...contest,
    type: 'RECURSO',
    holder: 'PMF',
    place: 3,
    date: workday(-350),
    result: 'O recurso seguiu para avaliação por vídeo.',
  })

  sampleCertificate({
    of: 'Paulo',
    period: when('Paulo', 'cold'),
    Cid: 'J06.9',
    state: 'CONCEDIDO',
    remark: 'O atestado foi conferido e a licença, concedida.',
  })
  sampleCertificate({
    of: 'Lúcia',
    period: when('Lúcia', 'eyes'),
    Cid: 'H10',
    state: 'EM_ANALISE',
    remark: 'A análise começou.',
  })
  sampleCertificate({
    of: 'Cecília',
    period: when('Cecília', 'lumbago'),
    Cid: 'M54.5',
    state: 'EM_ANALISE',
    remark: 'A análise começou.',
    sentOn: dayOfStory(-2),
  })
  sampleCertificate({
    of: 'Cecília',
    period: when('Cecília', 'headache'),
    Cid: 'R51',
    state: 'ENVIADO',
    sentOn: dayOfStory(-1),
  })
})
