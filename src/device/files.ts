import { Fault } from '../runtime/faults.ts'
import { isNative } from './native.ts'

const TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  html: 'text/html',
}
/** What only some other app can open. */
const OTHER = 'application/octet-stream'
const typeOf = (name: string) => TYPES[name.split('.').at(-1)!.toLowerCase()] ?? OTHER

/** Hands a file to the person: the phone shows it in its viewer, a browser saves it. */
export const openFile = (name: string, base64: string) => (isNative ? view : save)(name, base64)

/** Where the phone's viewer finds what it shows. */
const SHOWN = 'aberto'
async function forgetShown() {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  await Filesystem.rmdir({ path: SHOWN, directory: Directory.Cache, recursive: true }).catch(() => {})
}
/** Once the person leaves, no document of theirs stays on the phone: neither what it showed nor what they photographed. */
export async function forgetFiles() {
  await forgetShown()
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  // Android's camera leaves its pictures for the app there.
  await Filesystem.rmdir({ path: 'Pictures', directory: Directory.External, recursive: true }).catch(() => {})
}

async function view(name: string, data: string) {
  const [{ Directory, Filesystem }, { FileViewer }] = await Promise.all([
    import('@capacitor/filesystem'),
    import('@capacitor/file-viewer'),
  ])
  await forgetShown()
  const { uri } = await Filesystem.writeFile({
    path: `${SHOWN}/${name}`,
    directory: Directory.Cache,
    data,
    recursive: true,
  })
  // No phone shows a ZIP by itself: its owner says where it goes.
  if (typeOf(name) === OTHER) return share(uri)
  await FileViewer.openDocumentFromLocalPath({ path: uri }).catch(() => share(uri))
}

async function share(uri: string) {
  const { Share } = await import('@capacitor/share')
  // Whoever closes the choice has decided, too.
  await Share.share({ files: [uri] }).catch(fault => {
    if (!/cancel/i.test(fault.message)) throw fault
  })
}

async function save(name: string, base64: string) {
  const bytes = Uint8Array.from(atob(base64), sign => sign.charCodeAt(0))
  const href = URL.createObjectURL(new Blob([bytes], { type: typeOf(name) }))
  Object.assign(document.createElement('a'), { href, download: name }).click()
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
}

export function toBase64(blob: Blob) {
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,?/, ''))
    reader.onerror = () => reject(new Fault('Não foi possível ler o arquivo.'))
    reader.readAsDataURL(blob)
  })
}
