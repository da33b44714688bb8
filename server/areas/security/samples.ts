/*
 * Seeds the store's devices with one app session and one biometric record for each sample phone,
 * tied together by the same owner, UUID and start.
 */
import { byName } from '../../people/people.ts'
import { inDays } from '../../runtime/clock.ts'
import { changeSession, startSession } from '../../runtime/sessions.ts'
import { seed } from '../../runtime/store.ts'
import { biometrics } from '../../session/biometrics.ts'

const phones = [
  { of: 'Sérgio', Fabricante: 'Nimbo', Modelo: 'X5', Plataforma: 'android', system: 'Android 13', days: 75 },
  { of: 'Marina', Fabricante: 'Acme', Modelo: 'A1', Plataforma: 'android', system: 'Android 14', days: 40 },
  { of: 'Marina', Fabricante: 'Nimbo', Modelo: 'X3', Plataforma: 'android', system: 'Android 12', days: 210 },
]
seed('devices', () => {
  // What the destructuring leaves in `phone` is `Fabricante`, `Modelo` and `Plataforma`, which go
  // into the biometric record as they stand.
  for (const { of, system, days, ...phone } of phones) {
    const owner = byName(of)!
    // Built from the model alone, so two phones need different `Modelo` values: 'X5' gives
    // sample-X5.
    const UUID = `sample-${phone.Modelo}`
    const start = `${inDays(-days)}T08:15:00`
    const device = { model: `${phone.Fabricante} ${phone.Modelo}`, browser: '', system, isApp: true }
    changeSession(startSession(owner, UUID), { start, device })
    // No phone has the secret of these.
    biometrics.add(owner.cpf, {
      hash: '',
      cpf: owner.cpf,
      installation: UUID,
      since: start,
      device: { ...phone, UUID },
    })
  }
})
