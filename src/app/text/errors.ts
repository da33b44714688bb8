import { showMessage } from '../../runtime/feedback.ts'

/** What people call the fields that the server names. A form with fields of its own adds them. */
export const CadastroErrorMessageMapping: Record<string, string> = {
  cpf: 'CPF',
  nome: 'Nome',
  nomeSocial: 'Nome social',
  dataNascimento: 'Data de nascimento',
  email: 'E-mail',
  ddd: 'DDD',
  telefone: 'Telefone',
  celular: 'Celular',
  cep: 'CEP',
  logradouro: 'Rua',
  numero: 'Número',
  complemento: 'Complemento',
  bairro: 'Bairro',
  municipio: 'Cidade',
  uf: 'Estado',
  dataInicio: 'Data de início',
  dataFim: 'Data de fim',
  justificativa: 'Justificativa',
}

const encode = (text: string) => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`)

/** Shows the fields that the server refused, a line for each, and gives the same as markup. */
export function HandleErrorMessage(ErrorListJSON: string) {
  const errors: { fieldName: string; message: string }[] = JSON.parse(ErrorListJSON)
  if (!Array.isArray(errors)) throw new TypeError('Not a list of errors')
  const lines = errors.map(
    ({ fieldName, message }) => `${CadastroErrorMessageMapping[fieldName] || fieldName}: ${message}`,
  )
  showMessage('', 'Error', { lines, extraCssClasses: 'list-error-message' })
  return lines.map(line => `<div>${encode(line)}</div>`).join('')
}
