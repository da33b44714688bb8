import { ref } from 'vue'

/** Whether the side menu shows; it belongs to the screen on which it was opened. */
export const menuOpen = ref(false)
/** Its files are on their way, which takes seconds on a slow network. */
export const menuComes = ref(false)

/** How much a service's mark, in the server's words, asks of the person; empty where that is nothing. */
export const urgencyOf = (mark: string) =>
  /bloquead|atras|vencid/i.test(mark) ? 'bad' : /pendente|irregular/i.test(mark) ? 'warn' : ''
