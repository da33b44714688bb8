/** How far the server's clock is ahead: a phone's can be wrong by days. */
let ahead = 0

/** Every reply says when it was sent. */
export function hearTime(date: string | null) {
  const at = Date.parse(date ?? '')
  if (at) ahead = at - Date.now()
}
/** The present as the server has it, or as the device does where nothing was heard yet. */
export const present = () => Date.now() + ahead
