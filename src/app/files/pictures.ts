import { toBase64 } from '../../device/files.ts'

/** Enough for small print on a sheet of paper, and a tenth of what a phone's camera gives. */
const LONGEST_SIDE = 2000

/** A picture as a JPEG that travels well over slow networks, upright however the phone was held. */
export async function shrunkPicture(picture: Blob) {
  const bitmap = await createImageBitmap(picture).catch(() => {
    throw new Error('Não foi possível ler a imagem. Escolha outra.')
  })
  const scale = Math.min(1, LONGEST_SIDE / Math.max(bitmap.width, bitmap.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(bitmap.width * scale)
  canvas.height = Math.round(bitmap.height * scale)
  const context = canvas.getContext('2d')!
  // What a PNG leaves open is paper.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height)
  bitmap.close()
  const jpeg = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.8))
  return toBase64(jpeg!)
}
