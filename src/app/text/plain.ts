/** The words of an HTML text, for places that take no markup. The page that reads it runs nothing. */
export function wordsOfHtml(html: string) {
  if (!/[<&]/.test(html)) return html.trim()
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  for (const element of body.querySelectorAll('script, style')) element.remove()
  return body.textContent.trim()
}
