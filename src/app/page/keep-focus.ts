import { type Ref, watch } from 'vue'

/**
 * Where a change takes the button that had the focus away, the first control of this place gets it. What comes with the page
 * itself has taken nothing from anybody.
 */
export const keepFocusIn = (place: Readonly<Ref<HTMLElement | null>>, changes: () => unknown) =>
  watch(changes, () =>
    setTimeout(() => {
      if (document.activeElement === document.body && navigator.userActivation?.hasBeenActive !== false)
        place.value?.querySelector<HTMLElement>('button, input, select')?.focus()
    }),
  )
