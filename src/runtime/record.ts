/** How one kind of value starts, and how it travels as JSON. */
export interface Type<T> {
  /** Tells the types of one contract apart; versions of operations derive from it. */
  form(): string
  empty(): T
  read(json: unknown): T
  write(value: T): unknown
}
export type Value<T> = T extends Type<infer V> ? V : never

export type Fields = Record<string, any>
export type FieldsValue<F extends Fields> = { -readonly [K in keyof F]: Value<F[K]> }

/** Called with some of its fields, a record type makes a record; the others start at their type's empty value. */
export interface RecordType<F extends Fields> extends Type<FieldsValue<F>> {
  (values?: Partial<FieldsValue<F>>): FieldsValue<F>
  readonly fields: F
}

const basic = <T>(
  form: string,
  empty: T,
  read: (json: unknown) => T,
  write: (value: T) => unknown = v => v,
) =>
  ({
    form: () => form,
    empty: () => empty,
    read: json => (json == null || json === '' ? empty : read(json)),
    write,
  }) as Type<T>

const whole = (json: unknown) => {
  const number = Number(json)
  if (!Number.isSafeInteger(number)) throw new TypeError(`Not a whole number: ${json}`)
  return number
}

export const Text = basic('text', '', String)
export const Bool = basic('boolean', false, json => json === true || json === 'true' || json === 'True')
export const Integer = basic('integer', 0, whole)
export const LongInteger = basic('long', 0, whole)
/** The key of another table's row; 0 refers to no row. */
export const Reference = basic('reference', 0, whole, key => key || null)
export const Decimal = basic('decimal', 0, decimal, value => value.toLocaleString('en', plain))
const plain = { useGrouping: false, maximumFractionDigits: 20 } as const
function decimal(json: unknown) {
  const number = Number(json)
  if (!Number.isFinite(number)) throw new TypeError(`Not a number: ${json}`)
  return number
}

/**
 * Dates and times are ISO text of the wall clock ("2027-01-31", "2027-01-31T08:30:00", "08:30:00"), so that they
 * compare as text and fit the date fields of a page. The empty text is the null date, which travels as its own date; a day
 * that no calendar has is none either. Some replies write a day as people do ("31/01/2027").
 */
const NULL_DATE = '1900-01-01'
/** An address may name a 31st of February; JavaScript would go on to March. */
function isDay(iso: string) {
  const at = Date.parse(iso.slice(0, 10))
  return !Number.isNaN(at) && new Date(at).toISOString().startsWith(iso.slice(0, 10))
}
const asIso = (json: unknown) =>
  String(json)
    .replace(/^(\d\d)\/(\d\d)\/(\d{4})/, '$3-$2-$1')
    .replace(' ', 'T')
const moment = (form: string, length: [number, number], nothing: string) =>
  basic(
    form,
    '',
    json => (asIso(json).startsWith(nothing) || !isDay(asIso(json)) ? '' : asIso(json).slice(...length)),
    value => value || nothing,
  )
export const DateOnly = moment('date', [0, 10], NULL_DATE)
export const DateTime = moment('datetime', [0, 19], `${NULL_DATE}T00:00:00`)
export const Time = basic(
  'time',
  '',
  json => String(json).replace(/^.*T/, '').slice(0, 8),
  v => v || '00:00:00',
)
/** This moment on the device's clock, or another one. */
export function now(at = Date.now()) {
  const date = new Date(at)
  return new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 19)
}

/** A file's content, as Base64 text. */
export const Binary = basic('binary', '', String)
/** What the app only passes on: its JSON, untouched. */
export const Passed: Type<unknown> = {
  form: () => 'any',
  empty: () => null,
  read: json => json ?? null,
  write: value => value,
}

// The mark below lets a page leave out the declarations that it doesn't use.

/** The same type with another start. */
/* @__NO_SIDE_EFFECTS__ */
export const starting = <T>(type: Type<T>, value: T): Type<T> => ({
  ...type,
  empty: () => value,
  read: json => (json == null ? value : type.read(json)),
  // What says nothing by nature stays unsaid.
  write: now => (now === undefined ? now : type.write(now)),
})

/** True unless the server says otherwise. */
export const Yes = /* @__PURE__ */ starting(Bool, true)
/** Where nothing is said, the app looks for itself. */
export const Unsaid = /* @__PURE__ */ starting<boolean | undefined>(
  Bool as Type<boolean | undefined>,
  undefined,
)

/* @__NO_SIDE_EFFECTS__ */
export const list = <T>(item: Type<T>): Type<T[]> => ({
  form: () => `[${item.form()}]`,
  empty: () => [],
  read: json => (Array.isArray(json) ? json.map(each => item.read(each)) : []),
  write: value => value.map(each => item.write(each)),
})

const lowerFirst = (name: string) => name.charAt(0).toLowerCase() + name.slice(1)
type JsonNames<F> = { [K in keyof F]?: string }

/** Under this name a record holds what came with it beyond what it declares: that goes back as it came, also from a copy. */
export const OTHERS = '_others'
type WithOthers = { [OTHERS]?: Record<string, unknown> }

function declare<F extends Fields>(fields: F, jsonName: (field: string) => string): RecordType<F> {
  const names = Object.keys(fields)
  const each = (value: (field: string, type: Type<any>) => unknown, name = (field: string) => field): any => {
    const result: Record<string, unknown> = {}
    for (const field of names) result[name(field)] = value(field, fields[field])
    return result
  }
  const make = (values: Partial<FieldsValue<F>> & WithOthers = {}) => ({
    ...each((field, type) => values[field] ?? type.empty()),
    ...(values[OTHERS] && { [OTHERS]: values[OTHERS] }),
  })
  let describing = false
  return Object.assign(make, {
    fields,
    form() {
      if (describing) return '{…}'
      describing = true
      const form = names.map(field => `${jsonName(field)}:${fields[field].form()}`).join()
      describing = false
      return `{${form}}`
    },
    empty: () => make(),
    read(json: Record<string, unknown> | null) {
      const others = { ...json }
      const value = each((field, type) => {
        const name = jsonName(field)
        delete others[name]
        return type.read(json?.[name])
      })
      return Object.keys(others).length ? { ...value, [OTHERS]: others } : value
    },
    write: (value: FieldsValue<F> & WithOthers) => ({
      ...value[OTHERS],
      ...each((field, type) => type.write(value[field]), jsonName),
    }),
  }) as unknown as RecordType<F>
}

/**
 * Declares a record that is exchanged with the server. A field travels under its own name with a lower-case first
 * letter unless `names` says otherwise. Records that refer to each other do so in getters:
 * `record({ Nome: Text, get Filhos() { return list(Pessoa) } })`.
 */
/* @__NO_SIDE_EFFECTS__ */
export const record = <F extends Fields>(fields: F, names: JsonNames<F> = {}) =>
  declare(fields, field => names[field] ?? lowerFirst(field))

/** Declares a record whose fields travel under their own names: compounds, rows of the device's tables, inputs and outputs. */
/* @__NO_SIDE_EFFECTS__ */
export const exact = <F extends Fields>(fields: F, names: JsonNames<F> = {}) =>
  declare(fields, field => names[field] ?? field)

/** A record's JSON text, as it waits in a client variable or travels to another screen. */
export const toJson = <T>(type: Type<T>, value: T) => JSON.stringify(type.write(value))
export const fromJson = <T>(type: Type<T>, json: string) => type.read(json ? JSON.parse(json) : null)
