import { Bus, Flower, HandHeart, Truck, UtensilsCrossed } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'SolicitarAuxilio',
    label: 'Auxílio-transporte',
    group: 'Auxílios e benefícios',
    icon: Bus,
    kinds: ['servidor'],
    words: 'passagem ônibus metrô vale condução',
  },
  {
    screen: 'AuxilioAlimentacao',
    label: 'Auxílio-alimentação',
    group: 'Auxílios e benefícios',
    icon: UtensilsCrossed,
    kinds: ['servidor'],
    words: 'refeição comida vale opção',
  },
  {
    screen: 'AjudaCusto',
    label: 'Ajuda de custo',
    group: 'Auxílios e benefícios',
    icon: Truck,
    kinds: ['servidor'],
    words: 'mudei mudança remoção transferência cidade exterior',
  },
  {
    screen: 'AuxilioFuneral',
    label: 'Auxílio-funeral',
    group: 'Auxílios e benefícios',
    icon: HandHeart,
    words: 'morte falecimento enterro reembolso luto',
  },
  {
    screen: 'ComunicacaoFalecimento',
    label: 'Comunicar falecimento',
    group: 'Auxílios e benefícios',
    icon: Flower,
    words: 'óbito morte morreu faleceu viúva viúvo servidor certidão luto',
  },
] satisfies Entry[]
