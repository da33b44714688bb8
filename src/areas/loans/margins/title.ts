import { GetMargemConsignacao } from '../../../app/text/codes.ts'
import { FACULTATIVA, type MargemItemRec } from './records.ts'

type Margem = Pick<MargemItemRec, 'Tipo' | 'Descricao'>
/** The main margin is called by its share, which has changed over the years. */
export const tituloDaMargem = ({ Tipo, Descricao }: Margem, { Mes, Ano }: { Mes: number; Ano: number }) =>
  Tipo === FACULTATIVA ? GetMargemConsignacao(Mes, Ano) : Descricao
