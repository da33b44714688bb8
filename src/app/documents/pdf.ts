import { GlobalWorkerOptions, getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs'
import PdfWorker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker'

/** Import this file only when there is a document to show: the renderer is large. */
export async function openPdf(Base64: string) {
  const worker = GlobalWorkerOptions.workerPort ?? new PdfWorker()
  GlobalWorkerOptions.workerPort = worker
  // The renderer would wait for ever for a worker that didn't load.
  const lost = new Promise<never>((_, reject) => {
    worker.onerror = fault => {
      GlobalWorkerOptions.workerPort = null
      reject(fault)
    }
  })
  const text = atob(Base64.replace(/\s/g, ''))
  const data = Uint8Array.from(text, character => character.charCodeAt(0))
  const pdf = await Promise.race([getDocument({ data }).promise, lost])
  return Promise.all(Array.from({ length: pdf.numPages }, (_, index) => pdf.getPage(index + 1)))
}
