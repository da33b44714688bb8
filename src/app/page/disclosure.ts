import './disclosure.css'

/** Shows a cut description whole, or cuts it again, and has its link say what the next tap does. */
export function ToggleHideShowContentFromLink(DescricaoId: string, LinkTextId: string, LinkIconId: string) {
  const [description, text, icon] = [DescricaoId, LinkTextId, LinkIconId].map(id =>
    document.getElementById(id),
  )
  if (!description) return
  const whole = description.classList.contains('hideContent')
  description.classList.toggle('hideContent', !whole)
  description.classList.toggle('showContent', whole)
  icon?.style.setProperty('rotate', whole ? '180deg' : '0deg')
  if (!text) return
  text.textContent = whole ? 'Ver menos' : 'Ver mais'
  text.closest('a, button')?.setAttribute('aria-expanded', String(whole))
}
