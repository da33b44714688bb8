import { randomBytes } from 'node:crypto'
import { HabilitarBiometria, LoginBiometria } from '../../src/app/session/contract.ts'
import type { BiometriaDispositivoRec } from '../../src/records/people/biometrics.ts'
import { byCpf } from '../people/people.ts'
import { answer, answerAnyone, ServerFault } from '../runtime/answer.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { deviceName, hashOf, isSame } from '../runtime/sessions.ts'
import { collection } from '../runtime/store.ts'
import { enter } from './reply.ts'

interface Biometrics {
  /** Of the secret itself, the server keeps only this. */
  hash: string
  cpf: string
  installation: string
  since: string
  device: BiometriaDispositivoRec
}
/** The phones on which people sign in by finger or face. */
export const biometrics = collection<Biometrics>('biometrics')

answer(HabilitarBiometria, ({ BiometriaDispositivo: told }, { person, installation }) => {
  for (const { id, ...old } of biometrics.all())
    if (isSame(old.installation, installation)) biometrics.delete(id)
  const Token = randomBytes(32).toString('base64url')
  const { cpf } = person
  const device = {
    UUID: deviceName(told.UUID),
    Modelo: deviceName(told.Modelo),
    Fabricante: deviceName(told.Fabricante),
    Plataforma: deviceName(told.Plataforma),
  }
  biometrics.add(cpf, { hash: hashOf(Token), cpf, installation, since: isoDateTime(now()), device })
  return { Token }
})

answerAnyone(LoginBiometria, ({ Token }, { installation }) => {
  const enabled = biometrics.all().find(({ hash }) => hash === hashOf(Token))
  const person = enabled && enabled.installation === installation && byCpf(enabled.cpf)
  if (!person)
    throw new ServerFault(
      'A entrada com biometria foi desligada. Entre com a sua conta.',
      'BiometriaDesabilitada',
    )
  return enter(person, installation)
})
