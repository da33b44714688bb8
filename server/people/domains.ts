import { CodigoDescricaoSimplesRec } from '../../src/records/requests/lookups.ts'

// What can be chosen for a person's facts: codes and their names.

export const FOREIGN = '3'
export const maritalStatuses = {
  '1': 'Solteiro(a)',
  '2': 'Casado(a)',
  '3': 'Separado(a) judicialmente',
  '4': 'Divorciado(a)',
  '5': 'Viúvo(a)',
}
export const schooling = {
  '04': 'Ensino fundamental completo',
  '06': 'Ensino médio completo',
  '08': 'Ensino superior incompleto',
  '10': 'Ensino superior completo',
}
export const degrees = {
  '23': 'Graduação',
  '24': 'Especialização',
  '26': 'Mestrado',
  '27': 'Doutorado',
}
/** Codes of five digits. */
export const disabilities = {
  '00001': 'Física',
  '00002': 'Auditiva',
  '00003': 'Visual',
  '00004': 'Intelectual',
  '00005': 'Psicossocial',
  '00006': 'Múltipla',
}

type Domain = Record<string, string>
/** By their codes: an object gives "10" before "04". */
export const listOf = (domain: Domain) =>
  Object.entries(domain).sort(([one], [other]) => Number(one) - Number(other))
/** A code with its own name, whatever name came along. One that the domain lacks is none at all. */
export const choiceOf = (domain: Domain, Codigo: string) =>
  CodigoDescricaoSimplesRec(
    Object.hasOwn(domain, Codigo) ? { Codigo, Descricao: domain[Codigo]! } : undefined,
  )
