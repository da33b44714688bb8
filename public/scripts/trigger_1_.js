// Puts the chat bot inside a page: a floating avatar opens its conversation in a frame.
// <script src="/scripts/trigger_1_.js" data-address="https://…" data-init-open="true" data-avatar-image="data:…"></script>
;(() => {
  const { address, initOpen, avatarImage } = document.currentScript.dataset
  const [DEFAULT_IFRAME_WIDTH, DEFAULT_IFRAME_HEIGHT] = ['380px', 'min(600px, calc(100vh - 131px))']
  const [MOBILE_IFRAME_WIDTH, MOBILE_IFRAME_HEIGHT] = ['100%', '100%']
  const isMobile = () => matchMedia('(max-width: 600px)').matches

  /** The page's own query, for the bot. Values stay as people read them, but for the signs that would end them. */
  const getQueryStringParameters = () => {
    const written = text => text.replace(/[&#%+]/g, encodeURIComponent)
    return [...new URLSearchParams(location.search)]
      .map(([key, value]) => `${written(key).replaceAll('=', '%3D')}=${written(value)}&`)
      .join('')
  }

  const getIframeCss = () => `
    position: fixed; z-index: 2147483647; border: 0; overflow: hidden; background: #fff;
    box-shadow: 0 0 9px 0 rgb(0 0 0 / 0.15);
    ${
      isMobile()
        ? `border-radius: 0; right: 0; bottom: 0; width: ${MOBILE_IFRAME_WIDTH}; height: ${MOBILE_IFRAME_HEIGHT}`
        : `border-radius: 20px; right: 30px; bottom: 101px; width: ${DEFAULT_IFRAME_WIDTH}; height: ${DEFAULT_IFRAME_HEIGHT}`
    }`
  const button = (label, css) => {
    const element = Object.assign(document.createElement('button'), { type: 'button', ariaLabel: label })
    element.style.cssText = `
      position: fixed; z-index: 2147483647; padding: 0; border: 0; border-radius: 50%; cursor: pointer;
      font: 700 1.25rem system-ui, sans-serif; color: #fff; background: #213668; ${css}`
    return element
  }

  addEventListener('load', () => {
    const container = document.createElement('div')
    const shadow = container.attachShadow({ mode: 'closed' })
    const trigger = button('Atendimento virtual', 'right: 30px; bottom: 30px; width: 56px; height: 56px')
    const close = button('Fechar o atendimento', 'right: 8px; top: 8px; width: 48px; height: 48px')
    close.textContent = '✕'
    const frame = Object.assign(document.createElement('iframe'), { title: 'Atendimento virtual' })
    let state = 'CLOSED'

    /** A phone's frame fills the screen, and is closed by a button of its own. */
    const show = next => {
      state = next
      const open = state === 'OPEN'
      if (open && !frame.isConnected) {
        frame.src = `${address}${address.includes('?') ? '&' : '?'}${getQueryStringParameters()}`
        shadow.prepend(frame)
      }
      frame.style.cssText = open ? getIframeCss() : 'display: none'
      trigger.hidden = open && isMobile()
      close.hidden = !trigger.hidden
      trigger.ariaExpanded = open
      trigger.textContent = open ? '✕' : avatarImage ? '' : '?'
      trigger.style.backgroundImage = avatarImage && !open ? `url("${avatarImage}")` : 'none'
      trigger.style.backgroundSize = 'cover'
    }
    trigger.onclick = () => show(state === 'OPEN' ? 'CLOSED' : 'OPEN')
    close.onclick = () => show('CLOSED')
    addEventListener('resize', () => show(state))
    shadow.append(trigger, close)
    document.body.append(container)
    show(initOpen ? 'OPEN' : 'CLOSED')
  })
})()
