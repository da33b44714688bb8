import { House } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const moradia = {
  label: 'Auxílio-moradia',
  group: 'Auxílios e benefícios',
  icon: House,
  words: 'aluguel imóvel casa mudança ressarcimento reembolso desconto',
} as const

export default [
  { ...moradia, screen: 'MoradiaHome', kinds: ['servidor'] },
  { ...moradia, screen: 'MoradiaHomeExServidor', kinds: ['exServidor'] },
] satisfies Entry[]
