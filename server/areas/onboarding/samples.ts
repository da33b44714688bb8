/*
 * Plants three sample requests for two candidates: one barely begun, one returned for a missing
 * proof, and one partly granted. Each goes through ask, which ties the request to a candidacy, and
 * the seed runs when the store is planted. The tests find these samples by person and state, so
 * changing a state here breaks them.
 */
import { formatDate } from '../../../src/app/text/formats.ts'
import { FormatarCEP } from '../../../src/app/text/masks.ts'
import { declaracoes } from '../../../src/areas/onboarding/fields.ts'
import { setValorItem } from '../../../src/records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../src/records/requests/request.ts'
import { addDocument } from '../../filing/documents.ts'
import { filledIn, plant, type Sample } from '../../filing/samples.ts'
import { INGRESSO } from '../../filing/store.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { addCandidacy, type Candidacy } from '../../people/candidacies.ts'
import { agencies, byName, type Person } from '../../people/people.ts'
import { seed } from '../../runtime/store.ts'
import { ACCOUNT_LATER, AGENCY, accountPaper, term } from './requests.ts'

/** An agency asks for somebody who was approved. */
function ask(
  person: Person,
  { metadata = [], ...sample }: Omit<Sample, 'kind'>,
  candidacy: Omit<Candidacy, 'profileTerm'>,
) {
  const { name } = Object.values(agencies).find(({ code }) => code === candidacy.agency)!
  // Starts from the metadata with the agency's name and writes the document id of each attachment
  // under its type, as for a file the candidate chose. Papers that carry "by" come from the
  // managing unit and get no such value.
  const named = (sample.attachments ?? []).reduce(
    (all, { type, document, by }) => (by ? all : setValorItem(all, type, String(document))),
    setValorItem(metadata, AGENCY, name),
  )
  // Has to come before the candidacy, which is stored under the id that planting gives.
  const request = plant(person, { ...sample, kind: INGRESSO, metadata: named })
  // The profile term starts out empty, meaning not yet accepted; the parameter type keeps a sample
  // from passing one.
  addCandidacy(person, request.id, { profileTerm: '', ...candidacy })
}

/** What the examination already knew. */
const contacts = (person: Person) => {
  const { TelefoneCelular, EmailPessoal } = cadastroOf(person)
  return { QXCELULAR: TelefoneCelular.Formatado, QXEMAIL: EmailPessoal }
}

/** A whole request of a man who was born here. */
function whole(person: Person): ListaMetadadoRestDTOItemRec[] {
  const { Endereco, TituloEleitor, documentoIdentificacao, PisPasep, NomePai } = cadastroOf(person)
  // "Sim" for the later account matters beyond display: on granting, it makes the rules attach the
  // paper for opening an account.
  return filledIn({
    [ACCOUNT_LATER]: 'Sim',
    QXFILIACAO2: NomePai,
    QXGRUPOSANG: 'O+',
    QXINDNAC: 'Brasileiro',
    QXNASCEXT: 'Não',
    QXUFNASC: 'DF',
    QXMUNNASC: 'Brasília',
    ...contacts(person),
    QXCEP: FormatarCEP(Endereco.Cep),
    QXTIPOLOG: Endereco.TipoLogradouro.Descricao,
    QXTIPOLOGCOD: Endereco.TipoLogradouro.Codigo,
    QXLOGRADOURO: Endereco.Logradouro,
    QXNUMERO: Endereco.Numero,
    QXCOMPLEMENTO: Endereco.Complemento,
    QXBAIRRO: Endereco.Bairro,
    QXUF: Endereco.Estado.Sigla,
    QXMUNICIPIO: Endereco.Municipio.Descricao,
    QXTPDOCID: 'RG',
    QXDOCNUM: documentoIdentificacao.numero,
    QXDOCORGAO: documentoIdentificacao.orgao,
    QXDOCUF: documentoIdentificacao.uf.Sigla,
    QXDOCDATA: formatDate(documentoIdentificacao.dataExpedicao),
    QXPISPASEP: PisPasep,
    QXTITNUM: TituloEleitor.Numero,
    QXTITZONA: TituloEleitor.Zona,
    QXTITSECAO: TituloEleitor.Secao,
    QXTITUF: TituloEleitor.Uf.Sigla,
    QXMILNUM: '070214338',
    QXMILSERIE: 'B',
    QXMILORGAO: '11ª Região Militar',
    QXESTCIVIL: 'Solteiro(a)',
    QXUNIAO: 'Não',
    QXESCOLARIDADE: 'Ensino superior completo',
    QXRACACOR: 'Parda',
    QXDECNEGVINC: declaracoes[1]!,
  })
}
const papers: [type: string, name: string][] = [
  ['QXRG', 'RG.pdf'],
  ['QXCOMPMIL', 'Certificado de reservista.pdf'],
  ['QXANTCRIM', 'Antecedentes criminais.pdf'],
  ['QXNIVMEDIO', 'Histórico escolar.pdf'],
  ['QXAPTIDAO', 'Atestado de aptidão.pdf'],
  ['QXIRPF', 'Imposto de renda.pdf'],
]
/**
 * Every call stores new documents, so two requests of one person never share a file. With the
 * default nothing is left out; with QXCOMPMIL five of the six remain.
 */
const attached = (person: Person, without = '') =>
  papers
    .filter(([type]) => type !== without)
    .map(([type, name]) => ({ type, document: addDocument(person.cpf, type, name).id }))

const exam = 'Exame Nacional Unificado'
seed('ingresso', () => {
  const camila = byName('Camila')!
  // Only the contacts known from the examination are filled in, and the first save turns this into
  // a draft.
  ask(
    camila,
    { state: 'EM_PREPARACAO', ago: 4, metadata: filledIn(contacts(camila)) },
    { agency: agencies.map.code, post: 'Analista Administrativo', postCode: 410004, exam, place: 48 },
  )

  const tiago = byName('Tiago')!
  // Complete but for the military proof, matching the note: attaching that one file and confirming
  // is enough to send it again.
  ask(
    tiago,
    {
      state: 'DEVOLVIDO',
      attachments: attached(tiago, 'QXCOMPMIL'),
      ago: 2,
      metadata: whole(tiago),
      note: 'O comprovante militar está ilegível. Anexe uma nova cópia.',
      text: '<p>O comprovante militar está ilegível. Anexe uma nova cópia e envie outra vez.</p>',
    },
    {
      agency: agencies.ina.code,
      post: 'Especialista em Recursos Hídricos',
      postCode: 423011,
      exam,
      place: 12,
    },
  )
  // Eight attachments, six from the candidate and two from the managing unit. As the term and the
  // account paper are already there, a later grant would add neither again. What remains is the
  // signed term, which the rules accept in this state.
  ask(
    tiago,
    {
      state: 'DEFERIDO_PARCIALMENTE',
      attachments: [...attached(tiago), term(tiago.cpf), accountPaper(tiago.cpf)],
      ago: 6,
      metadata: whole(tiago),
      text: '<p>A solicitação foi <strong>deferida em parte</strong>: falta enviar o termo de posse assinado.</p>',
    },
    { agency: agencies.ipc.code, post: 'Técnico em Acervos', postCode: 431007, exam, place: 31 },
  )
})
