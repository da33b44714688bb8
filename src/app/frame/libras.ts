import { Fault } from '../../runtime/faults.ts'
import { settings } from '../settings.ts'

interface Library {
  Widget: new (service: string) => unknown
}

let active: Promise<void> | undefined
/** Puts the widget that translates the page into sign language on it, once. */
export function ativarLibras() {
  active ??= start().catch(fault => {
    active = undefined
    throw fault
  })
  return active
}

async function start() {
  const script = Object.assign(document.createElement('script'), { src: settings.signLanguageScript })
  await new Promise((resolve, reject) => {
    script.onload = resolve
    script.onerror = () => {
      script.remove()
      reject(new Fault('A tradução em Libras não está disponível agora. Tente novamente.'))
    }
    document.head.append(script)
  })
  const container = Object.assign(document.createElement('div'), {
    id: 'librasPravex',
    innerHTML: `<div class="signavo enabled">
      <div class="access-button active"></div>
      <div class="plugin-wrapper"><div class="plugin-top-wrapper"></div></div>
    </div>`,
  })
  document.body.append(container)
  const { Widget } = (globalThis as unknown as Record<string, Library>)[settings.signLanguageLibrary]!
  new Widget(settings.signLanguageService)
}
