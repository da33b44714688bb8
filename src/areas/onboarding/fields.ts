import { erroDaAgencia, erroDaConta } from '../../app/bank/account.ts'
import type { Row, Rows } from '../../app/filing/rows.ts'
import { today } from '../../app/text/formats.ts'
import { ValidarAno } from '../../app/text/validation.ts'
import { conta } from './records.ts'

// What the fields of an onboarding request may say.

/** Reads what was filled in, by its code or as things of a list. */
export type Valor = (codigo: string) => string
export type Linhas = <K extends string>(coisas: Rows<K>) => Row<K>[]

const OBRIGATORIO = 'Campo obrigatório'
export const exigido = (texto: string) => (texto.trim() ? '' : OBRIGATORIO)
export const exigidos = (valor: Valor, ...codigos: string[]) =>
  Object.fromEntries(codigos.map(codigo => [codigo, exigido(valor(codigo))]))

/** The nationality of foreigners, of whom neither the voter title nor the military proof is asked. */
const ESTRANGEIRO = 'ESTRANGEIRO'
export const nacionalidades = ['Brasileiro', 'Brasileiro naturalizado', 'Estrangeiro']
const isEstrangeiro = (valor: Valor) => valor('QXINDNAC').toUpperCase() === ESTRANGEIRO
export const ExigirTituloEleitor = (valor: Valor) => !isEstrangeiro(valor)
export const ExigirComprovanteMilitar = (valor: Valor) =>
  valor('QXSEXO').toUpperCase() === 'MASCULINO' && !isEstrangeiro(valor)

export const tiposIdentificacao = {
  RG: 'RG (registro geral)',
  CIN: 'CIN (carteira de identidade nacional)',
  RNM: 'RNM (registro nacional migratório)',
  RNE: 'RNE (registro nacional de estrangeiros)',
}
/** Only with these goes a passport. */
export const isRegistroDeEstrangeiro = (tipo: string) => ['RNM', 'RNE'].includes(tipo)

export const erroDoCep = (cep: string) =>
  !cep ? OBRIGATORIO : cep.replace(/[.-]/g, '').length === 8 ? '' : 'CEP com formato inválido'

export const gruposSanguineos = ['A+', 'A−', 'B+', 'B−', 'AB+', 'AB−', 'O+', 'O−']
export const CASADO = 'Casado(a)'
export const estadosCivis = ['Solteiro(a)', CASADO, 'Separado(a) judicialmente', 'Divorciado(a)', 'Viúvo(a)']
export const escolaridades = [
  'Ensino fundamental completo',
  'Ensino médio completo',
  'Ensino superior incompleto',
  'Ensino superior completo',
]
export const titulacoes = ['Graduação', 'Especialização', 'Mestrado', 'Doutorado']
export const racasCores = ['Branca', 'Preta', 'Amarela', 'Parda', 'Indígena', 'Prefiro não declarar']

export const POSITIVA = 'DECLARAÇÃO POSITIVA'
/** Of the two answers, each stands under a code of its own. */
export const declaracoes = [
  `${POSITIVA}: declaro que ocupo outro cargo, emprego ou função pública.`,
  'DECLARAÇÃO NEGATIVA: declaro que não ocupo outro cargo, emprego ou função pública.',
]

/** The year of arrival lies between the birth and today. */
export function erroDoAnoDeChegada(valor: Valor) {
  const ano = valor('QXANOCHEG')
  const [nascimento, atual] = [valor('DTNASCI').slice(-4), today().slice(0, 4)]
  if (/^\d{4}$/.test(ano) && (ano < nascimento || ano > atual))
    return `Informe um ano entre ${nascimento} e ${atual}.`
  return ValidarAno(ano, true)
}

/** Until its type is chosen, nothing else is asked of a document. */
export const erroDaIdentificacao = (valor: Valor) => ({
  ...exigidos(valor, 'QXTPDOCID'),
  ...(valor('QXTPDOCID') && exigidos(valor, 'QXDOCNUM', 'QXDOCORGAO', 'QXDOCUF', 'QXDOCDATA')),
  ...(isRegistroDeEstrangeiro(valor('QXTPDOCID')) && exigidos(valor, 'QXPASSAPORTE')),
})
/** The agency asks for the account later, where it gives people a paper with which to open one. */
export const isContaDepois = (valor: Valor) => valor('QXCONTADEPOIS') === 'Sim'
export const errosDaConta = (linhas: Linhas) => {
  const [dada] = linhas(conta)
  return {
    QXBANCO: dada?.Banco ? '' : 'Escolha o banco.',
    QXAGENCIA: erroDaAgencia(dada?.Agencia ?? ''),
    QXCONTA: erroDaConta(dada?.Conta ?? ''),
  }
}
