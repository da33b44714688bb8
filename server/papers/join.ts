import { parentPort, Worker, workerData } from 'node:worker_threads'
import { PDFDocument } from '@cantoo/pdf-lib'

const TASK = 'join-pdfs'
const PATIENCE = 5000

async function join(files: string[]) {
  const joined = await PDFDocument.create()
  for (const file of files) {
    const pdf = await PDFDocument.load(file)
    for (const page of await joined.copyPages(pdf, pdf.getPageIndices())) joined.addPage(page)
  }
  return joined.saveAsBase64()
}
if (workerData?.task === TASK) parentPort!.postMessage(await join(workerData.files))

let before: Promise<unknown> = Promise.resolve()
/**
 * Makes one PDF of several, as Base64. People may send any: a small one that unpacks to gigabytes holds up nobody but those
 * who are joining, and not for long.
 */
export function joinPdfs(files: string[]) {
  const mine = before.then(() => apart(files))
  before = mine.catch(() => {})
  return mine
}
const apart = (files: string[]) =>
  new Promise<string>((resolve, reject) => {
    const worker = new Worker(new URL(import.meta.url), { workerData: { task: TASK, files }, stderr: true })
    const late = setTimeout(() => worker.terminate(), PATIENCE)
    worker.on('message', resolve)
    worker.on('error', reject)
    worker.on('exit', () => {
      clearTimeout(late)
      reject(new Error('These files can’t be joined'))
    })
  })
