import { ref } from 'vue'

const query = matchMedia('(min-width: 1025px)')
/** Whether the app has a desk's width; a phone's layout serves all below. */
export const atDesk = ref(query.matches)
query.addEventListener('change', () => {
  atDesk.value = query.matches
})

/** What somebody holds or sits at, in their words. */
export function deviceType() {
  if (!matchMedia('(pointer: coarse)').matches) return 'Computador'
  return Math.min(screen.width, screen.height) < 600 ? 'Celular' : 'Tablet'
}
