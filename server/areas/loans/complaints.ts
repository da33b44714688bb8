import { randomInt } from 'node:crypto'
import { settings } from '../../../src/app/settings.ts'
import * as complaints from '../../../src/areas/loans/complaints/contract.ts'
import type { ConsignacaoRedigirTermoAnexoRec } from '../../../src/areas/loans/complaints/records.ts'
import { formatOf } from '../../filing/documents.ts'
import { waits } from '../../frame/waiting.ts'
import { writeTo } from '../../people/inbox.ts'
import { byName, type Person } from '../../people/people.ts'
import { answer, refuse, whenDue } from '../../runtime/answer.ts'
import { inDays, isDue, isoDateTime, now } from '../../runtime/clock.ts'
import { collection, type Kept, seed } from '../../runtime/store.ts'
import { consignationOf, consignationsOf } from './consignations.ts'
import { consigneeOf } from './consignees.ts'

interface File {
  name: string
  at: string
  base64: string
}
interface Complaint {
  registration: string
  contract: { Cnpj: number; Numero: string }
  at: string
  practices: number[]
  text: string
  files: File[]
  /** Written, but not confirmed; with the lender; back with the person; looked at by the administration; over. */
  state: 'unconfirmed' | 'lender' | 'person' | 'analysis' | 'closed'
  forged: boolean
  /** Confirms it, while it is unconfirmed. */
  code: string
  said: { by: string; at: string; text: string; files: File[] }[]
  /** When it went to the lender last. */
  sent: string
}
/** By CPF. */
const complaintsOf = collection<Complaint>('termo-reclamacao', 340)

const FORGED = 1
const practices: Record<number, string> = {
  [FORGED]: 'Contrato com assinatura falsa ou sem a minha autorização',
  2: 'Desconto diferente do que foi contratado',
  3: 'Cobrança depois da quitação do contrato',
  4: 'Venda casada de seguro ou de outro produto',
  5: 'Recusa em informar o saldo devedor ou em entregar o contrato',
  6: 'Valor do empréstimo não depositado na minha conta',
}
const states: Record<Complaint['state'], string> = {
  unconfirmed: 'Falta informar o código',
  lender: 'Com a instituição',
  person: 'Aguardando você',
  analysis: 'Em análise',
  closed: 'Encerrado',
}
/** Two digits, the year, and a number that grows. */
const numberOf = ({ id, at }: Kept<Complaint>) => `17/${at.slice(0, 4)}-${String(id).padStart(8, '0')}`
/** It changes with each thing said: who answers an older state is told so. */
const taskOf = ({ id, said }: Kept<Complaint>) => `${id}-${said.length}`

function kept(sent: ConsignacaoRedigirTermoAnexoRec[]): File[] {
  const files = sent.filter(({ BinaryData }) => BinaryData)
  let size = 0
  for (const { NomeArquivo, BinaryData } of files) {
    const bytes = Buffer.from(BinaryData, 'base64')
    if (!formatOf(bytes)) refuse(`${NomeArquivo} não é um arquivo PDF, JPG ou PNG.`)
    size += bytes.length
  }
  if (size > settings.attachmentMegabytes * 1024 * 1024)
    refuse(`Os anexos devem somar até ${settings.attachmentMegabytes} MB.`)
  return files.map(({ NomeArquivo, BinaryData }) => ({
    name: NomeArquivo,
    at: isoDateTime(now()),
    base64: BinaryData,
  }))
}
/** The place tells which file it is: 0 is the first of the term, 2.0 the first of the second answer. */
const asAnexos = (files: File[], place: number) =>
  files.map(({ name, at }, index) => ({
    CodArquivo: `${place}.${index}`,
    Nome: name,
    DataInclusao: at,
    base64arquivo: '',
  }))

const asItem = (complaint: Kept<Complaint>) => ({
  Id: complaint.id,
  IdInstanciaTarefa: taskOf(complaint),
  Numero: numberOf(complaint),
  NomeConsignatario: consigneeOf(complaint.contract.Cnpj)?.Nome ?? '',
  NumeroContrato: complaint.contract.Numero,
  DataHora: complaint.at,
  Situacao: states[complaint.state],
  AguardaCodigo: complaint.state === 'unconfirmed',
  AguardaResposta: complaint.state === 'person',
})
const theOne = (person: Person, id: number) =>
  complaintsOf.get(person.cpf, id) ?? refuse('Este termo não foi encontrado.')

const openFor = (person: Person, registration: string, { Cnpj, Numero }: Complaint['contract']) =>
  complaintsOf
    .of(person.cpf)
    .find(
      each =>
        each.state !== 'closed' &&
        each.registration === registration &&
        each.contract.Cnpj === Cnpj &&
        each.contract.Numero === Numero,
    )
/** One that nobody has confirmed gives way to another: its code may be lost. */
function underWay(...about: Parameters<typeof openFor>) {
  const open = openFor(...about)
  return open?.state === 'unconfirmed' ? undefined : open
}
const pendingText = (complaint: Kept<Complaint>) =>
  `Já existe um termo em andamento para esta consignação: ${numberOf(complaint)}.`

const asConsignacao = ({ since, ...contrato }: ReturnType<typeof consignationsOf>[number]) => ({
  ...contrato,
  DataHora: since,
})
answer(complaints.BuscarConsignacoes, ({ isFiltered, mesScreen, anoScreen }, { link }) => {
  const month = `${anoScreen}/${mesScreen}`
  return {
    Consignacoes: consignationsOf(link!)
      .filter(
        ({ Parcelas }) =>
          !isFiltered || Parcelas.some(({ Mes, Situacao }) => Mes === month && Situacao === 'Descontada'),
      )
      .map(asConsignacao),
  }
})
answer(complaints.verificarTermoPendente, ({ itemConsignacao }, { person }) => {
  const pending = person.links
    .map(({ registration }) => underWay(person, registration, itemConsignacao))
    .find(Boolean)
  return { numeroTermo: pending ? numberOf(pending) : '' }
})
answer(complaints.ObterTermoConsignacao, (key, { person, link }) => {
  const found = consignationOf(link!, key) ?? refuse('Esta consignação não está no seu extrato.')
  const pending = underWay(person, link!.registration, key)
  return {
    itemConsignacao: asConsignacao(found),
    termoReclamacao: {
      Erro: Boolean(pending),
      ErroMsg: pending ? pendingText(pending) : '',
      Justificativa: '',
      PraticasVedadas: Object.entries(practices).map(([id, Descricao]) => ({
        Id: Number(id),
        Descricao,
        Selecionada: false,
        Desabilitada: false,
      })),
    },
  }
})

/** Without letters and digits that are read for each other. */
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'
const newCode = () => Array.from({ length: 8 }, () => SIGNS[randomInt(SIGNS.length)]).join('')

const LONGEST = 4000
function mustExplain(text: string) {
  if (!text.trim()) refuse('Escreva a justificativa.')
  if (text.length > LONGEST) refuse(`A justificativa deve ter até ${LONGEST} caracteres.`)
}

answer(complaints.RegistrarTermo, (term, { person, link }) => {
  const contract = consignationOf(link!, term.Contrato)
  if (!contract) return refuse('Esta consignação não está mais no seu extrato.')
  const pending = underWay(person, link!.registration, term.Contrato)
  if (pending) return refuse(pendingText(pending))
  const named = term.PraticasVedadas.filter(id => practices[id])
  if (!named.length) return refuse('Marque o que a instituição fez.')
  mustExplain(term.Justificativa)
  const unconfirmed = openFor(person, link!.registration, term.Contrato)
  const written = {
    registration: link!.registration,
    contract: { Cnpj: contract.Cnpj, Numero: contract.Numero },
    at: isoDateTime(now()),
    practices: named,
    text: term.Justificativa,
    files: kept(term.Anexos),
    state: 'unconfirmed' as const,
    forged: named.includes(FORGED),
    // Both messages tell the same one then.
    code: unconfirmed?.code ?? newCode(),
    said: [],
    sent: '',
  }
  const complaint = unconfirmed
    ? complaintsOf.change(person.cpf, { ...written, id: unconfirmed.id })
    : complaintsOf.add(person.cpf, written)
  writeTo(person, {
    subject: `Código ${complaint.code} para o termo ${numberOf(complaint)}`,
    text: `Você registrou um termo de reclamação contra ${contract.NomeConsignatario}.\n\nPara confirmar, abra Termos de reclamação, escolha o termo ${numberOf(complaint)} e informe o código ${complaint.code}.\n\nSe não foi você, não informe o código: sem ele, o termo não segue.`,
    leadsTo: ['ConsultarTermoReclamacao', 'Ver os termos de reclamação'],
  })
  return { IdTermo: complaint.id }
})
answer(complaints.ConfirmarTermo, ({ IdTermo, codigoValidacao }, { person }) => {
  const complaint = theOne(person, IdTermo)
  if (complaint.state !== 'unconfirmed') return refuse('Este termo já foi confirmado.')
  if (codigoValidacao.codigoValidacao.trim().toUpperCase() !== complaint.code)
    return refuse('Este não é o código do termo. Confira a mensagem que enviamos.')
  complaintsOf.change(person.cpf, {
    ...complaint,
    state: 'lender',
    code: '',
    sent: isoDateTime(now()),
  })
  return {}
})

waits(
  'ConsultarTermoReclamacao',
  ({ person }) =>
    complaintsOf.of(person.cpf).filter(({ state }) => ['unconfirmed', 'person'].includes(state)).length,
)
answer(complaints.CarregarTermos, (_, { person }) => ({
  Response: { Erro: false, ErroMsg: '', Reclamacoes: complaintsOf.of(person.cpf).reverse().map(asItem) },
}))
answer(complaints.CarregarTermo, ({ IdTermo }, { person }) => {
  const complaint = theOne(person, IdTermo)
  return {
    Response: {
      ...asItem(complaint),
      AssinaturaFalsa: complaint.forged,
      PraticasVedadas: complaint.practices.map(id => practices[id] ?? ''),
      Justificativa: complaint.text,
      Anexos: asAnexos(complaint.files, 0),
      Andamento: complaint.said.map(({ by, at, text, files }, index) => ({
        Autor: by,
        DataHora: at,
        Texto: text,
        Anexos: asAnexos(files, index + 1),
      })),
    },
  }
})
answer(complaints.AbrirAnexo, ({ IdTermo, CodArquivo }, { person }) => {
  const { files, said } = theOne(person, IdTermo)
  const [place = 0, index = 0] = CodArquivo.split('.').map(Number)
  const file = (place ? said[place - 1]?.files : files)?.[index]
  return { Arquivo: file?.base64 ?? refuse('Este arquivo não foi encontrado.') }
})
answer(complaints.ResponderTermo, (reply, { person }) => {
  const complaint = theOne(person, reply.IdTermo)
  if (complaint.state !== 'person' || taskOf(complaint) !== reply.IdInstanciaTarefa)
    return refuse('Este termo não espera mais a sua resposta.')
  mustExplain(reply.EncaminharTermo.Justificativa)
  const contests = reply.decisao === 'Contestacao'
  complaintsOf.change(person.cpf, {
    ...complaint,
    state: contests ? 'analysis' : 'lender',
    forged: reply.assinaturaFalsa,
    sent: isoDateTime(now()),
    said: [
      ...complaint.said,
      {
        by: contests ? 'Sua contestação' : 'Seu esclarecimento',
        at: isoDateTime(now()),
        text: reply.EncaminharTermo.Justificativa,
        files: kept(reply.Anexos),
      },
    ],
  })
  return {}
})

/** A lender answers after a minute; what it then learns from the person it accepts. What is contested, the administration decides. */
whenDue(({ cpf }) => {
  for (const complaint of complaintsOf.of(cpf)) {
    if (!['lender', 'analysis'].includes(complaint.state) || !isDue(complaint.sent)) continue
    if (complaint.state === 'analysis') {
      const text =
        'Analisamos o contrato e a sua contestação. O desconto não é devido: a instituição devolve o valor no próximo pagamento.'
      const decision = { by: 'Gestão de pessoas', at: isoDateTime(now()), text, files: [] }
      complaintsOf.change(cpf, { ...complaint, state: 'closed', said: [...complaint.said, decision] })
      continue
    }
    const by = consigneeOf(complaint.contract.Cnpj)?.Nome ?? ''
    const again = complaint.said.some(each => each.by === by)
    const text = again
      ? 'Com o seu esclarecimento, corrigimos o desconto. O valor volta no próximo pagamento.'
      : 'Recebemos o seu termo. Pelo contrato que temos, o desconto está correto. Você concorda?'
    complaintsOf.change(cpf, {
      ...complaint,
      state: again ? 'closed' : 'person',
      said: [...complaint.said, { by, at: isoDateTime(now()), text, files: [] }],
    })
  }
})

seed('termos de reclamação', () => {
  const { cpf, links } = byName('Marina')!
  const add = (days: number, state: Complaint['state'], term: Partial<Complaint>) =>
    complaintsOf.add(cpf, {
      registration: links[0]!.registration,
      contract: { Cnpj: 32547698000156, Numero: '884120' },
      at: `${inDays(-days)}T15:20:00`,
      practices: [],
      text: '',
      files: [],
      state,
      forged: false,
      code: '',
      said: [],
      sent: '',
      ...term,
    })
  add(1490, 'closed', {
    practices: [3],
    text: 'A última parcela já tinha sido descontada e o banco lançou mais uma no mês seguinte.',
    said: [
      {
        by: 'Banco Litoral',
        at: `${inDays(-1478)}T11:05:00`,
        text: 'O valor cobrado a mais foi devolvido na conta da servidora.',
        files: [],
      },
    ],
  })
  add(16, 'person', {
    practices: [4],
    text: 'Descobri no contrato um seguro que não pedi.',
    said: [
      {
        by: 'Banco Litoral',
        at: `${inDays(-4)}T09:40:00`,
        text: 'O seguro consta do contrato que a servidora assinou. Enviamos a cópia da proposta à unidade de gestão de pessoas.',
        files: [],
      },
    ],
  })
})
