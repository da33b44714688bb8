import { Bus, Flower } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'SolicitarAuxilio',
    label: 'Auxílio-transporte',
    group: 'Auxílios e benefícios',
    icon: Bus,
    words: 'passagem ônibus metrô vale condução',
  },
  {
    screen: 'ComunicacaoFalecimento',
    label: 'Comunicar falecimento',
    group: 'Auxílios e benefícios',
    icon: Flower,
    words: 'óbito morte servidor certidão luto',
  },
] satisfies Entry[]
