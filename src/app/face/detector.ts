import { TinyFaceDetector, TinyFaceDetectorOptions, tf } from '@vladmandic/face-api'
import weights from '@vladmandic/face-api/model/tiny_face_detector_model.bin?url'
import manifest from '@vladmandic/face-api/model/tiny_face_detector_model-weights_manifest.json'
import type { Face } from './guidance.ts'

/** Finds faces on this device: no picture leaves it before the photo is taken. */
export interface FaceApi {
  initialise(): Promise<unknown>
  /** The largest face in a picture. */
  find(picture: HTMLCanvasElement): Promise<Face | undefined>
}

export function createFaceApi(): FaceApi {
  const detector = new TinyFaceDetector()
  const options = new TinyFaceDetectorOptions({ inputSize: 160, scoreThreshold: 0.5 })
  async function find(picture: HTMLCanvasElement) {
    const faces = await detector.locateFaces(picture, options)
    const [largest] = faces.map(({ relativeBox }) => relativeBox).sort((a, b) => b.area - a.area)
    return largest && { x: largest.x, y: largest.y, width: largest.width, height: largest.height }
  }
  return {
    async initialise() {
      const reply = await fetch(weights)
      if (!reply.ok) throw new Error(`${weights}: ${reply.status}`)
      const specs = manifest.flatMap(({ weights }) => weights) as tf.io.WeightsManifestEntry[]
      // The package's types leave it out.
      await (tf as unknown as { ready(): Promise<void> }).ready()
      detector.loadFromWeightMap(tf.io.decodeWeights(await reply.arrayBuffer(), specs))
      // The first search prepares what all others use, and takes many times as long.
      await find(Object.assign(document.createElement('canvas'), { width: 160, height: 160 }))
    },
    find,
  }
}
