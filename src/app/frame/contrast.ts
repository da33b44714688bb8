import { ref } from 'vue'

/** Whether the high-contrast look is on. It lasts until the page is loaded again. */
export const isContrast = ref(false)
export const ContrasteOnClick = () => {
  isContrast.value = document.body.classList.toggle('contrast')
}
