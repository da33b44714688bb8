import { moduleAction, reply } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

/** Where an app that is too old for the server leads. */
export const UPDATE = '/mirtal/AtualizarApp'

/** Tells the server where this phone gets the person's notices, until they sign out. */
export const RegistrarAvisos = moduleAction('RegistrarAvisos', { Token: Text, Plataforma: Text }, reply)
