import { Banknote } from '@lucide/vue'
import type { Conta } from '../../../app/bank/account.ts'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { one } from '../../../app/filing/rows.ts'

/** An account and what proves it: another one needs a proof of its own. */
export interface ContaComProva extends Conta {
  Comprovante: string
}

// Each is there once or, where that account stays as it is, not at all.
export const contaSalario = one('Nova conta do pagamento', {
  Nome: ['NCSNOBANCO', 'Banco'],
  Banco: ['NCSNRBANCO'],
  Cnpj: ['NCSCNPJBANCO'],
  Agencia: ['NCSNRAGENCIA', 'Agência'],
  Conta: ['NCSCONTA', 'Conta'],
  Comprovante: ['NCSCOMPROVANTE', 'Comprovante', 'document'],
})
export const contaOutros = one('Nova conta para outros recebimentos', {
  Nome: ['NCCNOBANCO', 'Banco'],
  Banco: ['NCCNRBANCO'],
  Cnpj: ['NCCCNPJBANCO'],
  Agencia: ['NCCNRAGENCIA', 'Agência'],
  Conta: ['NCCCONTA', 'Conta'],
  TipoConta: ['TPCONTACOR', 'Tipo'],
  Comprovante: ['NCCCOMPROVANTE', 'Comprovante', 'document'],
})

export default {
  ADSA2: {
    name: 'Alteração de dados bancários',
    icon: Banknote,
    text: 'Mude a conta em que você recebe',
    start: 'DadosBancariosCheckRascunho',
    resume: 'DadosBancarios?NumeroRequerimentoInput=',
    documents: [
      {
        TipoDocumento: 'COMPCONTASAL',
        NomeDocumento: 'Comprovante da conta do pagamento',
        se: valor => Boolean(valor('NCSNRBANCO')),
      },
      {
        TipoDocumento: 'COMPCONTAOUT',
        NomeDocumento: 'Comprovante da conta para outros recebimentos',
        se: valor => Boolean(valor('NCCNRBANCO')),
      },
    ],
    about: 'NCSNOBANCO',
    data: { contaSalario, contaOutros },
  },
} satisfies RequestKinds
