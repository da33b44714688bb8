import { createApp } from 'vue'
import SuggestionList from './SuggestionList.vue'

const bound = new WeakMap<HTMLInputElement, () => void>()

/**
 * Makes a text input suggest what the server knows for the text typed. `url` ends where that text goes. A choice
 * fills the input, which then raises the event "suggestion" with the chosen item as JSON text. In a screen, `SuggestField`
 * does all of this.
 */
export function typeInput(url: string, idInput: string, token: string) {
  const input = document.getElementById(idInput)
  if (!(input instanceof HTMLInputElement)) return
  bound.get(input)?.()

  const place = document.createElement('div')
  input.after(place)
  const list = createApp(SuggestionList, { input, url, token })
  list.mount(place)
  bound.set(input, () => {
    list.unmount()
    place.remove()
  })
}
