import { ConsignatarioRec } from '../../../src/areas/loans/records.ts'
import { banks } from '../../people/banks.ts'
import { healthOperators, VIDA_PLENA } from '../../people/health-operators.ts'

const consignee = (cnpj: string, Sigla: string, Nome: string, Codigo: number) => ({
  cnpj,
  ...ConsignatarioRec({ Cnpj: Number(cnpj), Sigla, Nome, Codigo }),
})

/** Who lends. */
export const lenders = [
  ...banks.map(({ Cnpj, Nome, Codigo }) =>
    consignee(Cnpj, Nome.replace(/^Banco (do )?/, '').toUpperCase(), Nome, Number(Codigo)),
  ),
  consignee('03918273000145', 'IPÊ', 'Financeira Ipê', 1031),
]

export const HEALTH = VIDA_PLENA
export const PENSION = '14253647000108'
export const ASSOCIATION = '00518294000173'
export const INSURER = '27384950000161'
/** Who may take other amounts from the pay. */
export const entities = [
  consignee(HEALTH, 'VIDA PLENA', 'Vida Plena Saúde', 2004),
  consignee(PENSION, 'VARELO', 'Varelo', 2011),
  consignee(ASSOCIATION, 'ASAP', 'Associação dos Servidores da Administração Pública', 2018),
  consignee(INSURER, 'AROEIRA', 'Seguradora Aroeira', 2025),
  consignee('31415926000153', 'SINDGESTÃO', 'Sindicato dos Servidores da Gestão Pública', 2032),
  consignee('40516273000184', 'CLUBE DO SERVIDOR', 'Clube do Servidor', 2039),
]

/** Whom a health plan is paid to needs no further leave. */
const ofPlans = healthOperators
  .filter(({ cnpj }) => cnpj !== HEALTH)
  .map(({ cnpj, acronym, name }, at) => consignee(cnpj, acronym, name, 2046 + 7 * at))
const all = [...lenders, ...entities, ...ofPlans]
/** As a number a CNPJ has lost the zeros that it begins with. */
export const consigneeOf = (cnpj: string | number) => all.find(({ Cnpj }) => Cnpj === Number(cnpj))
