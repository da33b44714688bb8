import { screen } from '../../runtime/contract.ts'
import { Bool, Text } from '../../runtime/record.ts'

const property = { HabilitaAvaliacaoLoja: Bool }
const version = '4YG6o3s6Ym2xVSjTGD4ZVA'

/** Whether people may be asked at all to rate the app in the store. */
export const CarregarSiteProperty = screen('Common.PopupRating', {}).dataAction(
  'CarregarSiteProperty',
  property,
  {
    version,
  },
)
export const CarregarSitePropertyFuncionalidade = screen('Common.PopupRating_AvaliacaoFuncionalidade', {
  Mnemonico: Text,
}).dataAction('CarregarSiteProperty', property, { version })
