import { daysAfter, inYears } from '../text/days.ts'
import { UnMaskCPF } from '../text/masks.ts'
import { typedDate } from '../text/validation.ts'

/** Stands in a request for a dependant of whom no condition is asked. */
export const CodigoSemExigenciaCondicao = '0'

/** The code of the help with nursery and pre-school, which ends with the sixth birthday. */
export const PRE_ESCOLA = '4'
/** The last day of a benefit that a birthday ends. */
export const ultimoDiaDoBeneficio = (codigo: string, nascimento: string) =>
  codigo === PRE_ESCOLA && nascimento ? daysAfter(inYears(nascimento, 6), -1) : ''
export const isParaIdade = (codigo: string, nascimento: string, hoje: string) =>
  codigo !== PRE_ESCOLA || hoje <= ultimoDiaDoBeneficio(codigo, nascimento)

/** Whether the request says all that must be known of a dependant. */
export function isDependenteCompleto(valor: (codigo: string) => string, hoje: string) {
  const nascimento = typedDate(valor('QXDTNASDEP'))
  const condicao = valor('QXCODCONDEP')
  return (
    UnMaskCPF(valor('QXCPFDEP')).length === 11 &&
    ['QXNOMDEP', 'QXSEXDEP', 'QXNOMMAEDEP', 'QXCODNACDEP', 'QXCODPARDEP'].every(codigo =>
      valor(codigo).trim(),
    ) &&
    nascimento !== '' &&
    nascimento <= hoje &&
    [0, 11].includes(UnMaskCPF(valor('QXCPFMAEDEP')).length) &&
    // Who says that there is a condition names it.
    (valor('QXEXICONDEP') ? condicao !== '' && condicao !== CodigoSemExigenciaCondicao : true)
  )
}

/** Why nobody can be registered with this CPF; nothing where one can. */
export function erroDoCpf(cpf: string, proprio: string, dependentes: string) {
  const digitos = UnMaskCPF(cpf)
  if (digitos.length < 11) return ''
  if (digitos === proprio) return 'Informe o CPF do dependente, e não o seu.'
  return dependentes.includes(digitos)
    ? 'Esta pessoa já é sua dependente, ou o cadastro dela já foi pedido.'
    : ''
}
