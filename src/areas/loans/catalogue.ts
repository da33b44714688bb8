import { FileWarning, HandCoins, Percent, ReceiptText } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const kinds: Entry['kinds'] = ['servidor', 'aposentado', 'pensionista']

export default [
  {
    screen: 'Consignacoes',
    label: 'Consignações',
    group: 'Financeiro',
    icon: Percent,
    kinds,
    words: 'margem consignável disponível quanto posso pegar emprestado',
  },
  {
    screen: 'EmprestimoConsignado',
    label: 'Empréstimo consignado',
    group: 'Financeiro',
    icon: HandCoins,
    kinds,
    words: 'banco contrato aceitar autorizar consignatário portabilidade parcela extrato',
  },
  {
    screen: 'OutrosDescontosFolha',
    label: 'Outros descontos em folha',
    group: 'Financeiro',
    icon: ReceiptText,
    kinds,
    words: 'associação sindicato seguro mensalidade autorizar cancelar desconto',
  },
  {
    screen: 'ConsultarTermoReclamacao',
    label: 'Termos de reclamação',
    group: 'Financeiro',
    icon: FileWarning,
    kinds,
    words: 'consignação empréstimo reclamar banco desconto indevido assinatura falsa fraude contestar',
  },
] satisfies Entry[]
