import { computed, onScopeDispose, shallowReactive, shallowRef, watch } from 'vue'
import { getVinculos, type TextVinculoLocalRecord } from '../../records/local/links.ts'
import { transition } from '../../runtime/navigation.ts'
import { choosesLink } from '../../runtime/variables.ts'
import { client } from '../client.ts'
import { shown } from '../page/lazy.ts'

/** The registration in use. All that depends on it changes with it, in one step. */
export const currentLink = computed(() => client.UserGrMatricula)

export const beginnings = shallowRef(0)
/**
 * Has the present screen begin anew, where another link comes into use or another team into view: nothing that it held is
 * left to stand under the new name.
 */
export const beginAnew = () => {
  transition.value = 'None'
  beginnings.value++
}

/** The links to choose from, as last told; on the next screen they stand from the start, and nothing moves. */
export const knownLinks = shallowRef<TextVinculoLocalRecord[]>([])
watch(
  () => client.UserCPF,
  () => {
    knownLinks.value = []
  },
  { flush: 'sync' },
)

/** Whether the person has to be told which link counts. */
export const hasSeveral = computed(() => knownLinks.value.length > 1)

/** What changes the link comes before anybody has chosen one, so that their next tap doesn't overtake it. */
const use = () => import('./use.ts')
watch(
  hasSeveral,
  now =>
    now &&
    shown()
      .then(use)
      .catch(() => {}),
)

let missing: Promise<void> | undefined
/** Has the links to choose from known. Where the device has none, the server tells them. */
export async function loadLinks() {
  if (knownLinks.value.length) return
  const { UserGrMatricula } = client
  const stored = await getVinculos().catch(() => [])
  if (!UserGrMatricula || client.UserGrMatricula !== UserGrMatricula) return
  if (stored.some(({ VinculoLocal }) => VinculoLocal.GrMatricula === UserGrMatricula)) {
    knownLinks.value = stored
    return
  }
  missing ??= use()
    .then(({ AlterarVinculoAtual }) => AlterarVinculoAtual())
    .finally(() => {
      missing = undefined
    })
  await missing
}

/** The person's own choice: whatever they change meanwhile waits for it. */
export async function chooseLink(GrMatricula: string) {
  const choice = use().then(({ switchLink }) => switchLink(GrMatricula))
  choosesLink(choice)
  await choice
}

const fixing = shallowReactive(new Set<() => boolean>())
/** Whether something is open that belongs to the link in use, so that no other can be chosen. */
export const isFixed = computed(() => [...fixing].some(isFilledIn => isFilledIn()))
/** For a screen on which something is filled in for one link: from the start, or as soon as `isFilledIn` says so. */
export function fixLink(isFilledIn = () => true) {
  const own = () => isFilledIn()
  fixing.add(own)
  onScopeDispose(() => fixing.delete(own))
}
