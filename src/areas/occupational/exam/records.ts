import { SituacaoRec } from '../../../records/requests/lookups.ts'
import { oneOf } from '../../../records/words.ts'
import { Bool, exact, Integer, list, record, Text, type Value } from '../../../runtime/record.ts'

const SituacaoConvocacaoExameRec = exact({ Id: Integer, Label: Text, Order: Integer, Is_Active: Bool })
const answer = (Id: number, Label: string) =>
  SituacaoConvocacaoExameRec({ Id, Label, Order: Id, Is_Active: true })
/** What one can answer to the convocation for an exam. */
export const SituacaoConvocacaoExame = { Sim: answer(1, 'Sim'), Nao: answer(2, 'Não') }

/** One year's exam. The period's days come as text. */
export const ExameRec = record({
  CodigoOferta: Integer,
  InicioPeriodoRealizacao: Text,
  FimPeriodoRealizacao: Text,
  Situacao: record({
    ...SituacaoRec.fields,
    Descricao: oneOf(
      'Confirmado',
      'Convocado',
      'Concluído',
      'Não concluído',
      'Não respondido',
      'Recusado',
      'Convocação cancelada',
    ),
  }),
  /** "S" when its certificate has been issued. */
  IndicadorAso: Text,
})
export type ExameRec = Value<typeof ExameRec>

const ExameItemRec = record({ Nome: Text, Preparo: Text })
export type ExameItemRec = Value<typeof ExameItemRec>
/** What will be examined, by the reason for it. */
export const GetExamePeriodicoDetalharExamesResponseRec = record({
  Basicos: list(ExameItemRec),
  Complementares: list(ExameItemRec),
  Especificos: list(ExameItemRec),
  Adicionais: list(ExameItemRec),
})
/** The exam that one is going through, from step to step. */
export const JsonExamePeriodicoDetalharExamesRec = exact({ CodigoOferta: Integer })

/** Where the guides are to be used. */
export const LocalGuiaRec = record({ Estado: Integer, Municipio: Integer })
export type LocalGuiaRec = Value<typeof LocalGuiaRec>
/** A state in which the guides can be used. */
export const EstadoExameGuiaRec = record({ Sigla: Text, Nome: Text, Codigo: Integer })
export const ExamePeriodicoMunicipioEmissaoGuiaRec = record({
  Codigo: Integer,
  Nome: Text,
  Uf: EstadoExameGuiaRec,
})
