import { formatDate, formatDateTime } from '../../../src/app/text/formats.ts'
import {
  DeleteArquivoZANDOR,
  GetArquivo,
  GetArquivoZANDOR,
  GetPDF,
  GetProtocoloV4,
  PostAtestadoRegistrarFimAnexos,
} from '../../../src/areas/certificates/actions.ts'
import {
  CarregarConsulta,
  CarregarDetalhe,
  CarregarDocumentacao,
  CarregarMenu,
  CarregarPorTipo,
  CarregarSituacao,
  DeleteAtestado,
  GetAtestadosFiltroFetch,
  IncluirDocumento,
} from '../../../src/areas/certificates/following/contract.ts'
import { GetAtestadosContadoresV4RestResponseRec } from '../../../src/areas/certificates/records.ts'
import { pictureToPdf, sheet } from '../../filing/pdf.ts'
import { decrypt } from '../../frame/module.ts'
import { waits } from '../../frame/waiting.ts'
import { diseaseOf } from '../../people/diseases.ts'
import type { Link, Person } from '../../people/people.ts'
import { answer, answerAction, refuse } from '../../runtime/answer.ts'
import { together } from '../../runtime/store.ts'
import {
  asDetail,
  asListItem,
  type Certificate,
  certificateOf,
  certificatesOf,
  changeCertificate,
  counters,
  deleteCertificate,
  type FiledCertificate,
  findCertificate,
  kindsOfLeave,
  openCertificate,
  periodOf,
  type State,
  situations,
  takesDocuments,
} from './certificates.ts'
import { whyNot } from './filing.ts'
import { dropFile, fileOf, keepFile } from './uploads.ts'

const all = (link?: Link) => (link ? certificatesOf(link.registration) : [])
const codeOf = (states: readonly State[]) => Number(situations[states[0]!][0])
const isIn = (states: readonly State[]) => (certificate: Certificate) => states.includes(certificate.state)

const pendingOf = (link?: Link) => all(link).filter(isIn(counters.PendenteAcaoServidor[1]))
// An examination to book waits where it is booked.
waits(
  'AtestadosMenu',
  ({ link }) => pendingOf(link).filter(({ state }) => state !== 'PERICIA_EXIGIDA').length,
)
answer(CarregarMenu, ({ IdAtestadoIncluido }, caller) => {
  const certificates = all(caller.link)
  const count = ([Descricao, states]: readonly [string, readonly State[]]) => ({
    Codigo: codeOf(states),
    Descricao,
    Quantidade: certificates.filter(isIn(states)).length,
    CamposHospitalares: false,
  })
  // Under another link it is not asked about.
  const idFiled = IdAtestadoIncluido && Number(decrypt(IdAtestadoIncluido, caller.person.cpf))
  const filed = certificates.find(({ id }) => id === idFiled)
  return {
    AtestadosContadoresFetchV4: GetAtestadosContadoresV4RestResponseRec({
      EnviadoParaAnalise: count(counters.EnviadoParaAnalise),
      EmAnalise: count(counters.EmAnalise),
      PendenteAcaoServidor: count(counters.PendenteAcaoServidor),
      PericiaAgendada: count(counters.PericiaAgendada),
    }),
    PodeAnexarDocumentos: Boolean(filed && takesDocuments(filed) && !filed.documentsDone),
    MotivoNaoPodeEnviar: whyNot(caller.link),
  }
})

const yearOf = ({ data }: Certificate) => Number(data.DataAtestado.slice(0, 4))
answer(CarregarConsulta, (_, { link }) => ({
  Anos: [...new Set(all(link).map(yearOf))],
  Especies: kindsOfLeave,
  Situacoes: Object.values(situations).map(([Codigo, Descricao]) => ({ Codigo, Descricao })),
}))
answer(GetAtestadosFiltroFetch, ({ AnosAtestado, AtestadoParaEspecie, SituacaoAtestado }, { link }) => ({
  AtestadosFetch: all(link)
    .filter(certificate => !AnosAtestado || yearOf(certificate) === AnosAtestado)
    .filter(({ data }) => !AtestadoParaEspecie || data.Especie === Number(AtestadoParaEspecie))
    .filter(({ state }) => !SituacaoAtestado || situations[state][0] === SituacaoAtestado)
    .map(asListItem),
}))
answer(CarregarPorTipo, ({ SituacaoPorTipo }, { link }) => {
  if (!SituacaoPorTipo) return { Response: all(link).map(asListItem) }
  const [name, states] =
    Object.values(counters).find(([, states]) => codeOf(states) === Number(SituacaoPorTipo)) ??
    refuse('Esta situação não existe.')
  return { Situacao: name, Response: all(link).filter(isIn(states)).map(asListItem) }
})

const detail = (person: Person, certificate: FiledCertificate) =>
  asDetail(certificate, fileOf(person, certificate.proof)?.name)
answer(CarregarDetalhe, ({ IdAtestado }, caller) => ({
  Atestado: detail(caller.person, openCertificate(caller, IdAtestado)),
}))
answer(CarregarSituacao, ({ IdAtestado }, caller) => ({
  Atestado: detail(caller.person, openCertificate(caller, IdAtestado)),
}))
answer(CarregarDocumentacao, ({ AtestadoInput }, { person }) => ({
  AtestadoFetch: detail(person, findCertificate(person, AtestadoInput.Id)),
}))

answer(DeleteAtestado, ({ Id }, { person }) => {
  const certificate = certificateOf(person, Id)
  // It is gone, as it should be.
  if (!certificate) return {}
  if (certificate.state !== 'ENVIADO')
    refuse('A análise deste atestado já começou, e ele não pode mais ser excluído.')
  return together(() => {
    for (const id of [certificate.file, certificate.proof, ...certificate.documents.map(({ id }) => id)])
      dropFile(person, id)
    deleteCertificate(certificate)
    return {}
  })
})

const base64 = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64')
const paper = async (title: string, lines: string[]) => ({ Response: base64(await sheet(title, lines)) })
function linesOf({ id, data, sent, ...certificate }: FiledCertificate, { name }: Person) {
  return [
    `Atestado nº ${id}`,
    `Nome: ${name}`,
    `Período: ${periodOf({ ...certificate, data, sent })}`,
    `Emitido em ${formatDate(data.DataAtestado)}, recebido em ${formatDateTime(sent).slice(0, 16)}`,
  ]
}

answerAction(GetArquivo, ({ Id }, { person }) => {
  const certificate = findCertificate(person, Id)
  const file = fileOf(person, certificate.file)
  return file ? { Response: file.base64 } : paper('Atestado médico', linesOf(certificate, person))
})
answerAction(GetPDF, async ({ Id }, { person }) => {
  const certificate = findCertificate(person, Id)
  const file = fileOf(person, certificate.file)
  if (file?.type === 'pdf') return { Response: file.base64 }
  if (file) return { Response: base64(await pictureToPdf(Buffer.from(file.base64, 'base64'))) }
  const { Cid } = certificate.data
  return paper('Atestado médico', [...linesOf(certificate, person), `CID ${Cid}: ${diseaseOf(Cid)?.name}`])
})
answerAction(GetProtocoloV4, ({ Id }, { person }) =>
  paper('Protocolo de envio de atestado', linesOf(findCertificate(person, Id), person)),
)

answer(IncluirDocumento, ({ IdAtestado, Nome, Arquivo }, { person }) => {
  const certificate = findCertificate(person, IdAtestado)
  if (!takesDocuments(certificate)) refuse('A análise terminou, e o atestado não recebe mais documentos.')
  return together(() => {
    const { id, name } = keepFile(person, Nome, Arquivo)
    const documents = [...certificate.documents, { id, name }]
    changeCertificate(certificate, { documents, documentsDone: false })
    return { Anexo: asDetail({ ...certificate, documents }).Anexos.at(-1)! }
  })
})
answerAction(PostAtestadoRegistrarFimAnexos, ({ IdAtestado }, { person }) => {
  changeCertificate(findCertificate(person, IdAtestado), { documentsDone: true })
  return {}
})

/** Who keeps documents that can be deleted: certificates here, examinations in their own file. */
type Keeper = (person: Person, id: number) => boolean
const keepers: Keeper[] = [
  ({ links }, id) => {
    const certificate = links
      .flatMap(all)
      .find(({ documents }) => documents.some(document => document.id === id))
    if (!certificate) return false
    if (!takesDocuments(certificate)) refuse('A análise terminou, e os documentos não mudam mais.')
    changeCertificate(certificate, {
      documents: certificate.documents.filter(document => document.id !== id),
    })
    return true
  },
]
export const keepsDocuments = (keeper: Keeper) => keepers.push(keeper)
answerAction(GetArquivoZANDOR, ({ Id }, { person }) => {
  const file = fileOf(person, Number(Id)) ?? refuse('Este documento não existe mais.')
  return { Response: file.base64 }
})
answerAction(DeleteArquivoZANDOR, ({ Id }, { person }) =>
  together(() => {
    // It is gone, as it should be.
    if (!fileOf(person, Number(Id))) return {}
    if (!keepers.some(keeper => keeper(person, Number(Id)))) refuse('Este documento não existe mais.')
    dropFile(person, Number(Id))
    return {}
  }),
)
