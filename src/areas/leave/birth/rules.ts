import type { Row } from '../../../app/filing/rows.ts'
import { readRows, toFields } from '../../../app/filing/rows.ts'
import { inYears } from '../../../app/text/days.ts'
import { UnMaskCPF } from '../../../app/text/masks.ts'
import { typedDate } from '../../../app/text/validation.ts'
import { getValorItem } from '../../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { daysFrom, isEntre, type Limites } from '../days.ts'
import { isInternacaoCompleta } from '../hospital/rules.ts'
import { criancas } from './request-kinds.ts'

/** The code of this benefit as the personnel system has it. */
export const PLANO_DE_SAUDE = '3'

export type Crianca = Row<keyof typeof criancas.columns>
export const temBeneficio = ({ Codigos }: Crianca, codigo: string) => Codigos.split(',').includes(codigo)
export const criancasDe = (metadados: ListaMetadadoRestDTOItemRec[]) =>
  readRows(metadados, criancas).map(row => toFields(criancas, row))

/** A leave is asked for within a year of the birth or the adoption. */
export const limitesDaLicenca = (hoje: string): Limites => ({ min: inYears(hoje, -1), max: hoje })

/** The longest time between the births of twins. */
const ENTRE_GEMEOS = 31
/** Who wasn't born in the birth that the leave is for is somebody else; whoever is adopted was born before, and is under age. */
export function erroDoNascimento({ Nascimento }: Crianca, data: string, isAdocao: boolean) {
  if (!Nascimento || !data) return ''
  if (isAdocao)
    return inYears(Nascimento, 18) <= data
      ? 'Esta pessoa já tinha 18 anos na adoção ou guarda. Confira o CPF e as datas.'
      : ''
  if (Nascimento >= data && daysFrom(data, Nascimento) <= ENTRE_GEMEOS) return ''
  return `Esta pessoa nasceu ${Nascimento < data ? 'antes' : 'depois'} do nascimento informado. Confira o CPF e as datas.`
}

/** Whether a leave says all that must be known of the birth or the adoption. */
export function isNascimentoCompleto(metadados: ListaMetadadoRestDTOItemRec[], hoje: string) {
  const valor = (codigo: string) => getValorItem(metadados, codigo)
  const limites = limitesDaLicenca(hoje)
  const data = typedDate(valor('DTPARAD'))
  return (
    isEntre(data, limites) &&
    (!valor('QXHOUINT') || isInternacaoCompleta(metadados, hoje)) &&
    (!valor('QXHOUOBI') || isEntre(typedDate(valor('QXDTOBI')), { ...limites, min: data }))
  )
}
export const isCriancaCompleta = ({ Nome, Nascimento, NomeMae }: Crianca, hoje: string) =>
  Boolean(Nome && Nascimento && Nascimento <= hoje && NomeMae.trim())

/** Whether a leave says all that must be known. Whoever has lost the child is asked nothing about dependants. */
export function isLicencaCompleta(metadados: ListaMetadadoRestDTOItemRec[], hoje: string) {
  const valor = (codigo: string) => getValorItem(metadados, codigo)
  if (!isNascimentoCompleto(metadados, hoje)) return false
  if (valor('QXHOUOBI')) return true
  const lista = criancasDe(metadados)
  const isUmaVezCada = new Set(lista.map(({ Cpf }) => UnMaskCPF(Cpf))).size === lista.length
  return (
    Boolean(valor('QXCADDEP')) === lista.length > 0 &&
    isUmaVezCada &&
    lista.every(crianca => isCriancaCompleta(crianca, hoje))
  )
}
