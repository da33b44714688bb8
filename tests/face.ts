import type { Page } from '@playwright/test'

/**
 * Gives the page a camera, and in place of the detector one that always finds a face in the right place: the photo is
 * taken by itself within a few seconds. Call it before the page opens. What it gives tells of what the capture leaves behind.
 */
export async function withCamera(page: Page, fault = '') {
  await page.addInitScript(fault => {
    const tracks: MediaStreamTrack[] = []
    const getUserMedia = async () => {
      if (fault) throw new DOMException('No', fault)
      const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 })
      const context = canvas.getContext('2d')!
      // Something of which a photo isn't empty.
      const draw = () => {
        const noise = context.createImageData(640, 480)
        noise.data.forEach((_, at, all) => {
          all[at] = at % 4 === 3 ? 255 : 100 + Math.random() * 100
        })
        context.putImageData(noise, 0, 0)
      }
      draw()
      setInterval(draw, 200)
      const stream = canvas.captureStream(5)
      tracks.push(...stream.getTracks())
      return stream
    }
    Object.defineProperty(navigator, 'mediaDevices', { value: { getUserMedia }, configurable: true })
    const find = async () => ({ x: 0.25, y: 0.27, width: 0.5, height: 0.45 })
    Object.assign(window, { tracks, faceApi: { initialise: async () => {}, find } })
  }, fault)

  return {
    /** How many cameras still run. */
    running: () =>
      page.evaluate(
        () =>
          (window as never as { tracks: MediaStreamTrack[] }).tracks.filter(
            ({ readyState }) => readyState === 'live',
          ).length,
      ),
    /** How many photos lie on the device. */
    photos: () =>
      page.evaluate(
        () =>
          new Promise<number>(resolve => {
            const opening = indexedDB.open('mirtal')
            opening.onsuccess = () => {
              const database = opening.result
              const counting = database
                .transaction('person')
                .objectStore('person')
                .count(IDBKeyRange.bound(['Localphoto'], ['Localphoto', []]))
              counting.onsuccess = () => {
                database.close()
                resolve(counting.result)
              }
            }
          }),
      ),
  }
}
