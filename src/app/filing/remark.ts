const KEY = 'mirtal.observacao'

/** What the administration remarks on a request goes along into its wizard, where it is minded. */
export const keepRemark = (code: number, text: string) =>
  sessionStorage.setItem(KEY, JSON.stringify([code, text]))

export function remarkOn(code: number): string {
  const [about, text] = JSON.parse(sessionStorage.getItem(KEY) ?? '[]')
  return code && about === code ? text : ''
}
