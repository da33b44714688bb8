import type { Mask } from '../../kit/mask.ts'
import { plain } from '../../kit/search.ts'
import type { ContaBancariaRec } from '../../records/people/bank.ts'
import { FormatarNumeroContaComDigito } from '../text/masks.ts'
import { digitsOf } from '../text/text.ts'

/**
 * An account as a request holds it, each part under a code of its own: the columns of `rows` have these names. `Nome` is
 * the bank's, for people; a request that asks for no type of account has no such column.
 */
export interface Conta {
  Banco: string
  Cnpj: string
  Nome: string
  Agencia: string
  Conta: string
  TipoConta?: string
}

export const mascaraAgencia: Mask = agencia => digitsOf(agencia).slice(0, 4)
/** Digits; the last one, which checks the others, may be an X. */
export const mascaraConta: Mask = conta => {
  const numero = digitsOf(conta).slice(0, 20) + (/\d\W*x\W*$/i.test(conta) ? 'X' : '')
  return numero && FormatarNumeroContaComDigito(numero)
}

/** What is wrong with a typed account: the mask alone lets a hyphen stand without digits before it. */
export const erroDaConta = (conta: string) =>
  /^\d+-[\dX]$/.test(conta) ? '' : 'Informe os números da conta com o dígito, que pode ser X.'
export const erroDaAgencia = (agencia: string) =>
  /^\d{4}(-[\dX])?$/.test(agencia) ? '' : 'Informe os 4 números da agência.'

/** Servers write numbers with and without zeros before them, and with and without a hyphen. */
const isSame = (one: string, other: string) => {
  const [a, b] = [one, other].map(number => number.toUpperCase().replace(/^0+|[^\dX]/g, ''))
  return a === b
}
/** Whether somebody asks for the account that they have or, where another one takes its place soon, for that one. */
export function isSameAccount(conta: Conta, atual: ContaBancariaRec, proxima: ContaBancariaRec) {
  const { Banco, Agencia, Conta, TipoConta } = proxima.Banco.Codigo ? proxima : atual
  return (
    // Who has none yet has nothing alike.
    Boolean(conta.Conta) &&
    isSame(conta.Banco, Banco.Codigo) &&
    // A branch has four digits, with or without the one that checks them.
    isSame(conta.Agencia.slice(0, 4), Agencia.slice(0, 4)) &&
    isSame(conta.Conta, Conta) &&
    plain(conta.TipoConta ?? TipoConta) === plain(TipoConta)
  )
}

/** Whether nothing lacks. */
export const isWholeAccount = ({ Banco, Agencia, Conta, TipoConta = '-' }: Conta) =>
  Boolean(Banco && TipoConta) && !erroDaAgencia(Agencia) && !erroDaConta(Conta)
