import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, exact, LongInteger, list, Text } from '../../../runtime/record.ts'

export const AdicionaisOcupacionais = screen('Adicionais.AdicionaisOcupacionais', {
  CodigoRequerimentoInput: Text,
  IsPreparacao: Bool,
})
export const Carregar = AdicionaisOcupacionais.dataAction('Carregar', {
  ...reply,
  TiposSolicitacao: list(Text),
  TiposAdicional: list(Text),
  /** The additionals that are being decided, each with its request. */
  EmAnalise: list(exact({ Adicional: Text, CodigoRequerimento: LongInteger })),
})
