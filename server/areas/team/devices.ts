import * as contract from '../../../src/areas/team/devices/contract.ts'
import type { BoundDevice } from '../../../src/records/people/devices.ts'
import { nameOf } from '../../people/cadastro.ts'
import { everybody } from '../../people/colleagues.ts'
import {
  authorisedDevices,
  biometricsOf,
  endSessionsOn,
  revokeBiometrics,
  revokeDevices,
  sessionRows,
} from '../../people/devices.ts'
import type { Person } from '../../people/people.ts'
import { inView, teamOf } from '../../people/team.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { together } from '../../runtime/store.ts'

const peopleIn = (team: { person: Person }[]) => [...new Set(team.map(({ person }) => person))]
const sessionsOf = (person: Person) => [...sessionRows(person, true), ...sessionRows(person, false)]

answer(contract.CarregaDados, (_, caller) => {
  const people = peopleIn(inView(caller).team)
  const rowsOf = (own: (person: Person) => BoundDevice[]) =>
    people.flatMap(person => own(person).map(row => ({ ...row, Pessoa: nameOf(person) })))
  return {
    BiometriaList: rowsOf(biometricsOf),
    SessaAtivaLista: rowsOf(sessionsOf),
    listaAutorizacaoDispositivoStr: rowsOf(authorisedDevices),
  }
})

/** Revokes what is somebody's of the team, and nothing where one of the rows is anybody else's. What has ended is nobody's. */
function revoke(
  caller: Caller,
  rows: BoundDevice[],
  own: (person: Person) => BoundDevice[],
  end: (person: Person, rows: BoundDevice[]) => unknown,
) {
  const team = peopleIn(teamOf(caller))
  const found = everybody
    .map(person => ({ person, rows: own(person).filter(({ Id }) => rows.some(row => row.Id === Id)) }))
    .filter(({ rows }) => rows.length)
  if (found.some(({ person }) => !team.includes(person))) refuse('Isto não é da sua equipe.')
  together(() => {
    for (const { person, rows } of found) end(person, rows)
  })
  return {}
}
answer(contract.DesabilitarBiometriasDaEquipe, ({ BiometriaList }, caller) =>
  revoke(caller, BiometriaList, biometricsOf, revokeBiometrics),
)
answer(contract.DeslogarDispositivosDaEquipe, ({ SessaAtivaLista }, caller) =>
  revoke(caller, SessaAtivaLista, sessionsOf, endSessionsOn),
)
answer(contract.DesautorizarDispositivosDaEquipe, ({ listaAutorizacaoDispositivoStr }, caller) =>
  revoke(caller, listaAutorizacaoDispositivoStr, authorisedDevices, revokeDevices),
)
