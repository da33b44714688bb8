import { telefoneDe } from '../../../src/app/people/phone.ts'
import { PostAtestadosRestRequestRec } from '../../../src/areas/certificates/records.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { byName } from '../../people/people.ts'
import { inDays } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'
import {
  type Certificate,
  fileCertificate,
  type State,
  situations,
  wrongRegistration,
} from './certificates.ts'
import { addExamination, freeDays, markedFor } from './examinations.ts'

/** The certificate of a sample person that began so many days ago. */
export function sampleCertificate(
  name: string,
  ago: number,
  days: number,
  Cid: string,
  state: State,
  remark = '',
  more: Partial<Certificate> = {},
) {
  const person = byName(name)!
  const { Endereco, TelefoneCelular } = cadastroOf(person)
  const sent = `${inDays(-ago)}T10:20:00`
  const { Ddd, Numero } = telefoneDe(TelefoneCelular.Ddd + TelefoneCelular.Numero)
  return fileCertificate(person.links[0]!.registration, {
    state,
    sent,
    modified: sent,
    due: '',
    data: PostAtestadosRestRequestRec({
      Especie: Cid.startsWith('K0') ? 2 : 1,
      DataAtestado: inDays(-ago),
      DiasAfastamento: days,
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
      { Data: `${inDays(1 - ago)}T09:00:00`, Situacao: situations[state][1], Observacao: remark },
    ].slice(0, state === 'ENVIADO' ? 1 : 2),
    ...more,
  })
}

seed('atestados', () => {
  const returned = 'O número de registro do profissional não foi encontrado no conselho.'
  const wrong = wrongRegistration
  sampleCertificate('Marina', 6, 2, 'J11', 'DEVOLVIDO', returned, { wrong })
  sampleCertificate('Marina', 20, 1, 'K04', 'DEVOLVIDO', returned, { wrong })
  sampleCertificate('Marina', 2, 3, 'M54.5', 'EM_ANALISE', 'A análise começou.')
  sampleCertificate('Marina', 1, 1, 'R51', 'ENVIADO')
  const covered = 'O período já está coberto por outra licença.'
  sampleCertificate('Marina', 94, 2, 'M54.2', 'NEGADO', covered)

  const slot = { start: 93_000, end: 100_000 }
  const next = { ...slot, place: 1, date: freeDays(1)[3]! }
  const booked = sampleCertificate('Marina', 4, 20, 'M51', 'PERICIA_AGENDADA', markedFor(next))
  addExamination(booked.link, { certificate: booked.id, ...next })
  sampleCertificate('Marina', 9, 15, 'F43', 'PERICIA_EXIGIDA', 'A licença depende de uma perícia médica.')
  const granted = 'A perícia confirmou o afastamento.'
  const partly = 'A perícia concedeu 3 dos 5 dias pedidos.'
  const recent = sampleCertificate('Marina', 95, 5, 'M54.4', 'CONCEDIDO', partly)
  addExamination(recent.link, {
    certificate: recent.id,
    date: inDays(-12),
    ...slot,
    state: 'CONCLUIDA',
    result: 'Licença concedida por 3 dos 5 dias pedidos.',
  })
  const old = sampleCertificate('Marina', 410, 12, 'S82', 'CONCEDIDO', granted)
  const contested = addExamination(old.link, {
    certificate: old.id,
    date: inDays(-400),
    ...slot,
    place: 2,
    state: 'CONCLUIDA',
    result: 'Licença concedida por 8 dos 12 dias pedidos.',
  })
  const contest = { certificate: old.id, of: contested.id, state: 'CONCLUIDA', ...slot } as const
  addExamination(old.link, {
    ...contest,
    type: 'RECONSIDERACAO',
    date: inDays(-380),
    result: 'O resultado da perícia foi mantido.',
    tieBreak: { Data: inDays(-370), Resultado: 'Licença concedida por 10 dias.' },
  })
  addExamination(old.link, {
    ...contest,
    type: 'RECURSO',
    holder: 'VIDEO',
    place: 9,
    date: inDays(-340),
    result: 'Licença concedida pelos 12 dias pedidos.',
  })
  addExamination(old.link, {
    ...contest,
    type: 'RECURSO',
    holder: 'PMF',
    place: 3,
    date: inDays(-350),
    result: 'O recurso seguiu para avaliação por vídeo.',
  })

  sampleCertificate('Paulo', 40, 3, 'J06.9', 'CONCEDIDO', 'O atestado foi conferido e a licença, concedida.')
  sampleCertificate('Lúcia', 3, 2, 'H10', 'EM_ANALISE', 'A análise começou.')
})
