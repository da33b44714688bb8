import { isTelefone, telefoneDe } from '../../../src/app/people/phone.ts'
import { GetLaudoPericial } from '../../../src/areas/certificates/actions.ts'
import {
  CarregarAnexos,
  CarregarOriginal,
  CarregarPericiado,
  CarregarPericias,
  CarregarPorPmf,
  CarregarPorVideo,
  CarregarReconsideracao,
  CarregarReconsideracaoVideoPmf,
  CarregarRecursoVideoPmf,
  CarregarVagas,
  EncryptIdAtestado,
  GetDatasDisponiveis,
  GetHorarios,
  GetIdAtestadoPlain,
  GetModalidadesDisponiveis,
  GetRegistrarAceiteVideoV4,
  IncluirAnexo,
  PostPericiaAutoAgendamento,
  PostPericiaCancelar,
  PostPericiasReconsideracoes,
} from '../../../src/areas/certificates/examinations/contract.ts'
import { sheet } from '../../filing/pdf.ts'
import { decrypt, encrypt } from '../../frame/module.ts'
import { waits } from '../../frame/waiting.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import type { Link, Person } from '../../people/people.ts'
import { answer, answerAction, refuse } from '../../runtime/answer.ts'
import { together } from '../../runtime/store.ts'
import {
  certificatesOf,
  changeCertificate,
  type FiledCertificate,
  findCertificate,
  moveTo,
  openCertificate,
} from './certificates.ts'
import {
  addExamination,
  asDetail,
  asListItem,
  BOARD,
  BY_VIDEO,
  boardTimes,
  changeExamination,
  type Examination,
  examinationsOf,
  findExamination,
  freeDays,
  freeTimes,
  lastDayToContest,
  markedFor,
  modalities,
  places,
  whenAndWhere,
} from './examinations.ts'
import { keepsDocuments } from './following.ts'
import { keepFile } from './uploads.ts'

const all = (link?: Link) => (link ? examinationsOf(link.registration) : [])
/** An examination is still to come: it can be booked, or moved. */
const isToBook = ({ state }: FiledCertificate) => ['PERICIA_EXIGIDA', 'PERICIA_AGENDADA'].includes(state)
const takesVideo = ({ data }: FiledCertificate) => data.AceitaPericiaPorTelesaude === 1

const certificatesIn = (link?: Link) => (link ? certificatesOf(link.registration) : [])
waits(
  'ListarPericias',
  ({ link }) => certificatesIn(link).filter(({ state }) => state === 'PERICIA_EXIGIDA').length,
)
answer(CarregarPericias, (_, { link }) => ({
  Pericias: all(link)
    .filter(({ type }) => type === 'PERICIA')
    .map(asListItem),
  ResponseAtestados: certificatesIn(link)
    .filter(certificate => isToBook(certificate) && !takesVideo(certificate))
    .map(({ id }) => ({ Id: id })),
}))
const heldElsewhere = (link: Link | undefined, type: Examination['type']) => {
  const by = (holder: Examination['holder']) =>
    all(link)
      .filter(examination => examination.type === type && examination.holder === holder)
      .map(asListItem)
  return { Video: by('VIDEO'), Pmf: by('PMF') }
}
answer(CarregarReconsideracaoVideoPmf, (_, { link }) => heldElsewhere(link, 'RECONSIDERACAO'))
answer(CarregarRecursoVideoPmf, (_, { link }) => heldElsewhere(link, 'RECURSO'))
answer(GetRegistrarAceiteVideoV4, ({ Id }, { person }) => {
  const certificate = toBook(findCertificate(person, Id))
  changeCertificate(certificate, { data: { ...certificate.data, AceitaPericiaPorTelesaude: 1 } })
  return {}
})

for (const operation of [CarregarPericiado, CarregarPorVideo, CarregarPorPmf])
  answer(operation, ({ Pericia }, { person }) => ({
    Response: asDetail(findExamination(person, Pericia.Id)),
  }))
answer(CarregarReconsideracao, ({ ReconsideracaoRecurso }, { person }) => ({
  Response: asDetail(findExamination(person, ReconsideracaoRecurso.Id)),
}))
answer(EncryptIdAtestado, ({ IdAtestado }, { person }) => ({
  IdAtestadoEncrypt: encrypt(String(IdAtestado), person.cpf),
}))

answerAction(GetLaudoPericial, async ({ Id }, { person }) => {
  const examination = findExamination(person, Id)
  if (examination.state !== 'CONCLUIDA') refuse('O laudo fica pronto depois da perícia.')
  const lines = [`Perícia nº ${Id}`, `Nome: ${person.name}`, whenAndWhere(examination), examination.result]
  return { Response: Buffer.from(await sheet('Laudo pericial', lines)).toString('base64') }
})

answer(PostPericiaCancelar, ({ IdPericia, Request }, { person }) => {
  const examination = findExamination(person, IdPericia)
  if (examination.state === 'CANCELADA') refuse('Esta perícia já foi cancelada.')
  if (examination.state === 'CONCLUIDA') refuse('Esta perícia já aconteceu.')
  if (!Request.Justificativa.trim()) refuse('Informe o motivo do cancelamento.')
  return together(() => {
    changeExamination(examination, { state: 'CANCELADA', reason: Request.Justificativa })
    const certificate = certificatesOf(examination.link).find(({ id }) => id === examination.certificate)
    if (examination.type === 'PERICIA' && certificate?.state === 'PERICIA_AGENDADA')
      moveTo(certificate, 'PERICIA_EXIGIDA', 'A perícia foi cancelada. Agende outra.')
    return {}
  })
})

answer(CarregarAnexos, ({ IdPericia }, { person }) => ({
  Anexos: findExamination(person, IdPericia).documents.map(({ id, name }) => ({
    id: String(id),
    nome: name,
  })),
}))
answer(IncluirAnexo, ({ IdPericia, Nome, Arquivo }, { person }) => {
  const examination = findExamination(person, IdPericia)
  if (examination.state !== 'AGENDADA') refuse('Esta perícia não recebe mais documentos.')
  const { id, name } = keepFile(person, Nome, Arquivo)
  changeExamination(examination, { documents: [...examination.documents, { id, name }] })
  return {}
})
keepsDocuments(({ links }, id) => {
  const examination = links
    .flatMap(all)
    .find(({ documents }) => documents.some(document => document.id === id))
  if (!examination) return false
  if (examination.state !== 'AGENDADA') refuse('Os documentos desta perícia não mudam mais.')
  changeExamination(examination, { documents: examination.documents.filter(document => document.id !== id) })
  return true
})

// Booking

const toBook = (certificate: FiledCertificate) =>
  isToBook(certificate) ? certificate : refuse('Este atestado não aguarda uma perícia.')
answer(GetModalidadesDisponiveis, ({ IdAtestadoWeb }, caller) => {
  const certificate = toBook(openCertificate(caller, IdAtestadoWeb))
  return { Modalidades: modalities.filter(({ codigo }) => codigo !== BY_VIDEO || takesVideo(certificate)) }
})
answer(GetDatasDisponiveis, ({ IdAtestadoWeb, Modalidade }, caller) => {
  toBook(openCertificate(caller, IdAtestadoWeb))
  return {
    Unidades: places
      .filter(({ by }) => by === Modalidade)
      .map(({ id, name, address }) => ({ IdLocal: id, Nome: name, Endereco: address, Datas: freeDays(id) })),
  }
})
answer(GetHorarios, ({ IdAtestadoWeb, IdLocal, Data }, caller) => {
  toBook(openCertificate(caller, IdAtestadoWeb))
  return { Horarios: freeTimes(IdLocal, Data) }
})
answer(GetIdAtestadoPlain, ({ IdAtestadoWeb }, { person }) => ({
  IdAtestado: Number(decrypt(IdAtestadoWeb, person.cpf)),
}))

answer(PostPericiaAutoAgendamento, ({ Request }, { person }) => {
  const certificate = toBook(findCertificate(person, Request.IdAtestado))
  const { HoraInicio: start, HoraFim: end } = Request.HorarioSelecionado
  const slot = { place: Request.IdLocal, date: Request.Data, start, end }
  const booked = examinationsOf(certificate.link).find(
    ({ certificate: id, state, type }) => id === certificate.id && state === 'AGENDADA' && type === 'PERICIA',
  )
  if (booked?.place === slot.place && booked.date === slot.date && booked.start === start)
    refuse('Sua perícia já está marcada para este horário.')
  const place = places.find(({ id }) => id === slot.place)
  if (place?.by === BY_VIDEO && !takesVideo(certificate)) refuse('Você não aceitou uma perícia por vídeo.')
  const isFree =
    freeDays(slot.place).includes(slot.date) &&
    freeTimes(slot.place, slot.date).some(
      ({ HoraInicio, HoraFim }) => HoraInicio === start && HoraFim === end,
    )
  if (!isFree) refuse('Este horário acabou de ser ocupado. Escolha outro.')
  return together(() => {
    if (booked) changeExamination(booked, slot)
    else addExamination(certificate.link, { certificate: certificate.id, ...slot })
    moveTo(certificate, 'PERICIA_AGENDADA', markedFor(slot))
    return {}
  })
})

// Reconsideration

const contestable = (person: Person, id: number) => {
  const examination = findExamination(person, id)
  const asked = examinationsOf(examination.link).find(({ of, state }) => of === id && state === 'AGENDADA')
  if (asked) refuse(`A reconsideração desta perícia já foi pedida. Ela será em ${whenAndWhere(asked)}.`)
  return lastDayToContest(examination) ? examination : refuse('Esta perícia não pode mais ser reconsiderada.')
}
answer(CarregarOriginal, ({ IdPericia }, { person }) => {
  const { TelefoneCelular, TelefoneFixo } = cadastroOf(person)
  return {
    Response: asDetail(contestable(person, IdPericia)),
    Telefones: [TelefoneCelular, TelefoneFixo].filter(({ Numero }) => Numero),
  }
})
answer(CarregarVagas, () => ({ ResponseAgendarHorario: boardTimes() }))
answer(PostPericiasReconsideracoes, ({ Request }, { person }) => {
  const { PericiaOriginal, Justificativa, Contato, Data, HoraInicio } = Request
  const original = contestable(person, PericiaOriginal.Numero)
  if (!Justificativa.trim()) refuse('Conte por que a perícia deve ser reconsiderada.')
  if (!isTelefone(telefoneDe(`${Contato.Ddd}${Contato.Telefone}`))) refuse('Informe um telefone com DDD.')
  if (!boardTimes().some(time => time.Data === Data && time.HoraInicio === HoraInicio))
    refuse('Este horário não está mais disponível. Escolha outro.')
  addExamination(original.link, {
    certificate: original.certificate,
    type: 'RECONSIDERACAO',
    of: original.id,
    place: BOARD,
    date: Data,
    start: HoraInicio,
    // From half past to the full hour.
    end: HoraInicio + 7000,
    reason: Justificativa,
  })
  return {}
})
