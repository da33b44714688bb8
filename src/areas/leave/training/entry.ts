import { onScopeDispose, watch } from 'vue'
import type { requestFields } from '../../../app/filing/fields.ts'
import type { Row, Rows } from '../../../app/filing/rows.ts'
import { useTyped } from '../../../app/page/typed.ts'
import { subject } from '../../../runtime/navigation.ts'

/**
 * One course or activity while it is edited. It is a copy, which survives a reload and goes with the screen: the plan has it
 * only once it is saved.
 */
export function useEntry<K extends string>(
  passo: ReturnType<typeof requestFields>,
  things: Rows<K>,
  Index: string,
) {
  const at = Math.max(0, Number(Index) - 1)
  const lista = passo.rows(things)
  const empty = Object.fromEntries(Object.keys(things.columns).map(name => [name, ''])) as Row<K>
  const { typed, sent } = useTyped(`${things.name}.${subject()}.${Index}`, { entry: empty, isKnown: false })
  onScopeDispose(sent)

  // Who opens the editor by its address has the request only later.
  watch(
    () => lista.value[at],
    saved => {
      if (saved && !typed.isKnown) Object.assign(typed, { entry: { ...saved }, isKnown: true })
    },
    { immediate: true },
  )
  return {
    typed: typed as { entry: Row<K> },
    save() {
      lista.value[Math.min(at, lista.value.length)] = { ...(typed.entry as Row<K>) }
    },
  }
}
