import { computed, ref, type ShallowRef } from 'vue'
import { collector } from './collector.ts'

/** What a form waits for, and where it stands. */
export interface Need {
  /** What is to be done about it: "preencha". */
  todo: string
  label: string
  place: HTMLElement
  /** Has the place say so itself. */
  mark?(): void
}

/** Fields tell the form around them what it still needs of them. */
export const needs = collector<Need>()

/** A field's part in that. Answers what is wrong with it: also that it is needed, once somebody was led to it. */
export function useNeed(
  place: Readonly<ShallowRef<HTMLElement | null>>,
  field: () => { label: string; error?: string; todo?: string | false },
) {
  const isMarked = ref(false)
  const todo = computed(() => {
    const { label, error, todo } = field()
    // What is optional must still be whole once it is begun.
    const isNeeded = todo === 'complete' || !label.endsWith('(opcional)')
    return (isNeeded && todo) || (error && 'corrija')
  })
  needs.useContribution(
    () =>
      todo.value &&
      place.value && {
        todo: todo.value,
        label: field().label,
        place: place.value,
        mark: () => (isMarked.value = true),
      },
  )
  return computed(() => field().error || (isMarked.value && todo.value ? 'Falta isto para continuar.' : ''))
}

const formOf = (place: Element) => place.closest('dialog, form')

/** The one that people meet first. A window, or a form in the form, asks for its own. */
export const firstOf = (all: Need[] = [], form: Element | null = null) =>
  all
    .filter(({ place }) => formOf(place) === form)
    .sort(({ place }, other) =>
      place.compareDocumentPosition(other.place) & Node.DOCUMENT_POSITION_PRECEDING ? 1 : -1,
    )[0]

/** Opens what hides it, and takes the person there. */
export function leadTo({ place, mark }: Pick<Need, 'place' | 'mark'>) {
  // Where nothing is typed, a tap leaves no ring.
  if (mark) mark()
  else place.animate({ outline: ['3px solid var(--focus)', '3px solid transparent'] }, 2000)
  for (let hides = place.closest('details'); hides; hides = hides.parentElement!.closest('details'))
    hides.open = true
  const control = ':is(input, select, textarea, button):not(:disabled)'
  const field = place.matches(control) ? place : place.querySelector<HTMLElement>(control)
  field?.focus()
}

/** For a form outside a wizard: a press on its button asks whether something is missing. Then that is where the person is. */
export function useMissing() {
  const all = needs.useCollected()
  return ({ currentTarget }: Event) => {
    const first = firstOf(all.value, formOf(currentTarget as Element))
    if (first) leadTo(first)
    return Boolean(first)
  }
}
