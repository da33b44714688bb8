/** Another link begins the screen anew. The person goes on looking at the same of its two views. */
let view: number | undefined

export const keepView = (index: number) => {
  view = index
}
export function takeView() {
  const taken = view
  view = undefined
  return taken
}
