import type { Screen } from '../../runtime/contract.ts'
import { back, linkTo, open, setSubject, subject } from '../../runtime/navigation.ts'
import { useDataAction } from '../../runtime/server.ts'
import { CarregarRequerimento } from './contract.ts'
import { useRequestStep } from './step.ts'

/** A wizard, declared once for all its steps. */
export interface Wizard {
  title: string
  kind: string
  start: Screen
  /** Each step's screen and name, in their order. */
  steps: (readonly [Screen, string])[]
}

/**
 * The request in hand at one of the wizard's steps, and what `WizardNavigation` needs to know: `v-bind="frame"`. Each step's
 * address names the request, so that Back, a reload and a way through another wizard find it again.
 */
export function useWizardStep(
  { title, kind, start, steps }: Wizard,
  screen: Screen,
  given?: number | string,
) {
  const at = steps.findIndex(([each]) => each === screen)
  const code = Number(given) || subject()
  const request = useRequestStep(screen, { kind, code, start: at && !code ? start : undefined })
  const load = useDataAction(screen.uses(CarregarRequerimento), {
    inputs: () => ({ CodigoRequerimento: code }),
    start: code > 0,
    after: draft => request.resume(draft, draft.Estado),
  })
  const [next] = steps[at + 1] ?? []
  return {
    passo: request,
    frame: {
      title,
      steps: steps.map(([, name]) => name),
      step: at + 1,
      request,
      load,
      onBack: () => back(linkTo(steps[at - 1]?.[0] ?? start)),
      onNext:
        next &&
        (async () => {
          await request.save()
          setSubject(request.code)
          await open(next, {}, { subject: request.code })
        }),
    },
  }
}
