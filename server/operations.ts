// Tells whoever runs the app's real server which operations this project has named itself, and what travels:
// npm run operations [-- part of an address]
import { loadAreas } from './local.ts'
import { isExtra, isOwn, nameOf } from './own-operations.ts'
import { operations } from './runtime/answer.ts'

/** "{Nome:text,Filhos:[{Nome:text}]}" as a list, one field a line. */
function outline(form: string) {
  let depth = 0
  const line = (end = '') => `\n${'  '.repeat(depth)}${end}`
  return form.replace('{}', '{nothing}').replace(/\{…\}|[{}:,]/g, mark => {
    if (mark === '{') depth++
    if (mark === '}') depth--
    return { '{': `{${line()}`, '}': line('}'), ',': line(), ':': ': ' }[mark] ?? mark
  })
}
const indented = (text: string) => text.replace(/^/gm, '  ')

await loadAreas()
const own = operations().filter(each => isOwn(each) && each.address.includes(process.argv[2] ?? ''))
/** Shared ones are called by the app itself and at the screens' addresses. */
const byName = Map.groupBy(own, nameOf)

console.log(`Each is a POST of { "inputs": … }, answered by { "outputs": … }; "variables" go along where a screen loads. A reply may leave
out what is empty, and refuses by the text of its message. Dates are "2027-01-31", and "1900-01-01" is none; a decimal travels
as text, a file as Base64. Without the header "x-operation" the app takes a reply to what it can do without as none, if it is
JSON. A 401 leads whoever has a session to the sign-in; a 502, 503 or 504 is no answer.`)
for (const [title, isMeant] of [
  ['The app needs these', (each: (typeof own)[0]) => !isExtra(each)],
  ['The app does without these', isExtra],
] as const) {
  const meant = [...byName].filter(([, [first]]) => isMeant(first!)).sort(([a], [b]) => (a < b ? -1 : 1))
  if (meant.length) console.log(`\n\n${title}\n${'='.repeat(title.length)}`)
  for (const [, called] of meant) {
    const { inputs, outputs } = called[0]!
    console.log(
      `\n${called.map(({ address }) => address.replace(':flow/:unit', '<Flow>/<Screen>')).join('\n')}`,
    )
    console.log(indented(`inputs ${outline(inputs.form())}\noutputs ${outline(outputs.form())}`))
  }
}
process.exit()
