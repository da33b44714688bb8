import { ScrollText } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const terms = {
  label: 'Termos de uso',
  group: 'Aplicativo',
  icon: ScrollText,
  words: 'privacidade consentimento aceite lgpd dados chat consignação',
} as const

export default [
  { ...terms, screen: 'TermoDeUso', kinds: ['servidor', 'aposentado', 'pensionista', 'estagiario'] },
  { ...terms, screen: 'TermoDeUsoExServidor', kinds: ['exServidor'] },
  { ...terms, screen: 'TermoDeUsoUsuarioExterno', kinds: ['externo'] },
] satisfies Entry[]
