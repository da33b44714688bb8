import type { Opening } from '../../app/openings/opening.ts'
import { canEnableBiometrics } from '../../app/session/biometrics.ts'
import { isNative } from '../../device/native.ts'

export default [
  {
    name: 'biometria',
    rank: 300,
    homes: ['/mirtal/Home', '/mirtal/HomeUsuarioExterno'],
    local: true,
    isDue: () => isNative && canEnableBiometrics(),
    block: () => import('./blocks/BiometricsOffer.vue'),
  },
] satisfies Opening[]
