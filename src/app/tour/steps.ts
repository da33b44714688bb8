import type { InjectionKey } from 'vue'

/** One thing that a tour explains. */
export interface Step {
  /** Finds the element that it points at. Where the page has none, the tour leaves the step out. */
  target: string
  /** In place of that element, the one around it that this finds. */
  within?: string
  title: string
  text: string
  /** Brings the element onto the page first, such as by changing to its tab. */
  before?: () => unknown
}
export const elementOf = ({ target, within = '*' }: Step) =>
  document.querySelector(target)?.closest<HTMLElement>(within) ?? undefined

/** The steps within a tour announce themselves to it. */
export const STEPS: InjectionKey<Step[]> = Symbol('steps')
