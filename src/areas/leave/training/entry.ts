import { onScopeDispose, watch } from 'vue'
import { client } from '../../../app/client.ts'
import type { requestFields } from '../../../app/filing/fields.ts'
import type { Row, Rows } from '../../../app/filing/rows.ts'
import { useTyped } from '../../../app/page/typed.ts'
import { subject } from '../../../runtime/navigation.ts'

/** New ones from which the person went back: who opens the editor again finds what they typed. */
const left = new Map<string, object>()

/**
 * One course or activity while it is edited. It is a copy, which survives a reload: the plan has it only once it is saved, and
 * going back leaves the one in the plan as it was.
 */
export function useEntry<K extends string>(
  passo: ReturnType<typeof requestFields>,
  things: Rows<K>,
  Index: string,
) {
  const at = Math.max(0, (Number(Index) || 1) - 1)
  const lista = passo.rows(things)
  const empty = Object.fromEntries(Object.keys(things.columns).map(name => [name, ''])) as Row<K>
  const key = `${things.name}.${subject()}.${Index}`
  const own = `${client.UserGrMatricula}.${key}`
  const { typed, sent } = useTyped(key, { entry: left.get(own) ?? empty, isKnown: false })
  let isSaved = false
  onScopeDispose(() => {
    if (typed.isKnown || isSaved) left.delete(own)
    else left.set(own, typed.entry)
    sent()
  })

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
      isSaved = true
      lista.value[Math.min(at, lista.value.length)] = { ...(typed.entry as Row<K>) }
    },
  }
}
