import { type FunctionalComponent, h } from 'vue'

const drawn = new Map<string, FunctionalComponent>()

/**
 * An icon that came from the server as SVG. As a mask it takes the colour of the text around it, and nothing in it can
 * run.
 */
export function iconOf(svg: string) {
  const mask = `url("data:image/svg+xml,${encodeURIComponent(svg)}")`
  const style = { display: 'block', width: '24px', height: '24px', background: 'currentColor', mask }
  if (!drawn.has(svg)) drawn.set(svg, () => h('i', { style }))
  return drawn.get(svg)!
}
