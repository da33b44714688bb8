import { GetBrowserFingerprint } from './fingerprint.ts'
import { isNative } from './native.ts'

/** Maker and model of the phone; a browser tells neither, so there it is the browser and its system. */
export async function deviceModel() {
  if (!isNative) {
    const { Browser, SistemaOperacional } = GetBrowserFingerprint()
    return [Browser, SistemaOperacional].filter(Boolean).join(' em ')
  }
  const { Device } = await import('@capacitor/device')
  const { manufacturer, model } = await Device.getInfo()
  return `${manufacturer} ${model}`
}
