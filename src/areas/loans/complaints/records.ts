import {
  Binary,
  Bool,
  DateTime,
  exact,
  LongInteger,
  list,
  record,
  Text,
  Unsaid,
  type Value,
  Yes,
} from '../../../runtime/record.ts'

/** An order in which a list can stand, and what people read for it. */
export const KeyValuePairLocalRec = exact({ Key: Text, Value: Text })
export type KeyValuePairLocalRec = Value<typeof KeyValuePairLocalRec>

/** What a complaint is about: one contract that is deducted from the pay, or was. */
export const ConsignacaoRec = record({
  Cnpj: LongInteger,
  NomeConsignatario: Text,
  Numero: Text,
  Rubrica: Text,
  ValorRubrica: Text,
  DataHora: DateTime,
})
export type ConsignacaoRec = Value<typeof ConsignacaoRec>

/** Something that lenders must not do. */
export const PraticasVedadaItemRec = record({
  Id: LongInteger,
  Descricao: Text,
  Selecionada: Bool,
  Desabilitada: Bool,
})

/** A complaint as it is being written. */
export const TermoReclamacaoRec = record({
  Erro: Bool,
  ErroMsg: Text,
  Justificativa: Text,
  PraticasVedadas: list(PraticasVedadaItemRec),
})

export const AnexoConsignacaoItemRec = record(
  { CodArquivo: Text, Nome: Text, DataInclusao: Text, base64arquivo: Text },
  { base64arquivo: 'base64arquivo' },
)
export type AnexoConsignacaoItemRec = Value<typeof AnexoConsignacaoItemRec>
export const ConsignacaoRedigirTermoAnexoRec = exact(
  { NomeArquivo: Text, BinaryData: Binary },
  { BinaryData: 'Conteudo' },
)
export type ConsignacaoRedigirTermoAnexoRec = Value<typeof ConsignacaoRedigirTermoAnexoRec>
export const codigoValidacaoRec = exact({ codigoValidacao: Text })

const termo = {
  Id: LongInteger,
  /** The step at which the term is; it changes with each answer. */
  IdInstanciaTarefa: Text,
  /** "27/2027-00000012": two digits, the year, and a number that grows. */
  Numero: Text,
  NomeConsignatario: Text,
  NumeroContrato: Text,
  DataHora: DateTime,
  Situacao: Text,
  /** The person has yet to confirm it by a code. */
  AguardaCodigo: Unsaid,
  /** The lender has answered, and the person is to say what they make of it. */
  AguardaResposta: Yes,
}
export const ReclamacoItemRec = record(termo)
export type ReclamacoItemRec = Value<typeof ReclamacoItemRec>
export const GetConsignacaoTermosRestResponseRec = record({
  Erro: Bool,
  ErroMsg: Text,
  Reclamacoes: list(ReclamacoItemRec),
})
export {
  GetConsignacaoTermosRestResponseRec as ConsignacaoTermoReclamacaoPendenteRec,
  ReclamacoItemRec as ConsignacaoTermoRestRec,
}

export const DetalheTermoRec = record({
  ...termo,
  AssinaturaFalsa: Bool,
  PraticasVedadas: list(Text),
  Justificativa: Text,
  Anexos: list(AnexoConsignacaoItemRec),
  /** What was said since, the newest last. */
  Andamento: list(
    record({
      Autor: Text,
      DataHora: DateTime,
      Texto: Text,
      Anexos: list(AnexoConsignacaoItemRec),
    }),
  ),
})
export type DetalheTermoRec = Value<typeof DetalheTermoRec>
/** The answer to a term. */
export const EncaminharTermoRec = record({ Justificativa: Text })
