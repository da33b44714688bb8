import { CarregarBanco, GetBanco } from '../../src/app/bank/contract.ts'
import { AgenciaRec, BancoRec, GetListarTiposContaRec } from '../../src/records/people/bank.ts'
import { answer, answerAction } from '../runtime/answer.ts'

/** A bank, its branches' numbers from the first on, and its types of account. */
const bank = (Codigo: string, Nome: string, Cnpj: string, first: number, ...types: string[]) => ({
  ...BancoRec({ Codigo, Nome, Cnpj }),
  first,
  types,
})
const usual = ['Conta-corrente', 'Conta-poupança']
export const banks = [
  bank('901', 'Banco do Planalto', '11222333000181', 112, ...usual),
  bank('904', 'Banco Horizonte', '21436587000156', 208, ...usual),
  bank('912', 'Banco Litoral', '32547698000156', 31, ...usual),
  bank('917', 'Banco Serra Azul', '43658709000191', 1204, ...usual),
  bank('923', 'Cooperativa Araucária', '54769810000136', 3301, 'Conta-corrente'),
  // These have no branches to choose from: their clients type the number.
  bank('948', 'Banco Nuvem', '65870921000150', 0, 'Conta de pagamento'),
  bank('955', 'Pagamentos Jandaia', '76981032000187', 0, 'Conta de pagamento'),
]

const places = [
  ['Asa Norte', 'DF'],
  ['Asa Sul', 'DF'],
  ['Taguatinga', 'DF'],
  ['Goiânia Centro', 'GO'],
  ['Belo Horizonte Savassi', 'MG'],
  ['São Paulo Paulista', 'SP'],
  ['Campinas Cambuí', 'SP'],
  ['Rio de Janeiro Centro', 'RJ'],
  ['Curitiba Batel', 'PR'],
  ['Porto Alegre Moinhos', 'RS'],
  ['Salvador Pituba', 'BA'],
  ['Recife Boa Viagem', 'PE'],
  ['Fortaleza Aldeota', 'CE'],
  ['Belém Nazaré', 'PA'],
  ['Manaus Adrianópolis', 'AM'],
] as const

/** A branch number's check digit, where an X stands for 10. */
function checkDigit(number: string) {
  const sum = [...number].reduce((sum, digit, at) => sum + Number(digit) * (number.length + 1 - at), 0)
  const rest = (11 - (sum % 11)) % 11
  return rest === 10 ? 'X' : String(rest)
}
const branchesOf = (code: string) => {
  const { first } = banks.find(({ Codigo }) => Codigo === code) ?? { first: 0 }
  if (!first) return []
  return places.map(([Nome, Uf], at) => {
    const Codigo = String(first + at * 37).padStart(4, '0')
    return AgenciaRec({ Codigo, Nome, Uf, Dv: checkDigit(Codigo) })
  })
}

export const bankOf = (code: string) => banks.find(({ Codigo }) => Codigo === code)
/** One of a bank's branches, always the same for the same number. */
export function branchOf(code: string, number: number) {
  const branches = branchesOf(code)
  const { Codigo, Dv } = branches[number % branches.length]!
  return `${Codigo}-${Dv}`
}

answerAction(GetBanco, ({ codigoBanco }) => ({
  Response: banks.filter(({ Codigo }) => !codigoBanco || Codigo === codigoBanco),
}))
answer(CarregarBanco, ({ CodigoBanco }) => {
  const types = bankOf(CodigoBanco)?.types ?? []
  return {
    Agencias: { content: branchesOf(CodigoBanco) },
    TiposConta: GetListarTiposContaRec({
      QtdeFilhos: types.length,
      TipoConta: types.map((Nome, at) => ({ Codigo: String(at + 1), Nome })),
    }),
  }
})
