import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

/** Whatever the page loads or calls elsewhere needs leave: the names of the settings tell what that is. */
export const policy = (): Plugin => {
  let outside = ''
  return {
    name: 'policy',
    configResolved({ env }) {
      const names = Object.keys(env).filter(name =>
        /^VITE_(SERVER|\w+_(SCRIPT|SERVICE|CLIENT|HOSTS))$/.test(name),
      )
      const hosts = names.flatMap(name => env[name].match(/https?:\/\/[\w*.:-]+/g) ?? [])
      outside = [...new Set(hosts)].map(host => ` ${host}`).join('')
    },
    transformIndexHtml(page) {
      // The page's own few lines may run, and none that somebody else puts there.
      const own = /<script>(.*?)<\/script>/s.exec(page)?.[1] ?? ''
      const hash = createHash('sha256').update(own).digest('base64')
      return page.replace(/content="default-src[^"]+"/, policy =>
        policy.replaceAll("'self'", `'self'${outside}`).replace("'wasm-unsafe-eval'", `$& 'sha256-${hash}'`),
      )
    },
  }
}
