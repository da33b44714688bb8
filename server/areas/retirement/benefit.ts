import { formatAmount, formatDate } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { GetDados } from '../../../src/areas/retirement/benefit/contract.ts'
import { BeneficiarioPARec } from '../../../src/areas/retirement/benefit/records.ts'
import { sheet } from '../../filing/pdf.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { functionalOf } from '../../people/functional.ts'
import { RETIRED } from '../../people/link-facts.ts'
import { byName } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { deceased } from '../allowances/deaths.ts'
import { basePayOf } from '../pay/payroll.ts'

/** By the CPF of who draws it: from whom a pension comes, and what the general regime pays besides. */
const widow = byName('Helena')!.cpf
const husband = deceased.find(({ name }) => name === 'Osvaldo Menezes Rocha')!
const from = { [widow]: { CPF: husband.cpf, Nome: husband.name } }
const further = {
  [widow]: { Numero: '188.204.557-3', Especie: 'Aposentadoria por idade', Valor: '1.621,00' },
}

answer(GetDados, async (_, { person, link }) => {
  if (!link) return refuse('Este serviço é para aposentados e pensionistas.')
  const isPension = link.status === 'Pensionista'
  const start = formatDate(isPension ? link.since : RETIRED)
  const benefit = {
    Descricao: isPension ? 'Pensão por morte' : 'Aposentadoria por tempo de contribuição',
    Inicio: start,
    Valor: formatAmount(basePayOf(link)),
    Instituidor: from[person.cpf] ?? BeneficiarioPARec(),
  }
  const pdf = await sheet('Declaração de benefício', [
    `Nome: ${person.name}`,
    `CPF: ${FormatarCPF(person.cpf)}`,
    `Matrícula: ${link.registration.slice(5)}`,
    `Órgão: ${link.agency.name}`,
    '',
    `Benefício: ${benefit.Descricao}, desde ${start}`,
    `Valor por mês: R$ ${benefit.Valor}`,
    '',
    `Declaração emitida em ${formatDate(today())}.`,
  ])
  return {
    strBeneficiarioPA: {
      Matricula: link.registration.slice(5),
      CPF: person.cpf,
      Nome: person.name,
      PDF: Buffer.from(pdf).toString('base64'),
    },
    ContaPagamentoBeneficiario: cadastroOf(person).ContaSalario,
    [isPension ? 'DadosPensao' : 'DadosBeneficio']: benefit,
    DadosBeneficioINSS: further[person.cpf],
    DadosUnidadePagadora: functionalOf(person, link).UnidadePagadora,
  }
})
