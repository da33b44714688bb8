import { strSitePropertiesRec } from '../../records/people/shell.ts'
import { fromJson, toJson } from '../../runtime/record.ts'

/** The server's settings of the app, for as long as the session lasts. */
const KEY = 'mirtal.propriedades'
export const isKnown = () => Boolean(sessionStorage.getItem(KEY))
export const known = () => fromJson(strSitePropertiesRec, sessionStorage.getItem(KEY) ?? '')

/** Screens that bring the settings with their own data hand them on. */
export const keepSiteProperties = (properties: strSitePropertiesRec) =>
  sessionStorage.setItem(KEY, toJson(strSitePropertiesRec, properties))
