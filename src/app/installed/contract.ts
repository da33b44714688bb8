import { added, moduleAction, reply } from '../../runtime/contract.ts'
import { record, Text } from '../../runtime/record.ts'

/** Where an app that is too old for the server leads. */
export const UPDATE = '/mirtal/AtualizarApp'

/** A phone that is to get notices, and one that no longer is. */
export const PostDispositivoRequestRec = record({ Token: Text, Plataforma: Text })
export const DeleteDispositivoRequestRec = record({ Token: Text })
/** Tells the server where this phone gets the person's notices, until they sign out. */
export const RegistrarAvisos = added(moduleAction('RegistrarAvisos', PostDispositivoRequestRec.fields, reply))
