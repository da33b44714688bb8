import { reply, screen } from '../../runtime/contract.ts'
import { Bool, DateOnly, Decimal, Integer, record, Text } from '../../runtime/record.ts'

/** The advance for those who live or work where an emergency was declared. */
export const AdiantamentoRec = record({
  Titulo: Text,
  Explicacao: Text,
  TemDireito: Bool,
  Motivo: Text,
  Valor: Decimal,
  QuantidadeParcelas: Integer,
  ValorParcela: Decimal,
  PrimeiroDesconto: DateOnly,
})

const AdiantamentoRS = screen('Urgencia.AdiantamentoRS', {})
export const CarregarAdiantamento = AdiantamentoRS.dataAction('Carregar', {
  Adiantamento: AdiantamentoRec,
  ...reply,
})
