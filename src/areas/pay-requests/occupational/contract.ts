import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text } from '../../../runtime/record.ts'

export const AdicionaisOcupacionais = screen('Adicionais.AdicionaisOcupacionais', {
  CodigoRequerimentoInput: Text,
  IsPreparacao: Bool,
})
export const Carregar = AdicionaisOcupacionais.dataAction('Carregar', {
  ...reply,
  /** The request that came back, where the screen is to show it. */
  RequerimentoCorrecao: PostGravaRequerimentoRequestRec,
})
