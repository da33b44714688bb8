import type { Row } from '../../../app/filing/rows.ts'
import { readRows, toFields } from '../../../app/filing/rows.ts'
import { UnMaskCPF } from '../../../app/text/masks.ts'
import { typedDate } from '../../../app/text/validation.ts'
import { getValorItem } from '../../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { isInternacaoCompleta } from '../hospital/rules.ts'
import { criancas } from './request-kinds.ts'

/** The codes of benefits as the personnel system has them. */
export const PLANO_DE_SAUDE = '3'
const PRE_ESCOLA = '4'
/** Nursery and pre-school end with the sixth birthday. */
export const isParaIdade = (codigo: string, nascimento: string, hoje: string) =>
  codigo !== PRE_ESCOLA || `${Number(nascimento.slice(0, 4)) + 6}${nascimento.slice(4)}` > hoje

export type Crianca = Row<keyof typeof criancas.columns>
export const temBeneficio = ({ Codigos }: Crianca, codigo: string) => Codigos.split(',').includes(codigo)
export const criancasDe = (metadados: ListaMetadadoRestDTOItemRec[]) =>
  readRows(metadados, criancas).map(row => toFields(criancas, row))

/** Who was born before the birth that the leave is for is somebody else; whoever is adopted was born before. */
export const erroDoNascimento = ({ Nascimento }: Crianca, parto: string) =>
  Nascimento && Nascimento < parto
    ? 'Esta pessoa nasceu antes do nascimento informado. Confira o CPF e as datas.'
    : ''

/** Whether a leave says all that must be known. Whoever has lost the child is asked nothing about dependants. */
export function isLicencaCompleta(metadados: ListaMetadadoRestDTOItemRec[], hoje: string) {
  const valor = (codigo: string) => getValorItem(metadados, codigo)
  const isPassado = (data: string) => data !== '' && data <= hoje
  const nascimento = typedDate(valor('DTPARAD'))
  if (!isPassado(nascimento) || (valor('QXHOUINT') && !isInternacaoCompleta(metadados))) return false
  if (valor('QXHOUOBI')) return isPassado(typedDate(valor('QXDTOBI')))
  const lista = criancasDe(metadados)
  const isUmaVezCada = new Set(lista.map(({ Cpf }) => UnMaskCPF(Cpf))).size === lista.length
  return (
    Boolean(valor('QXCADDEP')) === lista.length > 0 &&
    isUmaVezCada &&
    lista.every(({ Nome, Nascimento, NomeMae }) => Nome && isPassado(Nascimento) && NomeMae.trim())
  )
}
