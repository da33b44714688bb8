import { reactive, watch } from 'vue'
import { online } from '../../device/network.ts'
import type { Screen, ScreenInputs } from '../../runtime/contract.ts'
import { wordsOf } from '../../runtime/faults.ts'
import { back, backTo, open, passed } from '../../runtime/navigation.ts'
import { leaveOver, openerOf } from './leave.ts'
import type { Load, Step } from './wizard.ts'

interface Own extends Pick<Step, 'kept'> {
  load?: Load
  /** Where Back leads from the first step. */
  start: Screen
  /** What each step is told, where they work on one thing. */
  inputs?: object
  /** Puts away what was filled in, before the next step opens. */
  save?(): Promise<unknown>
  send?(): Promise<unknown>
}

/** One step of a wizard that files no request of the common kind, as the frame of all wizards takes it. */
export function stepOf(
  title: string,
  steps: readonly (readonly [Screen, string])[],
  screen: Screen,
  own: Own,
) {
  const at = steps.findIndex(([each]) => each === screen)
  const { start, inputs, save = async () => {}, send = async () => {} } = own
  return reactive({
    screen,
    title,
    steps: steps.map(([, name]) => name),
    step: at + 1,
    load: own.load,
    get kept() {
      return own.kept
    },
    code: 0,
    anexos: [],
    metadados: [],
    attaching: false,
    sent: 0,
    save,
    send,
    back() {
      if (!at) return back(start.path)
      const [before] = steps[at - 1]!
      // Whoever came by an address has no step behind them that knows what it works on.
      return backTo(before, passed().includes(before.path) ? {} : inputs)
    },
    quit: () =>
      leaveOver(
        steps.map(([each]) => each),
        start.path,
      ),
    async next(to = steps[at + 1]?.[0]) {
      await save()
      if (to) await open(to, inputs)
    },
  }) as Step
}

/** What a step needs before it shows, with its retry, which the network's return brings by itself. */
export function useOpening(open: () => Promise<unknown>) {
  const load = reactive({
    status: 'loading' as Load['status'],
    fetched: false,
    error: '',
    async refresh() {
      Object.assign(load, { status: 'loading', error: '' })
      try {
        await open()
        Object.assign(load, { status: 'done', fetched: true })
      } catch (fault) {
        Object.assign(load, { status: 'failed', error: wordsOf(fault) })
      }
    },
  })
  void load.refresh()
  watch(online, now => now && load.status === 'failed' && load.refresh())
  return load
}

/**
 * Leads over all steps to the screen where what was done shows. Back leads from there to where the first step was opened:
 * nobody goes through it once more.
 */
export async function leaveFor<S extends Screen>(
  steps: readonly (readonly [Screen, string])[],
  screen: S,
  inputs: Partial<ScreenInputs<S>> = {},
) {
  const path = openerOf(steps.map(([step]) => step))
  if (!path || passed().includes(screen.path)) return backTo(screen, inputs)
  await backTo({ path } as Screen)
  await open(screen, inputs)
}
