import { formatDate, formatMoney } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { longName } from '../../../src/app/text/payslips.ts'
import {
  CarregarDeclaracao,
  CarregarDeclaracoes,
  GetDados,
} from '../../../src/areas/pay-papers/declarations/contract.ts'
import { DecTipRec } from '../../../src/areas/pay-papers/declarations/records.ts'
import { totals } from '../../../src/records/people/payslip.ts'
import { getValores, getValorItem } from '../../../src/records/requests/metadata.ts'
import { filledIn, seedRequests } from '../../filing/samples.ts'
import {
  asListItem,
  dispatch,
  linkIn,
  type Request,
  requestsOf,
  rulesFor,
  updateRequest,
} from '../../filing/store.ts'
import { kindOf } from '../../frame/permissions.ts'
import { issue, type Proof } from '../../papers/issued.ts'
import { startPaper } from '../../papers/paper.ts'
import { hasLeft } from '../../people/last-day.ts'
import { servedUntil } from '../../people/link-facts.ts'
import { byName, type Link, type Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { collection, type Kept, seed } from '../../runtime/store.ts'
import { lastPayOf } from '../pay/payroll.ts'
import { checkAddress } from './address.ts'

const KIND = 'QXDECVIN'
const OTHER = 'Outro Tipo'
/** What a granted one is called, on paper and in lists. */
const titleOf = (name: string) => (name === OTHER ? 'Outra declaração' : name)
const everybody = { IsAtivo: true, IsAposentado: true, IsPensionista: true, IsExServidor: true }

/** What each kind of declaration says of somebody, after their name. */
const declarations: [Partial<DecTipRec> & { Nome: string }, (link: Link, remark: string) => string][] = [
  [{ Nome: 'Declaração de vínculo', ...everybody }, link => bond(link)],
  [{ Nome: 'Declaração de remuneração', ...everybody }, link => `${bond(link)} ${pay(link)}`],
  [
    { Nome: 'Declaração de cargo e lotação', IsAtivo: true },
    ({ post, unit, role }) =>
      `atua como ${post}, na unidade ${unit.name}${role && `, onde exerce a função de ${role}`}.`,
  ],
  [{ Nome: OTHER, ...everybody }, (link, remark) => `${bond(link)} Pedido: ${remark}`],
]
function bond(link: Link) {
  const { status, agency, registration, post, since } = link
  const [where, start] = [`(${agency.acronym}), sob a matrícula ${registration.slice(5)}`, formatDate(since)]
  if (status === 'Pensionista') return `recebe pensão civil deste órgão ${where}, desde ${start}.`
  return hasLeft(link)
    ? `teve vínculo com este órgão ${where}, como ${post}, de ${start} a ${formatDate(servedUntil(link))}. Situação: Desligado.`
    : `tem vínculo com este órgão ${where}, como ${post}, com início em ${start}. Situação: ${status}.`
}
function pay(link: Link) {
  const payslip = lastPayOf(link)
  if (!payslip || payslip.Previa) return ''
  const { rendimentos, liquido } = totals(payslip)
  return `Em ${longName(payslip)}, recebeu ${formatMoney(rendimentos)}, com valor líquido de ${formatMoney(liquido)}.`
}

const flags: Partial<Record<ReturnType<typeof kindOf>, keyof DecTipRec>> = {
  servidor: 'IsAtivo',
  estagiario: 'IsAtivo',
  aposentado: 'IsAposentado',
  pensionista: 'IsPensionista',
  exServidor: 'IsExServidor',
}
function offeredTo(who: Parameters<typeof kindOf>[0]) {
  const kind = who.link && hasLeft(who.link) ? 'exServidor' : kindOf(who)
  return declarations.map(([each]) => DecTipRec(each)).filter(each => each[flags[kind] ?? 'IsSelected'])
}

answer(GetDados, (_, caller) => ({ ListaDecTip: offeredTo(caller) }))

interface Declaration extends Proof {
  name: string
  agency: string
  request: number
  text: string
}
const issued = collection<Declaration>('declaracao')
const asData = ({ id, name, agency, issued, request }: Kept<Declaration>) => ({
  Id: id,
  Nome: name,
  Orgao: agency,
  DataEmissao: issued,
  CodigoRequerimento: request,
})

const askedIn = ({ metadata }: Request) => [...new Set(getValores(metadata, 'QXDECTIPO'))]

rulesFor([KIND], {
  filed(request, person) {
    const offered = offeredTo({ person, link: linkIn(request) }).map(({ Nome }) => Nome)
    const asked = getValores(request.metadata, 'QXDECTIPO')
    if (!asked.length || !asked.every(name => offered.includes(name)))
      refuse('Escolha pelo menos uma declaração.')
    if (asked.includes(OTHER) && !getValorItem(request.metadata, 'QXDECOBS').trim())
      refuse('Diga de qual declaração você precisa.')
  },
  inPart(request) {
    const asked = askedIn(request)
    return asked.length > 1 ? `não foi concedida a ${titleOf(asked.at(-1)!)}` : undefined
  },
  granted(request, person) {
    const asked = askedIn(request)
    if (request.state === 'DEFERIDO_PARCIALMENTE') asked.pop()
    grant(request, person, asked)
    const text = `<p>Em Declarações você encontra: ${asked.map(titleOf).join(', ')}.</p>`
    const where = dispatch(text, 'Emissão', request.modified)
    updateRequest(request, { modified: request.modified, dispatches: [...request.dispatches, where] })
  },
})

function grant(request: Request, person: Person, names: string[]) {
  const link = linkIn(request)
  if (!link) return
  const remark = getValorItem(request.metadata, 'QXDECOBS')
  for (const asked of names) {
    const says = declarations.find(([{ Nome }]) => Nome === asked)?.[1]
    if (!says) continue
    const name = titleOf(asked)
    const text = `Declaramos, para os devidos fins, que ${person.name}, CPF ${FormatarCPF(person.cpf)}, ${says(link, remark)}`
    const agency = link.agency.name
    const proof = issue(
      'pessoal',
      {},
      { Nome: person.name, Documento: name, Orgao: agency, Texto: text },
      request.modified,
    )
    issued.add(person.cpf, { name, agency, request: request.id, text, ...proof })
  }
}

answer(CarregarDeclaracoes, (_, { person }) => ({
  EmAndamento: requestsOf(person)
    .filter(({ kind, state }) => kind === KIND && (state === 'EM_ANALISE' || state === 'DEVOLVIDO'))
    .map(asListItem),
  Declaracoes: issued.of(person.cpf).map(asData).reverse(),
}))

answer(CarregarDeclaracao, async ({ Id }, { person, origin }) => {
  const declaration = issued.get(person.cpf, Id) ?? refuse('Declaração não encontrada.')
  const paper = await startPaper({ agency: declaration.agency, title: 'Declaração', about: '' })
  paper.text(declaration.name, paper.left, paper.top - 20, { size: 16, bold: true })
  paper.paragraph(declaration.text, paper.left, paper.top - 64, paper.right - paper.left, { size: 12 })
  paper.proof(declaration, checkAddress(origin, declaration))
  return { Declaracao: asData(declaration), PDF: await paper.save() }
})

// Sample people who have asked for one.
const samples = { João: 40, Rafael: 20 }
for (const [name, ago] of Object.entries(samples))
  seedRequests(name, () => [
    {
      kind: KIND,
      state: 'DEFERIDO',
      ago,
      text: 'Declaração emitida.',
      metadata: filledIn({ QXDECTIPO: 'Declaração de vínculo' }),
    },
  ])
seed('declaracoes', () => {
  for (const person of Object.keys(samples).map(name => byName(name)!))
    for (const request of requestsOf(person))
      if (request.kind === KIND) grant(request, person, getValores(request.metadata, 'QXDECTIPO'))
})
