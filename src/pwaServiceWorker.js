// Keeps the app on the device: every opening answers from here first, and a newer version replaces the whole at once.
// The build puts VERSION and FILES before these lines.
const CACHE = `mirtal-${VERSION}`
const PAGE = '/'

async function keep(cache, file) {
  const present = file === PAGE ? undefined : await caches.match(file)
  const reply = present ?? (await fetch(file, { cache: 'no-cache' }))
  if (!reply.ok) throw new Error(`${file}: ${reply.status}`)
  await cache.put(file, reply)
}

async function install() {
  const cache = await caches.open(CACHE)
  const files = [PAGE, ...FILES]
  // A few at a time: the person is using the same slow network.
  await Promise.all(
    Array.from({ length: 4 }, async () => {
      while (files.length) await keep(cache, files.shift())
    }),
  )
  await self.skipWaiting()
}

async function activate() {
  for (const name of await caches.keys()) if (name !== CACHE) await caches.delete(name)
  await self.clients.claim()
}

const isScreen = ({ mode }, { pathname }) => mode === 'navigate' && /^\/(mirtal\/\w+)?$/.test(pathname)

self.addEventListener('install', event => event.waitUntil(install()))
self.addEventListener('activate', event => event.waitUntil(activate()))
self.addEventListener('fetch', event => {
  const { request } = event
  const url = new URL(request.url)
  if (request.method !== 'GET' || url.origin !== location.origin) return
  const file = isScreen(request, url) ? PAGE : url.pathname.startsWith('/assets/') ? url.pathname : ''
  if (file) event.respondWith(caches.match(file).then(kept => kept ?? fetch(request)))
})
