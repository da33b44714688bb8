/** Where a face is within the picture, as shares of its width and height. */
export interface Face {
  x: number
  y: number
  width: number
  height: number
}
export type Guidance = 'SEM_ROSTO' | 'ESCURO' | 'APROXIMAR' | 'AFASTAR' | 'CENTRALIZAR' | 'PARADO'

/** The place of the face within the oval. */
const MIDDLE = { x: 0.5, y: 0.52 }

/** What somebody should do for a good photo; `PARADO` when all is well. `light` goes from 0 to 255. */
export function guidanceFor(face: Face | undefined, light: number): Guidance {
  if (light < 45) return 'ESCURO'
  if (!face) return 'SEM_ROSTO'
  if (face.width < 0.32) return 'APROXIMAR'
  if (face.width > 0.8) return 'AFASTAR'
  const off = Math.hypot(face.x + face.width / 2 - MIDDLE.x, face.y + face.height / 2 - MIDDLE.y)
  return off > 0.16 ? 'CENTRALIZAR' : 'PARADO'
}
