import type { Plugin } from 'vite'

/** What the oldest phones in use can still be brought to. `src/tsconfig.json` knows which methods they have. */
export const oldest = ['chrome93', 'safari15.4']

/**
 * What no tool rewrites for them: Safari stops at a regular expression that looks behind before its version 16.4, and Chrome
 * leaves out moves and turns that aren't a `transform` before 104.
 */
export const noneLacking = (): Plugin => ({
  name: 'none-lacking',
  apply: 'build',
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle)) {
      const lacking =
        file.type === 'chunk'
          ? /\(\?<[=!]/.exec(file.code)
          : file.fileName.endsWith('.css') && /[{;](translate|rotate|scale):/.exec(String(file.source))
      if (lacking) this.error(`The oldest phones don't know "${lacking[0]}" in ${file.fileName}.`)
    }
  },
})
