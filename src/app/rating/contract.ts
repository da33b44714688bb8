import { reply, screen } from '../../runtime/contract.ts'
import { Bool, Text } from '../../runtime/record.ts'
import {
  GetAvaliacaoServicosConsultarResponseRec,
  PostAvaliacaoServicosAvaliarRequestRec,
} from './records.ts'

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

export const PesquisaAvaliacaoFuncionalidade = screen('Pesquisa.PesquisaAvaliacaoFuncionalidade', {
  Mnemonico: Text,
  IsPopup: Bool,
  DataModificacaoReq: Text,
})
export const ConsultarAvaliacao = PesquisaAvaliacaoFuncionalidade.dataAction('ConsultarAvaliacao', {
  ...reply,
  Response: GetAvaliacaoServicosConsultarResponseRec,
})
export const AvaliarServico = PesquisaAvaliacaoFuncionalidade.serverAction(
  'AvaliarServico',
  { TokenJWT: Text, Request: PostAvaliacaoServicosAvaliarRequestRec },
  reply,
)
