/** The query of the page's address, readable: only what would break it apart is escaped. */
export function getQueryStringParameters(query = location.search) {
  const escaped = (text: string) => text.replace(/[%&#+]/g, encodeURIComponent)
  return [...new URLSearchParams(query)]
    .map(([key, value]) => `${escaped(key).replaceAll('=', '%3D')}=${escaped(value)}&`)
    .join('')
}
