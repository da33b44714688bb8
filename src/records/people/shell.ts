import { Bool, DateOnly, exact, list, record, Text, type Value } from '../../runtime/record.ts'

/** The server's settings of the app. */
export const strSitePropertiesRec = exact({
  VersaoTermoUso: Text,
  /** The person's own CPF when a court forbids them payroll loans, else nothing. */
  ImpedimentosJudiciais: list(Text),
})
export type strSitePropertiesRec = Value<typeof strSitePropertiesRec>

export const VioRec = record({ SiteUrl: Text, AndroidUrl: Text, IosUrl: Text })
export type VioRec = Value<typeof VioRec>

/** A person's last proof of life. */
export const GetConsultarUltimaProvaVidaResponseRec = record({
  /** Its state, as it stands beside the service's name; empty for those who need none. */
  EtiquetaDireita: Text,
  /** The day of the last one, and when the next can and must be made. */
  DataUltima: DateOnly,
  DataInicio: DateOnly,
  DataLimite: DateOnly,
  EstaAtrasada: Bool,
})
export type GetConsultarUltimaProvaVidaResponseRec = Value<typeof GetConsultarUltimaProvaVidaResponseRec>
/** Its receipt. */
export const GetComprovanteProvaVidaRestResponseRec = record({ Nome: Text, Content: Text, ContentType: Text })
