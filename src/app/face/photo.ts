import { Localphoto } from '../../records/local/cards.ts'
import { forgetWithPerson } from '../../runtime/database.ts'
import type { Face } from './guidance.ts'

/** The photo's size: enough to tell people apart, and little on a slow network. */
const PHOTO = { width: 320, height: 400 }
/** Where the oval has the face when nothing has found it. */
const EXPECTED: Face = { x: 0.25, y: 0.27, width: 0.5, height: 0.45 }

type Picture = HTMLVideoElement | HTMLImageElement
const sizeOf = (picture: Picture) =>
  picture instanceof HTMLVideoElement
    ? { width: picture.videoWidth, height: picture.videoHeight }
    : { width: picture.naturalWidth, height: picture.naturalHeight }

/** The part of a picture that its frame, three wide and four high, shows of it. */
function shownOf(picture: Picture) {
  const size = sizeOf(picture)
  const width = Math.min(size.width, (size.height * 3) / 4)
  const height = Math.min(size.height, (size.width * 4) / 3)
  return { x: (size.width - width) / 2, y: (size.height - height) / 2, width, height }
}

/** A small copy of what the frame shows, for the detector. */
export function glanceAt(
  picture: Picture,
  canvas = Object.assign(document.createElement('canvas'), { width: 240, height: 320 }),
) {
  const { x, y, width, height } = shownOf(picture)
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  context.drawImage(picture, x, y, width, height, 0, 0, canvas.width, canvas.height)
  return canvas
}

/** The face with a little around it, as the data address of a PNG. */
export function cutToFace(picture: Picture, face = EXPECTED) {
  const shown = shownOf(picture)
  const size = sizeOf(picture)
  const height = Math.min(face.height * shown.height * 1.9, size.height, (size.width * 5) / 4)
  const width = (height * 4) / 5
  const within = (middle: number, length: number, room: number) =>
    Math.max(0, Math.min(middle - length / 2, room - length))
  const x = within(shown.x + (face.x + face.width / 2) * shown.width, width, size.width)
  const y = within(shown.y + (face.y + face.height * 0.42) * shown.height, height, size.height)
  const canvas = Object.assign(document.createElement('canvas'), PHOTO)
  canvas.getContext('2d')!.drawImage(picture, x, y, width, height, 0, 0, PHOTO.width, PHOTO.height)
  return canvas.toDataURL('image/png')
}

/** The photo just taken. The device keeps a copy, where it can, for a page that loads again on the way to the check. */
let photo = ''
const release = () => {
  photo = ''
}
forgetWithPerson(release)

/** Three flows share it: whatever another one left goes first. */
export async function forgetPhoto() {
  release()
  await Localphoto.deleteAll().catch(console.error)
}
export async function keepPhoto(bin: string) {
  await forgetPhoto()
  photo = bin
  await Localphoto.insert({ bin }).catch(console.error)
}
/** From now on only the screen has it. */
export async function takePhoto() {
  const taken = photo || (await Localphoto.query().catch(console.error))?.[0]?.bin
  await forgetPhoto()
  return taken ?? ''
}
