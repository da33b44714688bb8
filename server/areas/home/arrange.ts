/**
 * What stands on a person's home after they changed what they see of it under one link. What only another link shows keeps
 * its place.
 */
export function arrange(before: string[], visible: string[], chosen: string[]) {
  const waiting = [...chosen]
  const after = before.flatMap(name => (visible.includes(name) ? waiting.splice(0, 1) : [name]))
  return [...after, ...waiting]
}
