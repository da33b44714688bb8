import { inflateSync } from 'node:zlib'
import type { Download } from '@playwright/test'

/** The texts of a PDF whose pages are written with the standard fonts. */
export async function textsOf(download: Download) {
  const chunks: Buffer[] = []
  for await (const chunk of await download.createReadStream()) chunks.push(chunk as Buffer)
  const pdf = Buffer.concat(chunks).toString('latin1')
  return [...pdf.matchAll(/stream\r?\n([\s\S]*?)\nendstream/g)]
    .map(([, stream]) => inflateSync(Buffer.from(stream!, 'latin1')).toString('latin1'))
    .flatMap(content => [...content.matchAll(/<([0-9A-F]+)> Tj/g)])
    .map(([, hex]) => Buffer.from(hex!, 'hex').toString('latin1'))
}
