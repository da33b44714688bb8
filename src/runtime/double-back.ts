import { isNavigationFailure, NavigationFailureType } from 'vue-router'
import { position, router, steps } from './navigation.ts'

// After a step that a screen has not allowed, the router leads the history back to it. Whoever steps back once more meanwhile
// would be led out of the screen unasked: their step counts once the history is as it was.

/** Where the present screen stands in the history. */
let stands = position()
let returns = false
let further = false
let rest: ReturnType<typeof setTimeout> | undefined
/** Leads there once nothing more comes: of two steps that cancel each other out, the browser may tell nothing. */
function settle() {
  clearTimeout(rest)
  if (returns) rest = setTimeout(() => history.go(stands - position()), 200)
}
router.afterEach((to, _from, failure) => {
  if (!failure) stands = position()
  returns = isNavigationFailure(failure, NavigationFailureType.aborted) && position() !== stands
  // Where the way there was looked for first, as after a reload, the router leaves the history as it is.
  if (returns && to.redirectedFrom) router.options.history.go(stands - position(), false)
  settle()
})
steps.hear = step => {
  if (!returns) return
  returns = position() !== stands
  settle()
  if (returns) {
    step.stopImmediatePropagation()
    further = true
  } else if (further) {
    further = false
    setTimeout(() => history.back())
  }
}
