import { Bool, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoDescricaoSimplesRec } from '../requests/lookups.ts'

export const ParcelaFeriasItemRec = record({
  /** Days as people read them, "dd/MM/yyyy". */
  DataInicio: Text,
  DataFim: Text,
  NumeroDias: LongInteger,
  AdiantamentoSalarial: Bool,
  Adiantamento13: Bool,
  AbonoPecuniario: Bool,
  /** A whole number, or like "1.2" for one that continues another. */
  NumeroParcela: Text,
  SituacaoParcela: CodigoDescricaoSimplesRec,
})
export type ParcelaFeriasItemRec = Value<typeof ParcelaFeriasItemRec>

export const FeriasItemRec = record({
  CodigoSituacaoFerias: Text,
  DescricaoSituacaoFerias: Text,
  AbonoSelecionado: Bool,
  Ano: LongInteger,
  Adiantamento13Permitido: Bool,
  AbonoPermitido: Bool,
  FluxoFerias: Text,
  ReprogramacaoRecusada: Bool,
  Parcelas: list(ParcelaFeriasItemRec),
})
export type FeriasItemRec = Value<typeof FeriasItemRec>

/** The vacation years of one registration. */
export const GetFeriasRestResponseRec = record({
  GrMatricula: Text,
  HabilitadoFeriasWeb: Bool,
  Atuais: list(FeriasItemRec),
  Antigas: list(FeriasItemRec),
  Mensagens: list(Text),
})
export type GetFeriasRestResponseRec = Value<typeof GetFeriasRestResponseRec>
/** The past vacation years of one registration. */
export const GetFeriasRestResponseOldRec = record({
  GrMatricula: Text,
  Antigas: list(FeriasItemRec),
  HabilitadoFeriasWeb: Bool,
})
