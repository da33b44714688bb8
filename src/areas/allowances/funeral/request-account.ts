import { one } from '../../../app/filing/rows.ts'

export const contaDoPagamento = one('Conta do pagamento', {
  Nome: ['FUNNOBANCO', 'Banco'],
  Banco: ['FUNNRBANCO'],
  Cnpj: ['FUNCNPJ'],
  Agencia: ['FUNAGENC', 'Agência'],
  Conta: ['FUNCONTA', 'Conta'],
  TipoConta: ['FUNTPCON', 'Tipo'],
})
