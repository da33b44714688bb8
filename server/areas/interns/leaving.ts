import { formatDate } from '../../../src/app/text/formats.ts'
import { typedDate } from '../../../src/app/text/validation.ts'
import * as contract from '../../../src/areas/interns/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { storeFile } from '../../filing/documents.ts'
import { filledIn } from '../../filing/samples.ts'
import {
  addRequest,
  fileRequest,
  findOpen,
  type Request,
  refuseSecond,
  rulesFor,
  updateRequest,
} from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { nameOf } from '../../people/cadastro.ts'
import { holderOf } from '../../people/colleagues.ts'
import { writeTo } from '../../people/inbox.ts'
import { endOn, hasLeft, lastDayOf } from '../../people/last-day.ts'

import { leadersOf } from '../../people/team.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { together } from '../../runtime/store.ts'
import { endRecesses, toldEnd } from './recess.ts'
import { linkOf } from './who.ts'

// The end of an internship, asked for by a request like others.

const KIND = 'QXDESLEST'
const PAPER = 'QXDOCDESL'
const reasons = [
  'Conclusão do curso',
  'Novo emprego ou estágio',
  'Mudança de cidade',
  'Motivos pessoais',
  'Outro',
]
const Motivos = reasons.map((descricao, at) => ({ id: at + 1, descricao }))

const lastDayIn = ({ metadata }: Request) => typedDate(getValorItem(metadata, 'QXDATDESL'))
rulesFor([KIND], {
  filed: refuseSecond,
  next: request => toldEnd(request.link, lastDayIn(request)),
  granted(request) {
    const { link } = request
    const last = lastDayIn(request)
    endOn(link, last)
    endRecesses(link, last)
    const intern = holderOf(link)!
    const subject = `Estágio de ${nameOf(intern.person)}: último dia em ${formatDate(last)}`
    for (const leader of leadersOf(intern.link, last))
      writeTo(leader, { subject, text: 'A gestão de pessoas aprovou o pedido de desligamento.' })
  },
})

offer('SolicitarDesligamento', ({ link }) => Boolean(link && !hasLeft(link)))

answer(contract.CarregarDesligamento, () => ({ Motivos }))

answer(contract.SolicitarDesligamentoEstagiario, async ({ Request }, caller) => {
  const [person, link] = [caller.person, linkOf(caller)]
  const { CodigoRequerimento, IdMotivo, DataDesligamento, Justificativa } = Request.Solicitacao
  const reason = reasons[IdMotivo - 1] ?? refuse('Escolha o motivo.')
  if (!DataDesligamento) refuse('Informe o último dia do estágio.')
  if (DataDesligamento < today()) refuse('Escolha um dia a partir de hoje.')
  if (Request.Anexos.length + Request.AnexosMantidos.length > 10) refuse('Envie até 10 documentos.')
  const metadata = filledIn({
    QXMOTDESL: reason,
    QXDATDESL: formatDate(DataDesligamento),
    QXJUSDESL: Justificativa.slice(0, 1000),
  })
  const last = lastDayOf(link)
  if (last) refuse(`O seu desligamento já foi aprovado: o último dia é ${formatDate(last)}.`)

  const files = await Promise.all(
    Request.Anexos.map(({ FileName, FileContent }) => storeFile(person, PAPER, FileName, FileContent)),
  )
  return together(() => {
    const old = CodigoRequerimento ? findOpen(person, CodigoRequerimento) : undefined
    if (old && old.kind !== KIND) refuse('Solicitação não encontrada.')
    const kept = (old?.attachments ?? []).filter(({ document }) =>
      Request.AnexosMantidos.some(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo === String(document)),
    )
    const documents = new Set([...kept.map(({ document }) => document), ...files.map(({ id }) => id)])
    const attachments = [...documents].map(document => ({ type: PAPER, document }))
    const request = old
      ? updateRequest(old, { metadata, attachments })
      : addRequest(person, { kind: KIND, link: link.registration, metadata, attachments })
    return { CodigoRequerimento: fileRequest(person, request).id }
  })
})
