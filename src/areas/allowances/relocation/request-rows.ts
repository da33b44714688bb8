import { one, rows } from '../../../app/filing/rows.ts'

/** The address is one thing with many parts; the codes of its lists stand beside their words. */
export const novoEndereco = one('Novo endereço', {
  Cep: ['AJCEP', 'CEP'],
  CodigoTipo: ['AJCODTIP'],
  Tipo: ['AJTIPLOG', 'Tipo de rua'],
  Logradouro: ['AJLOGRAD', 'Rua'],
  Numero: ['AJNUMERO', 'Número'],
  Complemento: ['AJCOMPL', 'Complemento'],
  Bairro: ['AJBAIRRO', 'Bairro'],
  CodigoMunicipio: ['AJCODMUN'],
  Municipio: ['AJMUNIC', 'Cidade'],
  Estado: ['AJESTADO', 'Estado'],
})
export const dependentes = rows(
  'Dependente',
  {
    Nome: ['NOMDEP', 'Nome'],
    DataNascimento: ['DTNASDEP', 'Nascimento', 'date'],
    Parentesco: ['PARDEP', 'Parentesco'],
    Vinda: ['VINDADEP', 'Mudança'],
  },
  { numbered: 'from 1' },
)
