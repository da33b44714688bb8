import { impossible } from './collector.ts'

/** What every field takes. All other attributes and listeners reach its native element. */
export interface FieldProps {
  label: string
  hint?: string
  error?: string
}

/** What a field offers for choice: any values, with functions that tell what each one stands for and is called. */
export interface Choices<Option, Value> {
  options: readonly Option[]
  /** By default the option itself. */
  valueFrom?: (option: Option) => Value
  /** By default the option as text. */
  labelFrom?: (option: Option) => string
}

export interface Choice<Value> {
  value: Value
  label: string
}

/** A choice from before, which isn't offered any more and doesn't show, is none: no form goes on with it. */
export const mustBeOffered = (isOffered: () => boolean, chosen: () => unknown) =>
  impossible.useContribution(() => Boolean(chosen()) && !isOffered())

export const choicesOf = <Option, Value>({ options, valueFrom, labelFrom }: Choices<Option, Value>) =>
  options.map(
    (option): Choice<Value> => ({
      value: valueFrom ? valueFrom(option) : (option as unknown as Value),
      label: labelFrom ? labelFrom(option) : String(option),
    }),
  )
