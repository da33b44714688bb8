/** Whom the deceased lived with without being married has to prove it. */
export const COMPANHEIRO = 'Companheiro(a)'
/** By so many of these documents. */
export const MINIMO = 3
export const rolDeDocumentos = [
  { TipoDocumento: 'UNESC', NomeDocumento: 'Escritura de união estável' },
  { TipoDocumento: 'UNFIL', NomeDocumento: 'Certidão de nascimento de filho em comum' },
  { TipoDocumento: 'UNEND', NomeDocumento: 'Comprovantes do mesmo endereço' },
  { TipoDocumento: 'UNCON', NomeDocumento: 'Extrato de conta conjunta' },
  { TipoDocumento: 'UNIRF', NomeDocumento: 'Declaração de imposto de renda com o dependente' },
  { TipoDocumento: 'UNPLA', NomeDocumento: 'Plano de saúde com o dependente' },
  { TipoDocumento: 'UNSEG', NomeDocumento: 'Apólice de seguro com o beneficiário' },
]
/** Under this code the request says whether the person has chosen a document. */
export const escolhaDe = (tipo: string) => `ROL${tipo}`
export const ESCOLHIDO = 'Sim'
