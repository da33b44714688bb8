import { readRows, writeRows } from '../../../src/app/filing/rows.ts'
import * as contract from '../../../src/areas/onboarding/contract.ts'
import { conta } from '../../../src/areas/onboarding/records.ts'
import { COMPROVANTE_CONTA, errosDaConta } from '../../../src/areas/onboarding/sections.ts'
import { matches } from '../../../src/kit/search.ts'
import { setValorItem } from '../../../src/records/requests/metadata.ts'
import { PostGravaRequerimentoRequestRec } from '../../../src/records/requests/request.ts'
import { addDocument, contentOf, findDocument, storeFile } from '../../filing/documents.ts'
import {
  asAttachments,
  asListItem,
  dispatch,
  dueSoon,
  fileRequest,
  INGRESSO,
  isOpen,
  mustBeShort,
  type Request,
  requestsOf,
  rulesFor,
  updateRequest,
} from '../../filing/store.ts'
import { candidacyOf, requestingBodyOf } from '../../people/candidacies.ts'
import { courses } from '../../people/courses.ts'
import { curriculumFilled } from '../../people/curricula.ts'
import { degrees, listOf, maritalStatuses, schooling } from '../../people/domains.ts'
import { escaped, writeTo } from '../../people/inbox.ts'
import type { Person } from '../../people/people.ts'
import { profileFilled } from '../../people/profiles.ts'
import { answer, refuse, whenDue } from '../../runtime/answer.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { together } from '../../runtime/store.ts'
import { note, noteChange } from './log.ts'
import {
  ACCOUNT_LATER,
  ACCOUNT_SENT,
  accountPaper,
  awaitsAccount,
  awaitsSignature,
  canWithdraw,
  findOnboarding,
  forApp,
  has,
  isSigned,
  lacksOf,
  merge,
  nextOf,
  registryOf,
  said,
  TERM_DUE,
  term,
} from './requests.ts'
import { hasSigned, signingAddress } from './stand-ins.ts'

const { TipoDocumento: ACCOUNT_PROOF } = COMPROVANTE_CONTA
const SIGNED = 'QXTEPOSASS'
/** What shows the error in a term that was returned. */
const TERM_ERROR = 'QXERROTERMO'

rulesFor([INGRESSO], {
  apart: 'Uma solicitação de ingresso só muda nas suas próprias telas. Abra-a no início.',
  changed: noteChange,
  filed(request, person) {
    const [first] = lacksOf(request, person)
    if (first) refuse(`Falta preencher: ${first.secao.titulo}.`)
  },
  inPart: () => 'falta enviar o termo de posse assinado',
  granted(request) {
    const papers = [
      !has(request, 'TEPOS') && term(request.cpf),
      said(request, ACCOUNT_LATER) && !has(request, 'QXDECABECTA') && accountPaper(request.cpf),
    ].filter(paper => typeof paper === 'object')
    const { attachments, modified } = request
    if (papers.length) updateRequest(request, { attachments: [...attachments, ...papers], modified })
  },
  later(request) {
    if (request.state === 'DEFERIDO_PARCIALMENTE') return [SIGNED, ACCOUNT_PROOF]
    return request.state === 'DEFERIDO' && awaitsAccount(request) ? [ACCOUNT_PROOF] : []
  },
})

/** What each screen shows of the request, and whether it has something to do for it. */
function shown(person: Person, code: string, isMeant: (request: Request) => boolean) {
  const request = findOnboarding(person, code)
  const OrgaoSolicitante = requestingBodyOf(person, request.id)
  return {
    PostGravarRequerimentoOut: PostGravaRequerimentoRequestRec({
      requerimentoGravarRestDTO: {
        CodigoRequerimento: request.id,
        CodigoTemplateGed: INGRESSO,
        CodigoContexto: request.context,
        MetadadoRestDTO: forApp(request.metadata, person),
      },
    }),
    Anexos: asAttachments(request),
    OrgaoSolicitante,
    OrgaoSolicitanteCodigo: OrgaoSolicitante.Codigo,
    IsPassoPermitido: isMeant(request),
    ObservacaoGestor: request.note,
  }
}

const options = (domain: Record<string, string>) =>
  listOf(domain).map(([Codigo, Descricao]) => ({ Codigo, Descricao }))
const named = (...names: string[]) => names.map(name => ({ Codigo: name, Descricao: name }))
const BLOOD = ['A+', 'A−', 'B+', 'B−', 'AB+', 'AB−', 'O+', 'O−']
const RACES = ['Branca', 'Preta', 'Amarela', 'Parda', 'Indígena', 'Prefiro não declarar']

answer(contract.CarregarPasso1, ({ CodigoRequerimento }, { person }) => ({
  ...shown(person, CodigoRequerimento, isOpen),
  DadosVantor: registryOf(person),
  GruposSanguineos: named(...BLOOD),
}))
answer(contract.CarregarPasso4, ({ CodigoRequerimento }, { person }) => ({
  ...shown(person, CodigoRequerimento, isOpen),
  EstadosCivis: options(maritalStatuses),
  Escolaridades: options(schooling),
  Titulacoes: options(degrees),
}))
answer(contract.CarregarPasso5, ({ CodigoRequerimento }, { person }) => ({
  ...shown(person, CodigoRequerimento, isOpen),
  RacasCores: named(...RACES),
}))
for (const load of [contract.CarregarPasso2, contract.CarregarPasso3, contract.CarregarPasso6])
  answer(load, ({ CodigoRequerimento }, { person }) => shown(person, CodigoRequerimento, isOpen))
answer(contract.CarregarDadosBancarios, ({ CodigoRequerimento }, { person }) =>
  shown(
    person,
    CodigoRequerimento,
    request => request.state === 'DEFERIDO' && has(request, 'QXDECABECTA', 'GST'),
  ),
)
answer(contract.CarregarDocumentacaoPendente, ({ CodigoRequerimento }, { person }) =>
  shown(person, CodigoRequerimento, ({ state }) => state === 'DEFERIDO_PARCIALMENTE'),
)

answer(contract.BuscarFormacao, ({ Texto }) => ({
  DominioFormacao: Texto.trim() ? courses.filter(course => matches(course, Texto)).slice(0, 8) : [],
}))

type Sent = { Request: PostGravaRequerimentoRequestRec }
function save({ Request: { requerimentoGravarRestDTO: sent } }: Sent, person: Person) {
  const request = findOnboarding(person, sent.CodigoRequerimento)
  if (!isOpen(request)) return refuse('Esta solicitação já foi enviada e não pode mais ser alterada.')
  const metadata = merge(request.metadata, sent.MetadadoRestDTO, person)
  mustBeShort(metadata)
  // What the administration has prepared is the candidate's draft from now on.
  return updateRequest(request, { metadata, ...(request.state === 'EM_PREPARACAO' && { state: 'RASCUNHO' }) })
}
for (const screen of contract.telasDosPassos.slice(0, 5))
  answer(screen.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
    save(inputs, person)
    return {}
  })

answer(contract.VrdaPasso6.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
  // Sent again after a lost answer.
  const { CodigoRequerimento } = inputs.Request.requerimentoGravarRestDTO
  if (findOnboarding(person, CodigoRequerimento).state === 'EM_ANALISE') return {}
  // What lacks something stays as it is.
  return together(() => {
    const request = save(inputs, person)
    if (!said(request, 'QXCIENCIA')) refuse('Marque a declaração antes de enviar.')
    fileRequest(person, request)
    return {}
  })
})

/** Takes the account out of what the app sends; nothing else of a closed request changes. */
function withAccount(request: Request, { Request: { requerimentoGravarRestDTO: sent } }: Sent) {
  const [wrong] = Object.values(errosDaConta(things => readRows(sent.MetadadoRestDTO, things))).filter(
    Boolean,
  )
  if (wrong) refuse(`Conta bancária: ${wrong}`)
  if (!has(request, ACCOUNT_PROOF)) refuse('Anexe o comprovante da conta.')
  const metadata = writeRows(request.metadata, conta, readRows(sent.MetadadoRestDTO, conta))
  mustBeShort(metadata)
  return setValorItem(metadata, ACCOUNT_SENT, isoDateTime(now()))
}

answer(contract.VrdaEnvioDadosBancarios.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
  const request = findOnboarding(person, inputs.Request.requerimentoGravarRestDTO.CodigoRequerimento)
  if (said(request, ACCOUNT_SENT)) return {}
  if (request.state !== 'DEFERIDO' || !awaitsAccount(request)) refuse('O órgão não pediu a sua conta.')
  updateRequest(request, {
    metadata: withAccount(request, inputs),
    dispatches: [...request.dispatches, dispatch('Dados bancários recebidos.', 'Recebimento')],
  })
  return {}
})

answer(contract.VrdaEnvioDocumentacaoPendente.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
  const request = findOnboarding(person, inputs.Request.requerimentoGravarRestDTO.CodigoRequerimento)
  if (request.state === 'EM_ANALISE') return {}
  if (request.state !== 'DEFERIDO_PARCIALMENTE') refuse('Esta solicitação não tem documentos pendentes.')
  if (!has(request, SIGNED)) refuse('Anexe o termo de posse assinado.')
  updateRequest(request, {
    ...(awaitsAccount(request) && { metadata: withAccount(request, inputs) }),
    state: 'EM_ANALISE',
    due: dueSoon(),
    outcome: 'DEFERIDO',
    dispatches: [...request.dispatches, dispatch('Documentos pendentes recebidos.', 'Recebimento')],
  })
  return {}
})

/** The first step that lacks something, or the review. */
const stepOf = (request: Request, person: Person) => lacksOf(request, person)[0]?.passo ?? 6

answer(contract.CarregarIngresso, ({ CodigoRequerimento }, { person }) => {
  const request = findOnboarding(person, CodigoRequerimento)
  const { post, exam, place } = candidacyOf(person, request.id)
  const next = nextOf(request, person)
  return {
    ...shown(person, CodigoRequerimento, () => true),
    TemAnexoQXDECABECTA: has(request, 'QXDECABECTA', 'GST'),
    Requerimento: asListItem(request),
    Despachos: request.dispatches,
    Nome: person.name,
    Cargo: post,
    Concurso: exam,
    Classificacao: place,
    Proximo: next,
    PassoPendente: stepOf(request, person),
    IsPodeDesistir: canWithdraw(request),
    SituacaoIngresso: ['preencher', 'enviar'].includes(next)
      ? 'aguardando-preenchimento'
      : ['aguardar', 'pronto', 'outroTermo'].includes(next)
        ? 'completo'
        : 'aguardando-pendencia',
    SituacaoCurriculo: curriculumFilled(person),
    SituacaoPerfil: profileFilled(person, request.id),
  }
})
answer(contract.GetTermoPerfilProfissiografico, ({ CodigoRequerimento }, { person }) => {
  const { profileTerm } = candidacyOf(person, CodigoRequerimento)
  return { IsTermoAceito: Boolean(profileTerm), DataHoraAceite: profileTerm }
})
answer(contract.CarregarInicio, ({ CodigoRequerimento }, { person }) => ({
  ...shown(person, CodigoRequerimento, isOpen),
  PassoPendente: stepOf(findOnboarding(person, CodigoRequerimento), person),
}))

// The term: it is signed at an outside service, or returned to whoever wrote it.

function signTerm(request: Request, person: Person) {
  const { id } = addDocument(request.cpf, SIGNED, 'Termo de posse assinado.pdf')
  const signed = updateRequest(request, {
    attachments: [...request.attachments, { type: SIGNED, document: id }],
    dispatches: [
      ...request.dispatches,
      dispatch('Termo de posse assinado.', 'Assinatura', undefined, person.name),
    ],
  })
  note(signed, 'Assinatura', 'Assinou o termo de posse')
  return signed
}

answer(contract.CarregarTermo, async ({ CodigoRequerimento, code, state }, { person }) => {
  let request = findOnboarding(person, CodigoRequerimento)
  let MensagemAssinatura = ''
  if (code && awaitsSignature(request)) {
    if (hasSigned(person, request.id, state, code)) {
      request = signTerm(request, person)
      MensagemAssinatura = 'Termo assinado.'
    } else MensagemAssinatura = 'Não foi possível confirmar a assinatura. Tente novamente.'
  }
  const paper = request.attachments
    .filter(({ type }) => type === (isSigned(request) ? SIGNED : 'TEPOS'))
    .at(-1)
  return {
    ...shown(
      person,
      CodigoRequerimento,
      () => request.state === 'DEFERIDO' && (isSigned(request) || !awaitsAccount(request)),
    ),
    BinaryTEPOS: paper ? await contentOf(findDocument(person, paper.document)) : '',
    ContentDispositionTEPOS: paper ? 'attachment; filename=Termo de posse.html' : '',
    SituacaoTermo: isSigned(request)
      ? 'assinado'
      : awaitsSignature(request)
        ? 'assinar'
        : said(request, TERM_DUE)
          ? 'devolvido'
          : '',
    MensagemAssinatura,
  }
})

answer(contract.GetUrlAssinatura, ({ CodigoRequerimento }, { person }) => {
  const request = findOnboarding(person, CodigoRequerimento)
  if (!awaitsSignature(request)) refuse('Não há termo para assinar.')
  return { Url: signingAddress(person, request.id) }
})

answer(contract.DevolverTermo, async ({ CodigoRequerimento, Justificativa, Anexo }, { person }) => {
  const reason = Justificativa.trim().slice(0, 1000) || refuse('Conte o que está errado no termo.')
  const file = Anexo.FileContent && (await storeFile(person, TERM_ERROR, Anexo.FileName, Anexo.FileContent))
  const request = findOnboarding(person, CodigoRequerimento)
  // Sent again after a lost answer.
  if (said(request, TERM_DUE)) return {}
  if (!awaitsSignature(request)) refuse('Não há termo para devolver.')
  updateRequest(request, {
    attachments: [
      ...request.attachments.filter(({ type }) => type !== 'TEPOS'),
      ...(file ? [{ type: TERM_ERROR, document: file.id }] : []),
    ],
    metadata: setValorItem(request.metadata, TERM_DUE, dueSoon()),
    dispatches: [
      ...request.dispatches,
      dispatch(
        `Termo devolvido para correção: ${escaped(reason)}`,
        'Devolução do termo',
        undefined,
        person.name,
      ),
    ],
  })
  return {}
})

/** The managing unit corrects the term that came back. */
function bringTerm(person: Person) {
  for (const request of requestsOf(person)) {
    const due = request.kind === INGRESSO && said(request, TERM_DUE)
    if (!due || due > isoDateTime(now()) || request.state !== 'DEFERIDO') continue
    together(() => {
      updateRequest(request, {
        attachments: [...request.attachments, term(request.cpf)],
        metadata: setValorItem(request.metadata, TERM_DUE, ''),
        dispatches: [...request.dispatches, dispatch('O termo foi corrigido.', 'Emissão do termo', due)],
      })
      writeTo(person, {
        subject: 'Seu termo de posse foi corrigido',
        text: 'O órgão corrigiu o termo. Abra o seu ingresso no início do aplicativo, confira e assine.',
        sent: due,
      })
    })
  }
}
whenDue(bringTerm)

// Withdrawing.

const WITHDRAWAL =
  'Declaro que desisto de tomar posse no cargo para o qual fui nomeado(a). Sei que a vaga será oferecida à próxima pessoa da lista e que não poderei voltar atrás.'
for (const load of [contract.CarregarDesistencia, contract.CarregarDesistenciaDigital])
  answer(load, ({ CodigoRequerimento }, { person }) => {
    const request = findOnboarding(person, CodigoRequerimento)
    return {
      Termo: WITHDRAWAL,
      Cargo: candidacyOf(person, request.id).post,
      OrgaoSolicitante: requestingBodyOf(person, request.id),
      IsPodeDesistir: canWithdraw(request),
      IsEnviada: !['EM_PREPARACAO', 'RASCUNHO'].includes(request.state),
    }
  })
for (const screen of [contract.VrdaDesistencia, contract.VrdaDesistenciaIngressoDigital])
  answer(screen.uses(contract.DesistenciaPosse), ({ CodigoRequerimento, despacho }, { person }) => {
    const request = findOnboarding(person, CodigoRequerimento)
    if (request.state === 'CANCELADO') return {}
    if (isSigned(request))
      refuse('Você já tomou posse. Para sair do cargo, fale com a gestão de pessoas do órgão.')
    if (!canWithdraw(request)) refuse('Esta solicitação já foi concluída.')
    const reason = despacho.trim().slice(0, 1000) || refuse('Conte por que você desiste.')
    updateRequest(request, {
      state: 'CANCELADO',
      due: '',
      note: '',
      dispatches: [
        ...request.dispatches,
        dispatch(`Desistência da posse: ${escaped(reason)}`, 'Desistência', undefined, person.name),
      ],
    })
    return {}
  })
