import {
  AlterarAtestado,
  CarregarAtestadoAlterar,
  CarregarCID,
  CarregarComprovante,
  CarregarIdAtestadoDecrypt,
  CarregarIdNoPasso1,
  CarregarPasso2,
  CarregarPasso3,
  EnviarAtestado,
  GetDescricaoCid,
  PostArquivoAtestado,
  steps,
} from '../../../src/areas/certificates/filing/contract.ts'
import { pendencias } from '../../../src/areas/certificates/filing/rules.ts'
import {
  type ComprovanteIncapacidadeLocomocaoRec,
  type PostAtestadosRestRequestRec,
  PostAtestadosRestResponseRec,
} from '../../../src/areas/certificates/records.ts'
import { CidAtestadoRec } from '../../../src/records/people/health-codes.ts'
import { decrypt } from '../../frame/module.ts'
import { permit } from '../../frame/permissions.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { diseaseOf } from '../../people/diseases.ts'
import { agencies, type Link, type Person } from '../../people/people.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { together } from '../../runtime/store.ts'
import {
  asDetail,
  changeCertificate,
  type FiledCertificate,
  fileAgain,
  fileCertificate,
  findCertificate,
  kindsOfLeave,
  openCertificate,
  situations,
  wasReturned,
} from './certificates.ts'
import { dropFile, fileOf, holds, keepFile, spend, uploadedBy, urlOf } from './uploads.ts'

/** One agency still takes certificates on paper. */
export const mayFile = (link?: Link) => link?.status === 'Ativo' && link.agency !== agencies.fen
export const whyNot = (link?: Link) =>
  mayFile(link)
    ? ''
    : 'A unidade de saúde do seu órgão ainda não recebe atestados pelo aplicativo. Entregue o original à gestão de pessoas.'
permit(
  steps.map(([screen]) => screen.name.split('.')[1]!),
  ({ link }) => mayFile(link),
  'Seu vínculo não envia atestados pelo aplicativo.',
)

const plain = (text: string, { cpf }: Person) => ({ Id: Number(decrypt(text, cpf)) })
answer(CarregarIdNoPasso1, ({ idAtestado }, { person }) => plain(idAtestado, person))
for (const operation of CarregarIdAtestadoDecrypt)
  answer(operation, ({ IdAtestado }, { person }) => plain(IdAtestado, person))

answer(PostArquivoAtestado, ({ Arquivo, NomeArquivo }, { person }) => ({
  Url: urlOf(keepFile(person, NomeArquivo, Arquivo)),
  // Nothing here can read a picture: it is what a certificate of today would say.
  Ocr: {
    Cid: '',
    DataAtestado: today(),
    DiasAfastamento: 3,
    Especie: 1,
    TextoOCR: 'Atesto que o paciente necessita de 3 (três) dias de afastamento.',
    ProfissionalSaude: {
      Conselho: 'CRM',
      Nome: 'Sônia Regina Prates',
      RegistroConselho: '18452',
      SiglaUFConselho: 'DF',
    },
  },
}))

const councils = [
  ['CRM', 'Conselho Regional de Medicina', 'Medicina'],
  ['CRO', 'Conselho Regional de Odontologia', 'Odontologia'],
  ['CRP', 'Conselho Regional de Psicologia', 'Psicologia'],
  ['CREFITO', 'Conselho Regional de Fisioterapia e Terapia Ocupacional', 'Fisioterapia'],
] as const
answer(CarregarPasso2, () => ({
  Conselhos: councils.map(([Sigla, Nome, AreaPericial], at) => ({
    Sigla,
    Nome,
    AreaPericial,
    Codigo: at + 1,
  })),
  Especies: kindsOfLeave,
}))

const cidOf = (code: string) => {
  const disease = diseaseOf(code)
  return {
    Codigo: disease?.code ?? '',
    Descricao: disease?.name ?? '',
    CamposHospitalares: disease?.hospital ?? false,
  }
}
answer(CarregarCID, ({ Cid }) => ({ CID: cidOf(Cid) }))
answer(GetDescricaoCid, ({ cid }) => ({ response: cidOf(cid) }))

answer(CarregarPasso3, (_, { person }) => {
  const { Endereco, TelefoneCelular, TelefoneFixo } = cadastroOf(person)
  return { Endereco, Telefones: [TelefoneCelular, TelefoneFixo].filter(({ Numero }) => Numero) }
})

const proofOf = (person: Person, { proof }: FiledCertificate) => fileOf(person, proof)
answer(CarregarAtestadoAlterar, ({ IdAtestado }, caller) => {
  const certificate = openCertificate(caller, IdAtestado)
  if (certificate.state !== 'DEVOLVIDO') refuse('Este atestado não está mais devolvido para correção.')
  return { responseAtestado: asDetail(certificate, proofOf(caller.person, certificate)?.name) }
})
answer(CarregarComprovante, ({ IdAtestado }, caller) => {
  const proof = proofOf(caller.person, openCertificate(caller, IdAtestado))
  return {
    IncapacidLocomocaoArquivoOut: proof?.base64 ?? '',
    IncapacidLocomocaoExtensaoOut: proof?.type ?? '',
  }
})

/** Whatever the app has checked, the server checks again. */
function checked(request: PostAtestadosRestRequestRec, sent = today()): PostAtestadosRestRequestRec {
  const [missing] = pendencias(request, today(), sent)
  if (missing) refuse(missing.texto)
  if (!kindsOfLeave.some(({ Codigo }) => Number(Codigo) === request.Especie))
    refuse('Escolha um dos motivos do afastamento.')
  const disease = diseaseOf(request.Cid) ?? refuse('O código da doença (CID) não foi encontrado. Confira-o.')
  return {
    ...request,
    Cid: disease.code,
    CamposHospitalares: disease.hospital
      ? request.CamposHospitalares
      : { NomeHospital: '', NumeroQuarto: '' },
  }
}

const reply = ({ id, state }: FiledCertificate) => ({
  response: PostAtestadosRestResponseRec({
    Id: id,
    MotivoEncaminhaParaAnalise: 'Todo atestado é conferido pela unidade de saúde.',
    Situacao: CidAtestadoRec({ Codigo: situations[state][0], Descricao: situations[state][1] }),
  }),
})

function keepProof(
  person: Person,
  proof: ComprovanteIncapacidadeLocomocaoRec,
  declared: boolean,
  before = 0,
) {
  const { NomeArquivo, ArquivoBase64 } = proof
  if (declared && !ArquivoBase64)
    return before || refuse('Anexe a declaração médica de que você não consegue se locomover.')
  if (declared && holds(person, before, ArquivoBase64)) return before
  dropFile(person, before)
  return declared ? keepFile(person, NomeArquivo, ArquivoBase64).id : 0
}

const LOST = 'O arquivo do atestado não chegou. Envie-o de novo.'
/** One file serves for one certificate. */
function mustBeFree(upload: { certificate?: number } | undefined, certificate?: number) {
  if (upload?.certificate && upload.certificate !== certificate)
    refuse('Este arquivo já é de outro atestado.')
}

const isSame = (data: PostAtestadosRestRequestRec, certificate: FiledCertificate) =>
  JSON.stringify(data) === JSON.stringify(certificate.data)

answer(EnviarAtestado, ({ Request, ComprovanteIncapacidadeLocomocao: proof }, caller) => {
  const { person, link } = caller as Caller & { link: Link }
  const upload = uploadedBy(person, Request.Url) ?? refuse(LOST)
  const data = checked(Request)
  mustBeFree(upload)
  return together(() => {
    const certificate = fileCertificate(link.registration, {
      data,
      file: upload.id,
      proof: keepProof(person, proof, data.IncapacidadeLocomocao),
    })
    spend(person, upload.id, certificate.id)
    return reply(certificate)
  })
})

answer(AlterarAtestado, ({ Id, Request, ComprovanteIncapacidadeLocomocao: proof }, { person }) => {
  const certificate = findCertificate(person, Id)
  const data = checked(Request, certificate.sent.slice(0, 10))
  // Sent again after a lost answer, it is the same one, with what it says by now.
  const isWaiting = certificate.state === 'ENVIADO'
  if (certificate.state !== 'DEVOLVIDO' && !isWaiting) {
    if (isSame(data, certificate)) return reply(certificate)
    return refuse(
      wasReturned(certificate)
        ? 'Sua correção já foi recebida, e a análise começou. Ela não pode mais ser alterada.'
        : 'Este atestado já foi recebido, e a análise começou. Ele não pode mais ser alterado.',
    )
  }
  const upload = uploadedBy(person, Request.Url)
  if (Request.Url.Arquivo && !upload) refuse(LOST)
  mustBeFree(upload, Id)
  return together(() => {
    if (upload) spend(person, upload.id, Id)
    const before = changeCertificate(certificate, {
      data,
      file: upload?.id ?? certificate.file,
      proof: keepProof(person, proof, data.IncapacidadeLocomocao, certificate.proof),
    })
    return reply(isWaiting ? before : fileAgain(before, {}))
  })
})
