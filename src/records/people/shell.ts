import { exact, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoDescricaoSimplesRec } from '../requests/lookups.ts'

/** The server's settings of the app. */
export const strSitePropertiesRec = exact({ VersaoTermoUso: Text })
export type strSitePropertiesRec = Value<typeof strSitePropertiesRec>

/** A person's entry in the taxpayers' registry. */
export const GetConsultacpfResponseRec = record({
  Ni: Text,
  Nome: Text,
  Nascimento: Text,
  Situacao: CodigoDescricaoSimplesRec,
})
export type GetConsultacpfResponseRec = Value<typeof GetConsultacpfResponseRec>

export const VioRec = record({ SiteUrl: Text, AndroidUrl: Text, IosUrl: Text })
export type VioRec = Value<typeof VioRec>

export { Passed as GetConsultarUltimaProvaVidaResponseRec } from '../../runtime/record.ts'
