import { type FunctionalComponent, h, render } from 'vue'
import type { EntradaRec } from '../../records/people/home.ts'
import { entries } from './entries.ts'

/** An icon as SVG, as the server sends it. */
export function drawn(icon: FunctionalComponent) {
  const place = document.createElement('div')
  render(h(icon), place)
  return place.innerHTML
}

/** What neither server nor app has a name for doesn't show. */
export const named = (services: EntradaRec[]) =>
  services.flatMap(service => {
    const entry = entries.find(({ screen }) => screen === service.Autoatendimento.NomeTela)
    if (service.Nome) return service
    return entry ? { ...service, Nome: entry.label, Grupo: entry.group, Icone: drawn(entry.icon) } : []
  })
