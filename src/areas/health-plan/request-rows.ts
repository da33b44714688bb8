import { rows } from '../../app/filing/rows.ts'

/** Who is to be in the plan with its holder, and what each pays a month. */
export const dependentes = rows('Dependente', {
  Nome: ['NODEPSAU', 'Nome'],
  Cpf: ['CPFDEPEN', 'CPF'],
  Parentesco: ['PAREPLASAU', 'Parentesco'],
  Nascimento: ['DTNASDEPEN', 'Nascimento', 'date'],
  Mensalidade: ['QXVLMENDEP', 'Mensalidade (R$)'],
})
