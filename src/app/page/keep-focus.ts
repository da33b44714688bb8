import { type Ref, watch } from 'vue'

/** Where a change takes the button that had the focus away, the first control of this place gets it. */
export const keepFocusIn = (place: Readonly<Ref<HTMLElement | null>>, changes: () => unknown) =>
  watch(changes, () =>
    setTimeout(() => {
      if (document.activeElement === document.body)
        place.value?.querySelector<HTMLElement>('button, input, select')?.focus()
    }),
  )
