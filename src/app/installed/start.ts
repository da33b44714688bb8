import { platform } from '../../device/native.ts'
import { INCOMPATIBLE, treat } from '../../runtime/faults.ts'
import { openPath } from '../../runtime/navigation.ts'
import { UPDATE } from './contract.ts'
import { keepPlace, takeUpPlace } from './place.ts'

/** What only an installed app does, once it knows who is signed in and before the first screen opens. */
export async function startInstalled() {
  // Loading again brings no newer version there: it comes from the phone's store.
  // Back must not lead to what no longer works.
  treat(INCOMPATIBLE, () => openPath(UPDATE, { replace: true }))
  takeUpPlace()
  keepPlace()
  if (platform === 'android') {
    await import('./android-back.ts')
    import('./bars.ts').catch(console.error)
  } else await Promise.all([import('./keyboard.ts'), import('./text-size.ts')]).catch(console.error)
}
