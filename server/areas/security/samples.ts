import { byName } from '../../people/people.ts'
import { inDays } from '../../runtime/clock.ts'
import { changeSession, startSession } from '../../runtime/sessions.ts'
import { seed } from '../../runtime/store.ts'
import { biometrics } from '../../session/biometrics.ts'

const phones = [
  { Fabricante: 'Acme', Modelo: 'A1', Plataforma: 'android', system: 'Android 14', days: 40 },
  { Fabricante: 'Nimbo', Modelo: 'X3', Plataforma: 'android', system: 'Android 12', days: 210 },
]
seed('devices', () => {
  const marina = byName('Marina')!
  for (const { system, days, ...phone } of phones) {
    const UUID = `sample-${phone.Modelo}`
    const start = `${inDays(-days)}T08:15:00`
    const device = { model: `${phone.Fabricante} ${phone.Modelo}`, browser: '', system, isApp: true }
    changeSession(startSession(marina, UUID), { start, device })
    // No phone has the secret of these.
    biometrics.add(marina.cpf, {
      hash: '',
      cpf: marina.cpf,
      installation: UUID,
      since: start,
      device: { ...phone, UUID },
    })
  }
})
