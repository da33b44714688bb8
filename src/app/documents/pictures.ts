import { toBase64 } from '../../device/files.ts'
import { Fault } from '../../runtime/faults.ts'

/** Enough for small print on a sheet of paper, and a tenth of what a phone's camera gives. */
const LONGEST_SIDE = 2000

async function load(picture: Blob) {
  // An image element is drawn at the size that is needed; a bitmap of a large photo fills the memory of a cheap phone.
  const image = new Image()
  const src = URL.createObjectURL(picture)
  try {
    await new Promise((resolve, reject) => Object.assign(image, { onload: resolve, onerror: reject, src }))
    return image
  } finally {
    URL.revokeObjectURL(src)
  }
}

/** A picture as a JPEG that travels well over slow networks, upright however the phone was held. */
export async function shrunkPicture(picture: Blob) {
  try {
    const image = await load(picture)
    const scale = Math.min(1, LONGEST_SIDE / Math.max(image.naturalWidth, image.naturalHeight))
    const canvas = document.createElement('canvas')
    canvas.width = Math.round(image.naturalWidth * scale)
    canvas.height = Math.round(image.naturalHeight * scale)
    const context = canvas.getContext('2d')!
    // What a PNG leaves open is paper.
    context.fillStyle = '#fff'
    context.fillRect(0, 0, canvas.width, canvas.height)
    context.drawImage(image, 0, 0, canvas.width, canvas.height)
    const jpeg = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.8))
    return await toBase64(jpeg!)
  } catch {
    throw new Fault('Não foi possível ler o arquivo. Escolha outro.')
  }
}
