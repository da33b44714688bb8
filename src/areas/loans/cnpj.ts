import { FormatarCNPJ } from '../../app/text/masks.ts'

/** A CNPJ travels as a number, which has lost the zeros that it begins with. */
export const comoCnpj = (cnpj: number) => (cnpj ? FormatarCNPJ(String(cnpj).padStart(14, '0')) : '')
