// Tells whoever runs the app's real server what this project has added to it: operations, inputs and outputs.
// npm run operations [-- part of an address]
import type { Operation } from '../src/runtime/contract.ts'
import { exact, type Fields } from '../src/runtime/record.ts'
import { HELD } from './filing/store.ts'
import { entriesFor } from './frame/permissions.ts'
import { loadAreas } from './local.ts'
import { addedInputs, isExtra, isOwn, nameOf } from './real-operations.ts'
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

const title = (text: string) => console.log(`\n\n${text}\n${'='.repeat(text.length)}`)

await loadAreas()
const asked = operations().filter(({ address }) => address.includes(process.argv[2] ?? ''))
const own = asked.filter(isOwn)
/** Shared ones are called by the app itself and at the screens' addresses. */
const byName = Map.groupBy(own, nameOf)

console.log(`Each is a POST of { "inputs": … }, answered by { "outputs": … }; "variables" go along where a screen loads. A reply may leave
out what is empty, and refuses by the text of its message. Dates are "2027-01-31", and "1900-01-01" is none; a decimal travels
as text, a file as Base64. Without the header "x-operation" the app takes a reply to what it can do without as none, if it is
JSON. A 401 leads whoever has a session to the sign-in; a 502, 503 or 504 is no answer. What somebody does counts for the registration
in use: loads name it in their variables (UserGrMatricula), and all else among the inputs (GrMatricula).

A load at a step of a request finds what is being filled in among its variables: JsonRequerimento is the JSON of
{ Requerimento: { requerimentoGravarRestDTO: … }, Anexos: […] }. Instead of Requerimento it says
${Object.entries(HELD)
  .map(([screens, name]) => `  ${name} at ${screens}…`)
  .join('\n')}`)
for (const [text, isMeant] of [
  ['The app needs these', (each: (typeof own)[0]) => !isExtra(each)],
  ['The app does without these', isExtra],
] as const) {
  const meant = [...byName].filter(([, [first]]) => isMeant(first!)).sort(([a], [b]) => (a < b ? -1 : 1))
  if (meant.length) title(text)
  for (const [, called] of meant) {
    const { inputs, outputs } = called[0]!
    console.log(
      `\n${called.map(({ address }) => address.replace(':flow/:unit', '<Flow>/<Screen>')).join('\n')}`,
    )
    console.log(indented(`inputs ${outline(inputs.form())}\noutputs ${outline(outputs.form())}`))
  }
}

/** For whom a screen is, by the services that lead to it. */
const audienceOf = (screen: string) =>
  entriesFor(screen).map(({ label, kinds }) => `${label} (${kinds?.join(', ') ?? 'everybody'})`)
/** What has been added to operations that the real server has. */
function tellAdded(
  what: 'inputs' | 'outputs',
  text: string,
  isAdded: (each: Operation, name: string) => boolean,
) {
  const enriched = asked.flatMap(each => {
    const fields = Object.entries(each[what].fields as Fields).filter(([name]) => isAdded(each, name))
    return fields.length && !isOwn(each) ? { ...each, added: exact(Object.fromEntries(fields)) } : []
  })
  if (enriched.length) title(text)
  for (const { address, added } of enriched) {
    const audience = audienceOf(address.split('/').at(-2)!).join(', ')
    console.log(
      `\n${address}\n${indented(`for ${audience || 'everybody'}\n${what} ${outline(added.form())}`)}`,
    )
  }
}
tellAdded('inputs', 'Operations that the real server has must read these inputs, too', (each, name) =>
  Boolean(addedInputs.get(nameOf(each))?.includes(name)),
)
tellAdded(
  'outputs',
  'The app looks for these outputs in replies that the real server has',
  ({ outputs }, name) => Boolean(outputs.fields[name].own),
)

/** The form of a text that the app knows some words of has them all: "situacao:Regular|Pendente". */
const known = asked.flatMap(({ outputs }) => outputs.form().match(/\w+:[^:,{}[\]]+\|[^:,{}[\]]+/g) ?? [])
if (known.length) title('The app decides by these words in replies, in whatever case and accents they come')
for (const field of new Set(known)) console.log(`\n${field.replace(':', ': ').replaceAll('|', ', ')}`)

process.exit()
