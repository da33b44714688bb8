import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { brotliCompressSync, gzipSync } from 'node:zlib'
import type { Plugin } from 'vite'

/** Beyond this a file is kept for use without a network only once somebody has used it, unless the app starts with it. */
const LARGE = 200_000

/** What the way in shows, also to whoever leaves without a network. */
const PICTURES = ['/mirtal/img/AppLogo.svg', '/mirtal/img/entrada.svg']

/** Hundreds of small files would each cost a journey, and twice the bytes: the offline worker gets so many at once. */
const PACK = 20
const SMALL = 20_000

/** Tells the offline worker which files the app consists of, and lays compressed copies beside them. */
export const offline = (): Plugin => ({
  name: 'offline',
  apply: 'build',
  // By then the files are what the browser will get.
  closeBundle() {
    // A build that failed tells why by itself.
    if (!existsSync('dist/assets')) return
    const names = readdirSync('dist/assets').map(name => `/assets/${name}`)
    const page = readFileSync('dist/index.html', 'utf8')
    const version = createHash('sha256')
      .update(names + page)
      .digest('base64url')
      .slice(0, 12)
    // The browser has what the page names, and a detector's model serves nobody without the detector, which is large.
    const isLarge = (name: string) =>
      name.endsWith('.bin') || (!page.includes(name) && statSync(`dist${name}`).size > LARGE)
    const isSmall = (name: string) =>
      /\.(js|css)$/.test(name) && !page.includes(name) && statSync(`dist${name}`).size < SMALL
    const small = names.filter(isSmall)
    const packs: string[] = []
    while (small.length) {
      const texts = small.splice(0, PACK).map(name => [name, readFileSync(`dist${name}`, 'utf8')])
      packs.push(`/assets/pacote-${version}-${packs.length}.json`)
      writeFileSync(`dist${packs.at(-1)}`, JSON.stringify(Object.fromEntries(texts)))
    }
    const single = names.filter(name => !isLarge(name) && !isSmall(name))
    writeFileSync(
      'dist/pwaServiceWorker.js',
      `const VERSION = '${version}'
const FILES = ${JSON.stringify([...single, ...PICTURES])}
const PACKS = ${JSON.stringify(packs)}
const LARGE = ${JSON.stringify(names.filter(isLarge))}
${readFileSync('src/pwaServiceWorker.js', 'utf8')}`,
    )
    for (const name of [...names, ...packs].filter(name => /\.(js|css|svg|json)$/.test(name))) {
      const content = readFileSync(`dist${name}`)
      writeFileSync(`dist${name}.br`, brotliCompressSync(content))
      writeFileSync(`dist${name}.gz`, gzipSync(content))
    }
  },
})
