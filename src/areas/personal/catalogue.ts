import { IdCard } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'MeusDadosPessoais',
    label: 'Dados pessoais',
    group: 'Dados e documentos',
    icon: IdCard,
    kinds: ['servidor', 'aposentado', 'pensionista', 'estagiario'],
    words: 'cadastro identidade rg título de eleitor pis pasep endereço cep nacionalidade filiação',
  },
] satisfies Entry[]
