/*
 * Runs the loan area through its operations, as a signed-in person would call them, against the
 * sample people. The tests cover the way from an accepted contract to the payslip and the margin,
 * the moving of a loan to another lender, the refusals, and the life of a complaint from writing
 * to decision. Every test begins with a fixed clock and a fresh store, so none depends on what
 * another has changed. The imports without names register the answers that the calls reach.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import * as complaints from '../../../src/areas/loans/complaints/contract.ts'
import { AceitarContrato, CarregarPendentes } from '../../../src/areas/loans/contracts/contract.ts'
import * as deductions from '../../../src/areas/loans/deductions/contract.ts'
import * as lenders from '../../../src/areas/loans/lenders/contract.ts'
import { CarregarMargens } from '../../../src/areas/loans/margins/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { inbox } from '../../people/inbox.ts'
import { loans } from '../../people/loans.ts'
import { answerTerms } from '../../people/terms.ts'
import { setToday } from '../../runtime/clock.ts'
import { reset } from '../../runtime/store.ts'
import { payslipsOf } from '../pay/payroll.ts'
import './authorisations.ts'
import './complaints.ts'
import './contracts.ts'
import './statements.ts'

// The clock is set before the store is reset, and the terms are answered last, on the fresh store.
// Sérgio consents too, so that his refusals below come from the court order and not from a lack of
// consent.
beforeEach(() => {
  vi.setSystemTime('2027-01-04T12:00')
  reset()
  for (const name of ['Marina', 'Sérgio']) answerTerms(person(name), { loans: true })
})

/**
 * Only the first bytes look like a PDF; spaces fill it up to the size that is asked for.
 */
const pdf = (megabytes: number) => Buffer.from('%PDF'.padEnd(megabytes * 1024 * 1024)).toString('base64')
/**
 * The lender of a loan that Marina already has, whose number is 20240618-07 in the tests below.
 */
const PLANALTO = 11222333000181
const contract = { Cnpj: 43658709000191, Numero: '70093315' }
const isTheContract = ({ number }: { number: string }) => number === contract.Numero
/**
 * The default for Contratos is an empty list: slice(1) drops its one element and leaves the type
 * of the elements behind. The result is a pair of operation and inputs that can be spread into
 * post.
 */
const authorise = (Cnpj: number, TipoConsignacao = '1', Contratos = [{ Cnpj: 0, Numero: '' }].slice(1)) =>
  [
    lenders.AutorizarConsignatario,
    { TipoConsignacao, Request: { Consignatario: { Cnpj, Sigla: '', Nome: '' }, Contratos } },
  ] as const

test('an accepted contract is deducted from its first month on, and takes from the margin at once', async () => {
  const marina = await signIn('Marina')
  // The first margin is the one for loans and other deductions, the only one that they draw on.
  const margin = async () => (await post(CarregarMargens, {}, marina)).outputs.Margens.Margens[0]!.Disponivel
  const before = await margin()
  expect((await post(AceitarContrato, { Contrato: contract }, marina)).outputs.Sucesso).toBe(true)
  // Subtracting amounts with cents can leave a tiny binary remainder, hence no exact comparison.
  expect(before - (await margin())).toBeCloseTo(412.6)
  const { first } = loans.of(person('Marina').links[0]!.registration).find(isTheContract)!
  // Moves to the end of the year after the first instalment, so that payslips exist well past that
  // month. A first month in 2027 gives 2028-12-28.
  setToday(`${Number(first.slice(0, 4)) + 1}-12-28`)
  const bearing = payslipsOf(person('Marina').links[0]!)
    .filter(({ IdTipoFolha, Descontos }) => IdTipoFolha && Descontos.some(({ Valor }) => Valor === 412.6))
    .map(({ Ano, Mes }) => `${Ano}-${String(Mes).padStart(2, '0')}`)
  // The months are year first and padded, so sorting them as text puts the earliest in front: no
  // payslip before the first month may bear the instalment.
  expect(bearing.sort()[0]).toBe(first.slice(0, 7))
  // Answered once, it waits for nobody.
  expect((await post(AceitarContrato, { Contrato: contract }, marina)).outputs.MensagemErro).toBe(
    'Você já aceitou este contrato.',
  )
})

test('what the margin does not bear is not accepted, and a loan moves to one lender only', async () => {
  const marina = await signIn('Marina')
  const { registration } = person('Marina').links[0]!
  // Counts on the order of the sample loans: the fourth is the contract that waits for an answer.
  const [, , , serra] = loans.of(registration)
  // One cent more than the margin of 2783.61. As the loan is still pending it takes nothing from
  // the margin itself, so changing its instalment doesn't move the limit.
  loans.change(registration, { ...serra!, instalment: 2783.62 })
  expect((await post(AceitarContrato, { Contrato: contract }, marina)).outputs.MensagemErro).toMatch(
    /não cabe na sua margem, que está em R\$\s2\.783,61/,
  )
  // Exactly the margin, which must still be accepted.
  loans.change(registration, { ...serra!, instalment: 2783.61 })
  expect((await post(AceitarContrato, { Contrato: contract }, marina)).outputs.Sucesso).toBe(true)

  // Type '3' moves an existing loan. The first lender gets it, the second is refused for the same
  // loan, and afterwards no contract is left to offer for moving.
  const toIpe = authorise(3918273000145, '3', [{ Cnpj: PLANALTO, Numero: '20240618-07' }])
  const toHorizonte = authorise(21436587000156, '3', [{ Cnpj: PLANALTO, Numero: '20240618-07' }])
  expect((await post(...toIpe, marina)).outputs.Sucesso).toBe(true)
  expect((await post(...toHorizonte, marina)).outputs.MensagemErro).toMatch(/não pode mais ir/)
  expect((await post(lenders.CarregarCadastro, {}, marina)).outputs.ContratosPortabilidade).toEqual([])
})

// The first file is called a.pdf but holds markup, so it is its content that must be refused. The
// other two come to 10.4 MB together, just over the limit of 10.
test.each([
  ['a page', [Buffer.from('<script>').toString('base64')], /PDF, JPG ou PNG/],
  ['two files that are too large together', [5.2, 5.2].map(size => pdf(size)), /somar até 10 MB/],
])('a term with %s is refused', async (_, files, reason) => {
  // The contract is one of Marina's own, which leaves the files as the reason for the refusal.
  const term = {
    Contrato: { Cnpj: PLANALTO, Numero: '20240618-07' },
    Justificativa: 'x',
    PraticasVedadas: [2],
    Anexos: files.map(BinaryData => ({ NomeArquivo: 'a.pdf', BinaryData })),
  }
  const { outputs } = await post(complaints.RegistrarTermo, term, await signIn('Marina'))
  expect(outputs.MensagemErro).toMatch(reason)
})

// Each row holds a title, a call and the message expected. The samples already contain what the
// rows build on, so "the same authorisation twice" needs one call only. Id 5104 serves twice: it
// is refused among the lenders because it is a deduction, and among the deductions because it is
// already in force.
test.each([
  [
    'a contract of somebody else',
    [AceitarContrato, { Contrato: { Cnpj: 32547698000156, Numero: '901377' } }],
    /não espera a sua resposta/,
  ],
  [
    'to move a loan to its own lender',
    authorise(PLANALTO, '3', [{ Cnpj: PLANALTO, Numero: '20240618-07' }]),
    /não pode mais ir/,
  ],
  ['to move nothing', authorise(PLANALTO, '3'), /Obrigatório selecionar/],
  ['the same authorisation twice', authorise(PLANALTO), /já tem esta autorização/],
  ['an unknown lender', authorise(1), /Escolha/],
  [
    'to end the authorisation of somebody else',
    [lenders.CancelarAutorizacao, { Request: { Id: 5109 } }],
    /não está em vigor/,
  ],
  [
    'a deduction among the lenders',
    [lenders.CancelarAutorizacao, { Request: { Id: 5104 } }],
    /não está em vigor/,
  ],
  [
    'to bring back what is in force',
    [deductions.RestabelecerAutorizacao, { Request: { Id: 5104 } }],
    /já está em vigor/,
  ],
  [
    'an answer to a term that is over',
    [
      complaints.ResponderTermo,
      { IdTermo: 341, IdInstanciaTarefa: '341-1', EncaminharTermo: { Justificativa: 'x' } },
    ],
    /não espera mais/,
  ],
  [
    'an answer to an older state',
    [
      complaints.ResponderTermo,
      { IdTermo: 342, IdInstanciaTarefa: '342-0', EncaminharTermo: { Justificativa: 'x' } },
    ],
    /não espera mais/,
  ],
] as const)('%s is refused', async (_, [operation, inputs], reason) => {
  // The rows call operations with different inputs, which the casts bring down to one type.
  const { outputs } = await post(operation as typeof AceitarContrato, inputs as never, await signIn('Marina'))
  expect(outputs.Sucesso).toBe(false)
  expect(outputs.MensagemErro).toMatch(reason)
})

test('who is under a court order takes on nothing, and who has not consented authorises nobody', async () => {
  const sergio = await signIn('Sérgio')
  // A contract that really waits for Sérgio, so the refusal can't be blamed on an unknown one.
  const [own] = (await post(CarregarPendentes, {}, sergio)).outputs.Response.Lista
  for (const [operation, inputs] of [
    [AceitarContrato, { Contrato: { Cnpj: own!.Cnpj, Numero: own!.Numero } }],
    authorise(PLANALTO),
    [deductions.AutorizarDesconto, { Cnpj: 27384950000161 }],
  ] as const)
    expect((await post(operation as typeof AceitarContrato, inputs as never, sergio)).name).toBe(
      'mirtal.OrdemJudicial',
    )

  // Takes back the consent given before each test.
  answerTerms(person('Marina'), { loans: false })
  const [operation, inputs] = authorise(3918273000145)
  expect((await post(operation, inputs, await signIn('Marina'))).outputs.MensagemErro).toMatch(
    /aceite os termos/,
  )
})

test('a term whose code is lost gives way to another, and a contested one is decided', async () => {
  const marina = await signIn('Marina')
  const write = async (Justificativa: string) => {
    const Contrato = { Cnpj: PLANALTO, Numero: '20240618-07' }
    const term = { Contrato, Justificativa, PraticasVedadas: [2], Anexos: [] }
    return (await post(complaints.RegistrarTermo, term, marina)).outputs
  }
  const terms = async () => (await post(complaints.CarregarTermos, {}, marina)).outputs.Response.Reclamacoes
  const before = (await terms()).length
  // The first term is never confirmed, so the second takes its place and the list grows by one,
  // not two.
  await write('Errado.')
  const { IdTermo } = await write('Certo.')
  expect((await terms()).length).toBe(before + 1)
  // The newest message belongs to the second term; its subject carries the eight characters that
  // confirm it.
  const message = inbox.of(person('Marina').cpf).at(-1)
  const codigoValidacao = { codigoValidacao: /Código (\w{8})/.exec(message!.subject)![1]! }
  const term = async () => (await post(complaints.CarregarTermo, { IdTermo }, marina)).outputs.Response
  expect((await post(complaints.ConfirmarTermo, { IdTermo, codigoValidacao }, marina)).outputs.Sucesso).toBe(
    true,
  )
  expect((await term()).Justificativa).toBe('Certo.')
  // Once confirmed, a term blocks another one about the same loan.
  expect((await write('De novo.')).MensagemErro).toMatch(/em andamento para esta consignação/)

  // Two minutes on, the term waits for Marina's answer. Its task is read again, since an answer
  // that names an older state is refused.
  vi.setSystemTime('2027-01-04T12:02')
  const { IdInstanciaTarefa } = await term()
  const reply = {
    IdTermo,
    IdInstanciaTarefa,
    decisao: 'Contestacao',
    EncaminharTermo: { Justificativa: 'Não.' },
  }
  expect((await post(complaints.ResponderTermo, reply, marina)).outputs.Sucesso).toBe(true)
  expect((await term()).Situacao).toBe('Em análise')
  // Two more minutes bring the decision, whose last step is signed by the people department and
  // not by Marina.
  vi.setSystemTime('2027-01-04T12:04')
  const { Situacao, Andamento } = await term()
  expect([Situacao, Andamento.at(-1)!.Autor]).toEqual(['Encerrado', 'Gestão de pessoas'])
})
