import { ref } from 'vue'

/** Whether the side menu shows; it belongs to the screen on which it was opened. */
export const menuOpen = ref(false)
