/** What an iPhone's own text measures where nobody has changed it. */
const USUAL = 17

/** An iPhone tells how large its owner wants text only by the font that is named for it. Android enlarges pages by itself. */
function follow() {
  const sample = document.createElement('span')
  sample.style.font = '-apple-system-body'
  document.body.append(sample)
  const size = sample.style.font && Number.parseFloat(getComputedStyle(sample).fontSize)
  sample.remove()
  // Beyond twice the size words no longer fit.
  if (size) document.documentElement.style.fontSize = `${Math.min(2, Math.max(1, size / USUAL)) * 100}%`
}
follow()
// Back from the phone's settings.
document.addEventListener('visibilitychange', () => document.hidden || follow())

export {}
