// Stands in for the captcha service's script: a box to tick, whose answer the server accepts once.
const widgets = []

globalThis.captcha = {
  render(element, { sitekey }) {
    const label = document.createElement('label')
    const box = Object.assign(document.createElement('input'), { type: 'checkbox' })
    label.style.cssText =
      'display: inline-flex; align-items: center; gap: 12px; min-height: 64px; padding: 0 20px; border: 1.5px solid; border-radius: 12px; font-weight: 600'
    box.style.cssText = 'width: 24px; height: 24px'
    label.append(box, 'Não sou um robô')
    element.append(label)

    const widget = { box, response: '' }
    box.onchange = async () => {
      widget.response = ''
      if (!box.checked) return
      box.disabled = true
      try {
        const reply = await fetch('/local/captcha', { method: 'POST', body: JSON.stringify({ sitekey }) })
        widget.response = (await reply.json()).response
      } catch {}
      box.disabled = false
      box.checked = Boolean(widget.response)
    }
    return widgets.push(widget) - 1
  },
  reset(id) {
    Object.assign(widgets[id], { response: '' }).box.checked = false
  },
  getResponse: id => widgets[id].response,
}
