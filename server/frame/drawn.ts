import { type FunctionalComponent, h } from 'vue'
import { renderToString } from 'vue/server-renderer'

/** An icon as SVG, which the app draws in the colour of the text around it. */
export const drawn = async (icon: FunctionalComponent) =>
  (await renderToString(h(icon))).replace(/ class="[^"]*"| aria-hidden="true"/g, '')
