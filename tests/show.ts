import { createApp, h, reactive } from 'vue'
import { client } from '../src/app/client.ts'
import '../src/kit/kit.css'

/** Runs in the page: shows a component whose models are kept in `window.shown`. */
export async function show(file: string, properties: Record<string, unknown>, variables: object) {
  Object.assign(client, variables)
  const { default: component } = await import(/* @vite-ignore */ file)
  const shown = reactive(properties)
  Object.assign(globalThis, { shown })
  const models = Object.keys(properties).map(name => [
    `onUpdate:${name}`,
    (value: unknown) => {
      shown[name] = value
    },
  ])
  const app = createApp(() => h(component, { ...shown, ...Object.fromEntries(models) }))
  app.config.errorHandler = reportError
  Object.assign(globalThis, { leave: () => app.unmount() })
  app.mount('#app')
}
