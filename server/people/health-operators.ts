/** Who runs health plans, or pays for them: the institutions without a number aren't registered with the regulator. */
export interface HealthOperator {
  name: string
  /** What payslips and loan statements have room for. */
  acronym: string
  cnpj: string
  ans: string
  /** A plan's own number may have hyphens, too. */
  plans: { number: string; name: string }[]
}

const operator = (
  ans: string,
  cnpj: string,
  acronym: string,
  name: string,
  plans: Record<string, string> = {},
): HealthOperator => ({
  name,
  acronym,
  cnpj,
  ans,
  plans: Object.entries(plans).map(([number, name]) => ({ number, name })),
})

export const VIDA_PLENA = '08172635000190'
export const healthOperators = [
  operator('31824-7', VIDA_PLENA, 'VIDA PLENA', 'Vida Plena Saúde', {
    '468.102/13-5': 'Essencial',
    '468.103/13-3': 'Essencial Família',
    '468.117/16-0': 'Completo Nacional',
  }),
  operator('12345-6', '12345678901234', 'HORIZONTE', 'Horizonte Assistência Médica', {
    '471.205/14-1': 'Horizonte Regional',
    '471.206/14-9': 'Horizonte Nacional',
    '482.330/19-2': 'Horizonte Nacional - Quarto Individual',
  }),
  operator('40719-3', '27110385000162', 'SERRA AZUL', 'Serra Azul Saúde', {
    '455.908/07-6': 'Azul Básico',
    '455.911/07-6': 'Azul Amplo',
  }),
  operator('', '00641397000109', 'SERVIÇO PRÓPRIO', 'Serviço Próprio'),
  operator('', '33471902000128', 'CAIXA DO PATRIMÔNIO', 'Caixa de Assistência do Patrimônio'),
  operator('', '05938127000173', 'CASSEF', 'Caixa de Assistência dos Servidores da Educação'),
]

/** The operator with this number or CNPJ, however it is written. */
const digits = (text: string) => text.replace(/\D/g, '')
export const operatorByAns = (ans: string) =>
  healthOperators.find(operator => operator.ans && digits(operator.ans) === digits(ans))
export const operatorByCnpj = (cnpj: string) =>
  healthOperators.find(operator => operator.cnpj === digits(cnpj))
export const operatorNamed = (name: string) => healthOperators.find(operator => operator.name === name)
