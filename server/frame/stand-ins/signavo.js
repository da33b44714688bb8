// Stands in for the sign-language service: a panel that shows where the interpreter would stand.
globalThis.Signavo = {
  Widget: class {
    constructor(service) {
      const root = document.querySelector('#librasPravex .signavo')
      const button = Object.assign(document.createElement('button'), {
        type: 'button',
        textContent: 'Libras',
      })
      const panel = Object.assign(document.createElement('p'), {
        textContent: 'Toque em um texto para vê-lo em Libras. (Serviço de demonstração)',
        hidden: true,
      })
      root.dataset.service = service
      root.style.cssText =
        'position: fixed; right: 0; top: 45%; z-index: 7; display: flex; color: #fff; background: #0b5c9e; border-radius: 12px 0 0 12px'
      button.style.cssText = 'width: 64px; height: 48px; text-align: center; font-weight: 600'
      panel.style.cssText = 'width: 200px; padding: 12px'
      button.onclick = () => {
        panel.hidden = !panel.hidden
      }
      root.querySelector('.access-button').append(button)
      root.querySelector('.plugin-top-wrapper').append(panel)
    }
  },
}
