/** Takes a screen off, or puts it after another; after none, it stands first. */
export function place(shown: string[], name: string, after?: string) {
  const others = shown.filter(other => other !== name)
  if (after === undefined) return others
  const at = after ? others.indexOf(after) + 1 || others.length : 0
  return [...others.slice(0, at), name, ...others.slice(at)]
}

/**
 * What stands on a person's home after they changed what they see of it under one link. What only another link shows keeps
 * its place.
 */
export function arrange(before: string[], visible: string[], chosen: string[]) {
  const waiting = [...chosen]
  const after = before.flatMap(name => (visible.includes(name) ? waiting.splice(0, 1) : [name]))
  return [...after, ...waiting]
}
