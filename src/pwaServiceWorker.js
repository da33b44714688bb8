// Keeps the app on the device: every opening answers from here first, and a newer version replaces the whole at once.
// The build puts VERSION, FILES, PACKS and LARGE before these lines: large files are kept from their first use on.
const CACHE = `mirtal-${VERSION}`
const PAGE = '/'

/** While a server changes its version it may mix the two, or answer with a page for a file that has gone. */
async function belongs(file, reply) {
  const isPage = /html/.test(reply.headers.get('content-type'))
  if (!reply.ok || isPage !== (file === PAGE)) return false
  const named = isPage ? (await reply.clone().text()).match(/\/assets\/[^"]+/g) : []
  return named.every(name => FILES.includes(name))
}

async function keep(cache, file, isAgain) {
  // Only the name of an asset tells its version. What the page has loaded by itself need not travel twice.
  const isAsset = file.startsWith('/assets/')
  const isPack = PACKS.includes(file)
  const present = isAsset ? await caches.match(file) : undefined
  if (present && isPack) return
  const reply = present ?? (await fetch(file, { cache: isAsset && !isAgain ? 'default' : 'no-cache' }))
  if (!(await belongs(file, reply))) throw new Error(`${file}: ${reply.status}`)
  if (!isPack) return cache.put(file, reply)
  for (const [name, text] of Object.entries(await reply.json())) {
    const type = name.endsWith('.css') ? 'text/css' : 'text/javascript'
    await cache.put(name, new Response(text, { headers: { 'content-type': `${type}; charset=utf-8` } }))
  }
  // Whoever begins again, with more room or a better network, goes on behind it.
  await cache.put(file, new Response())
}

/** So many failures in a row, with growing pauses, are no bad moment of the network any more. */
const PATIENCE = 24

const FULL = 'QuotaExceededError'
/** Browsers don't tell how much room there is: for what the person photographs and fills in, so much must be left. */
const ROOM = 5_000_000

async function keepWhole() {
  const cache = await caches.open(CACHE)
  const files = [...FILES, ...PACKS]
  for (const file of LARGE) if (await caches.match(file)) files.push(file)
  let failures = 0
  /** On a bad network some always fail: their turn comes again. */
  async function keepAll(files) {
    while (files.length) {
      const file = files.shift()
      try {
        await keep(cache, file, failures)
        failures = 0
      } catch (fault) {
        if (fault.name === FULL || ++failures > PATIENCE) throw fault
        files.push(file)
        await new Promise(resolve => setTimeout(resolve, failures * 250))
      }
    }
  }
  // One at a time: the person is using the same slow network.
  await keepAll(files)
  await cache.put('/espaco', new Response(new ArrayBuffer(ROOM)))
  await cache.delete('/espaco')
  // Last of all: only what is whole has its page.
  await keepAll([PAGE])
}

/** Browsers free the room of a whole cache only once nobody holds it any more; that of a file at once. */
async function makeRoom(name) {
  const cache = await caches.open(name)
  // Whatever breaks off here, only what is whole has its page.
  await cache.delete(PAGE)
  for (const file of await cache.keys()) await cache.delete(file)
  await caches.delete(name)
}
async function install() {
  // Where two versions have no room, the one before goes; where one has none, the network has the app until another comes.
  for (const stays of [name => name === CACHE, () => false])
    try {
      await keepWhole()
      break
    } catch (fault) {
      // What came over a bad network is taken up by the next attempt.
      if (fault.name !== FULL) throw fault
      for (const name of await caches.keys()) if (!stays(name)) await makeRoom(name)
    }
  await self.skipWaiting()
}

/** The version before stays: pages that were open go on in it until their next screen. */
async function activate() {
  const whole = []
  for (const name of await caches.keys()) if (await caches.match(PAGE, { cacheName: name })) whole.push(name)
  const stay = [whole.filter(name => name !== CACHE).at(-1), CACHE]
  for (const name of await caches.keys()) if (!stay.includes(name)) await caches.delete(name)
  await self.clients.claim()
}

async function asset(event, file) {
  const kept = await caches.match(file)
  if (kept) return kept
  const reply = await fetch(event.request)
  if (LARGE.includes(file) && (await caches.has(CACHE)) && (await belongs(file, reply))) {
    const copy = reply.clone()
    event.waitUntil(caches.open(CACHE).then(cache => cache.put(file, copy)))
  }
  return reply
}

/** A page that learns of a newer version opens this cache, which goes once that version is whole here. */
const NEWER = 'mais-nova'
/** Until then the network has it; one that fails or is slow must not cost anybody the version before. */
async function page(request) {
  const kept = await caches.match(PAGE, { cacheName: CACHE })
  if (!kept) return fetch(request)
  if (!(await caches.has(NEWER))) return kept
  const newer = fetch(request)
    .then(async reply => {
      // An old page has asked for what is whole here by now.
      if (await belongs(PAGE, reply.clone())) await caches.delete(NEWER)
      return reply.ok ? reply : kept
    })
    .catch(() => kept)
  return Promise.race([newer, new Promise(resolve => setTimeout(resolve, 5000, kept))])
}

const isScreen = ({ mode }, { pathname }) => mode === 'navigate' && /^\/(mirtal\/\w+)?$/.test(pathname)

self.addEventListener('install', event => event.waitUntil(install()))
self.addEventListener('activate', event => event.waitUntil(activate()))
self.addEventListener('fetch', event => {
  const { request } = event
  const url = new URL(request.url)
  if (request.method !== 'GET' || url.origin !== location.origin) return
  if (isScreen(request, url)) event.respondWith(page(request))
  else if (url.pathname.startsWith('/assets/') || FILES.includes(url.pathname))
    event.respondWith(asset(event, url.pathname))
})
