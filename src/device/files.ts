import { Fault } from '../runtime/faults.ts'
import { isNative } from './native.ts'

const TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  html: 'text/html',
}
const typeOf = (name: string) => TYPES[name.split('.').at(-1)!.toLowerCase()] ?? 'application/octet-stream'

/** Hands a file to the person: the phone shows it in its viewer, a browser saves it. */
export const openFile = (name: string, base64: string) => (isNative ? view : save)(name, base64)

/** What was shown before goes, so that no more than one of the person's documents stays on the phone. */
async function view(name: string, data: string) {
  const [{ Directory, Filesystem }, { FileViewer }] = await Promise.all([
    import('@capacitor/filesystem'),
    import('@capacitor/file-viewer'),
  ])
  const place = { path: 'aberto', directory: Directory.Cache }
  await Filesystem.rmdir({ ...place, recursive: true }).catch(() => {})
  const { uri } = await Filesystem.writeFile({
    ...place,
    path: `${place.path}/${name}`,
    data,
    recursive: true,
  })
  await FileViewer.openDocumentFromLocalPath({ path: uri })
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
