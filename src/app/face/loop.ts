import type { FaceApi } from './detector.ts'
import { type Face, type Guidance, guidanceFor } from './guidance.ts'
import { glanceAt } from './photo.ts'

/** How often the detector looks, and how many times in a row all must be well. */
const INTERVAL = 250
const STEADY = 3

const page = globalThis as { faceApi?: FaceApi | null }
let ready: Promise<unknown> | undefined
/** The page's one detector. It outlives the screen that needed it first; what doesn't come is asked for anew next time. */
export async function faceApi() {
  if (!page.faceApi) {
    const created = (await import('./detector.ts')).createFaceApi()
    page.faceApi ??= created
  }
  const api = page.faceApi
  ready ??= api.initialise().catch(fault => {
    ready = undefined
    throw fault
  })
  await ready
  return api
}

let faceInterval: ReturnType<typeof setInterval> | null = null
export function stopLoop() {
  if (faceInterval === null) return
  clearInterval(faceInterval)
  console.info(`clearing interval: ${faceInterval}`)
  faceInterval = null
}

/** How light a picture is, from 0 to 255. */
function lightOf(canvas: HTMLCanvasElement) {
  const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
  let light = 0
  for (let at = 0; at < data.length; at += 64) light += (data[at]! + data[at + 1]! * 2 + data[at + 2]!) / 4
  return light / (data.length / 64)
}

/** Looks for the face until somebody has kept still in the oval. Each look tells what they should do. */
export function startLoop(
  api: FaceApi,
  video: HTMLVideoElement,
  tell: (guidance: Guidance) => void,
  found: (face: Face) => void,
  fail: (fault: unknown) => void,
) {
  stopLoop()
  let canvas: HTMLCanvasElement | undefined
  let looking = false
  let steady = 0
  const mine = setInterval(async () => {
    if (looking || !video.videoWidth) return
    looking = true
    try {
      canvas = glanceAt(video, canvas)
      const light = lightOf(canvas)
      const face = await api.find(canvas)
      if (mine !== faceInterval) return
      const guidance = guidanceFor(face, light)
      steady = guidance === 'PARADO' ? steady + 1 : 0
      tell(guidance)
      if (face && steady === STEADY) found(face)
    } catch (fault) {
      if (mine === faceInterval) stopLoop()
      fail(fault)
    } finally {
      looking = false
    }
  }, INTERVAL)
  faceInterval = mine
}
