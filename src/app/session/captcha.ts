import { Fault } from '../../runtime/faults.ts'
import { settings } from '../settings.ts'

interface Library {
  render(element: HTMLElement, options: { sitekey: string }): string | number
  reset(widget: string | number): void
  getResponse(widget: string | number): string
}
const library = () => (globalThis as unknown as Record<string, Library | undefined>)[settings.captchaLibrary]

let arriving: Promise<Library> | undefined
const arrival = () =>
  (arriving ??= new Promise((resolve, reject) => {
    const script = document.createElement('script')
    script.src = `${settings.captchaScript}?recaptchacompat=off&hl=pt-BR`
    const failed = () => {
      arriving = undefined
      script.remove()
      reject(new Fault('Não foi possível carregar a verificação de segurança. Tente novamente.'))
    }
    script.onerror = failed
    script.onload = () => {
      const loaded = library()
      if (loaded) resolve(loaded)
      else failed()
    }
    document.head.append(script)
  }))

const drawn = new WeakSet<HTMLElement>()
let widget: string | number | undefined

/** Draws the captcha into an element as soon as its script has come, and only once, however often it is asked. */
export async function showCaptcha(siteKey: string, elementId: string) {
  const captcha = await arrival()
  const element = document.getElementById(elementId)
  if (!element || drawn.has(element)) return
  drawn.add(element)
  widget = captcha.render(element, { sitekey: siteKey })
}

/** The answer to send along with what it protects; empty until the person has solved the captcha. */
export const captchaResponse = () => (widget === undefined ? '' : (library()?.getResponse(widget) ?? ''))

/** Asks for a new answer. The former one was used up by its check. */
export function captchaReset() {
  if (widget !== undefined) library()?.reset(widget)
}
