import { canEnableBiometrics } from '../../app/session/biometrics.ts'
import { LocalVariaveis } from '../../records/local/app.ts'

const OFFERED = { VariavelNome: 'BiometriaOferecida', VariavelValor: 'sim' }

/** People are asked once after signing in, whatever they answer. */
export async function isDue() {
  if ((await LocalVariaveis.get(OFFERED.VariavelNome)) || !(await canEnableBiometrics())) return false
  await LocalVariaveis.update(OFFERED)
  return true
}
