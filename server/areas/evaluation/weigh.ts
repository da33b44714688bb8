/**
 * The weighted mean of what has a value, and what each line adds to it: both to two decimals, so that the lines that
 * people read add up to the total that they read.
 */
export function weigh(lines: { value: number | undefined; weight: number }[]) {
  const weight = lines.reduce((sum, line) => sum + (line.value === undefined ? 0 : line.weight), 0)
  if (!weight) return { total: undefined, shares: lines.map(() => undefined) }
  const exact = lines.map(({ value, weight: own }) => ((value ?? 0) * own * 100) / weight)
  const total = Math.round(Number(exact.reduce((sum, share) => sum + share, 0).toFixed(6)))
  const cents = exact.map(share => Math.floor(Number(share.toFixed(6))))
  // What rounding has left over goes to those who lost most by it.
  const losses = exact.map((share, at) => ({ at, lost: share - cents[at]! })).sort((a, b) => b.lost - a.lost)
  const left = total - cents.reduce((sum, share) => sum + share, 0)
  for (const { at } of losses.slice(0, left)) cents[at]!++
  return {
    total: total / 100,
    shares: cents.map((share, at) => (lines[at]!.value === undefined ? undefined : share / 100)),
  }
}
