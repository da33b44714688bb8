import { isNative } from './native.ts'

/** Prints markup that is safe already, or saves it as a PDF: the device offers both. */
export async function printHtml(name: string, html: string) {
  const page = `<!doctype html><html lang="pt-BR"><meta charset="utf-8"><title>${name.replace(/[<&]/g, '')}</title>
    <style>body { font: 12pt/1.5 Roboto, system-ui, sans-serif; margin: 2cm }</style>${html}</html>`
  if (isNative) {
    const { Printer } = await import('@capgo/capacitor-printer')
    return Printer.printHtml({ name, html: page })
  }
  const frame = document.createElement('iframe')
  frame.title = name
  frame.className = 'unseen'
  frame.srcdoc = page
  const ready = new Promise(resolve => frame.addEventListener('load', resolve, { once: true }))
  document.body.append(frame)
  await ready
  const printing = frame.contentWindow!
  printing.addEventListener('afterprint', () => frame.remove())
  printing.print()
}
