import { DateTime, exact, LongInteger, Text } from '../../runtime/record.ts'

/** One of the person's requests, with the address that shows it. */
export const RequerimentoNaHomeRec = exact({
  Codigo: LongInteger,
  Nome: Text,
  Icone: Text,
  Situacao: Text,
  Data: DateTime,
  Endereco: Text,
})
