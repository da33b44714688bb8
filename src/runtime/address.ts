/** Where the server is: a build for phones names it, and a browser has the page from there. */
const SERVER = import.meta.env?.VITE_SERVER?.replace(/\/+$/, '') || globalThis.location?.origin || ''

/** The whole address of a path on the server, also for whoever is outside this app; an address elsewhere stays as it is. */
export const atServer = (path: string) => (path.startsWith('/') ? SERVER + path : path)
