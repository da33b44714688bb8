import { Flower } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'ComunicacaoFalecimento',
    label: 'Comunicar falecimento',
    group: 'Auxílios e benefícios',
    icon: Flower,
    words: 'óbito morte servidor certidão luto',
  },
] satisfies Entry[]
