import { action, reply, type Screen } from '../../runtime/contract.ts'
import {
  Bool,
  type Fields,
  LongInteger,
  list,
  type RecordType,
  starting,
  Text,
} from '../../runtime/record.ts'

/**
 * What each request has that the server keeps by its `Id`, from the first step of its wizard on:
 * `record({ ...serverDraft, Valor: Decimal })`.
 */
export const serverDraft = {
  /** 0 until the server has saved it. */
  Id: LongInteger,
  /** "RASCUNHO" until it is sent. */
  Estado: Text,
  /** What the person may do with it: "EDITAR" as long as it can be changed, also where nothing is said. */
  Permissao: starting(list(Text), ['EDITAR']),
  /** The step that the server looks at before it saves, and whether it does. */
  etapaWizard: Text,
  ValidarEtapaWizard: Bool,
  /** The fields that the step hasn't changed: the server leaves them as it has them by now, and saves all others. */
  CamposMantidos: list(Text),
}
export type ServerDraftFields = typeof serverDraft & Fields

/** The action that saves such a request, at whatever step of its wizard. */
/* @__NO_SIDE_EFFECTS__ */
export const savingOf = <F extends ServerDraftFields>(name: string, record: RecordType<F>) =>
  action(name, { TokenJWT: Text, Request: record }, { ...reply, Id: LongInteger })

/** The operation of a wizard's last step that sends what the server keeps. */
/* @__NO_SIDE_EFFECTS__ */
export const sendingOf = (screen: Screen, name: string) =>
  screen.serverAction(name, { TokenJwt: Text, GrMatricula: Text, Id: LongInteger }, reply)
