import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, exact, LongInteger, list, Text } from '../../../runtime/record.ts'

export const AdicionaisOcupacionais = screen('Adicionais.AdicionaisOcupacionais', {
  CodigoRequerimentoInput: Text,
  IsPreparacao: Bool,
})
export const Carregar = AdicionaisOcupacionais.dataAction('Carregar', {
  ...reply,
  /** The request that came back, where the screen is to show it. */
  RequerimentoCorrecao: PostGravaRequerimentoRequestRec,
  TiposSolicitacao: own(list(Text)),
  TiposAdicional: own(list(Text)),
  /** The additionals that are being decided, each with its request. */
  EmAnalise: own(list(exact({ Adicional: Text, CodigoRequerimento: LongInteger }))),
})
