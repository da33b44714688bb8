import { isNative } from './native.ts'

/** The front camera's picture. Whoever opens it stops its tracks. */
export const openCamera = () =>
  // Without a safe connection a browser has no cameras at all.
  navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'user', width: { ideal: 960 }, height: { ideal: 720 } },
    audio: false,
  })

/** Browsers say in many ways that the person, or a setting of theirs, forbids it. */
export const isDenied = (fault: unknown) =>
  ['NotAllowedError', 'PermissionDeniedError', 'SecurityError'].includes((fault as Error).name) ||
  (fault as Error).message === 'Permission denied'

// The service itself must not be what a promise brings: it would be asked for its `then`.
const plugin = () => import('@capacitor-community/camera-preview')

/** Whether the phone can draw its camera's picture behind the page. */
export async function hasPreview() {
  return isNative && (await import('@capacitor/core')).Capacitor.isPluginAvailable('CameraPreview')
}
export async function startPreview() {
  // In a browser the plugin would neither show a picture nor fail.
  if (!(await hasPreview())) throw new Error('No camera preview here')
  await (await plugin()).CameraPreview.start({ position: 'front', toBack: true, disableAudio: true })
}
export async function stopPreview() {
  await (await plugin()).CameraPreview.stop()
}
export async function flipPreview() {
  await (await plugin()).CameraPreview.flip()
}
/** A JPEG, in Base64: what the preview shows. A photo taken by `capture` lies on its side on Android. */
export async function capturePreview() {
  return (await (await plugin()).CameraPreview.captureSample({ quality: 90 })).value
}
