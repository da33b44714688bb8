import { Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { cors } from 'hono/cors'
import { settings } from '../../src/app/settings.ts'
import {
  type Action,
  byApp,
  type Inputs,
  NOT_PERMITTED,
  type Operation,
  type Outputs,
  type Page,
  REFUSED,
  reasonOf,
  successOf,
} from '../../src/runtime/contract.ts'
import type { Fields } from '../../src/runtime/record.ts'
import type { Link, Person } from '../people/people.ts'
import { now } from './clock.ts'
import { type Trouble, troubleFor } from './control.ts'
import { isMissing, leaveOut, linkNamed } from './real.ts'
import { deviceName, personOf, type Session, sessionOf } from './sessions.ts'

export const app = new Hono()
/** The app on a phone has an address of its own there. It remembers for a day that it may call, or each call would cost two journeys. */
const fromPhone = cors({
  origin: ['https://localhost', 'capacitor://localhost'],
  allowMethods: ['GET', 'POST'],
  allowHeaders: ['authorization', 'content-type', 'x-installation', 'x-version'],
  exposeHeaders: ['x-operation', 'date'],
  maxAge: 86_400,
})
// A phone has the app's files. Browsers would keep a copy of each for every way of asking, and load it as often.
app.use((context, next) => (context.req.path.startsWith('/assets/') ? next() : fromPhone(context, next)))
/** Pages of other addresses, which any browser may have open, don't tell the server what to do. */
app.post('/local/*', (context, next) =>
  ['same-site', 'cross-site'].includes(context.req.header('sec-fetch-site') ?? '')
    ? context.json({}, 403)
    : next(),
)
/** Room for the largest file, which travels as Base64, and the form around it. */
const maxSize = settings.attachmentMegabytes * 1.5 * 1024 * 1024
app.use(
  bodyLimit({
    maxSize,
    onError: ({ json }) =>
      json(
        { name: 'TooLarge', message: 'O que você enviou é grande demais. Tente com um arquivo menor.' },
        413,
      ),
  }),
)

/** No form has a list this long. Many rules compare each entry with all others, and meanwhile nobody else is answered. */
const MOST_ENTRIES = 2000
const hasEndlessList = (json: unknown): boolean =>
  typeof json === 'object' &&
  json !== null &&
  ((Array.isArray(json) && json.length > MOST_ENTRIES) || Object.values(json).some(hasEndlessList))

/** Who calls, as the session tells it; what the app says of itself is in `variables` and proves nothing. */
export interface Caller {
  person: Person
  /** The employment link in use; an external user has none. */
  link: Link | undefined
  session: Session & { id: number }
  installation: string
  /** The page from which the call came. */
  referrer: string
  /** This server's own address, as the app reached it. */
  origin: string
  variables: Record<string, unknown>
}

/** A refusal with a text for the person: it travels as data, with the success flag off, where the reply has room for it. */
class Refusal extends Error {
  override name = REFUSED
}
export const refuse = (text: string): never => {
  throw new Refusal(text)
}
/** Refuses whomever a screen is not for: the app need not let them try again. */
export const turnAway = (text: string): never => {
  throw Object.assign(new Refusal(text), { name: NOT_PERMITTED })
}
/** A fault with a name that the app may treat in its own way. */
export class ServerFault extends Error {
  readonly status: 400 | 500
  constructor(message: string, name = 'ServerFault', status: 400 | 500 = 500) {
    super(message)
    this.name = name
    this.status = status
  }
}
/** The app never calls so: the body is no JSON, or a value is of another type than the contract says. */
const misread = (): never => {
  throw new ServerFault('O serviço não entendeu o que recebeu.', 'Misread', 400)
}
function inputsOf<O extends Operation>(operation: O, json: unknown) {
  try {
    return operation.inputs.read(json as never) as Inputs<O>
  } catch {
    return misread()
  }
}

const linkOf = (person?: Person, registration?: string) =>
  person?.links.find(link => link.registration === registration)

/** What time alone brings about: it has happened before anything is answered. */
const due: ((person: Person) => unknown)[] = []
export const whenDue = (run: (person: Person) => unknown) => due.push(run)

/** Decides whether a caller may use a screen's operations, and refuses where not. */
let admit: (screen: string, caller: Caller) => void = () => {}
export const admitBy = (check: typeof admit) => {
  admit = check
}

type Handler<O extends Operation, C> = (
  inputs: Inputs<O>,
  caller: C,
) => Partial<Outputs<O>> | Promise<Partial<Outputs<O>>> | undefined
const address = (operation: Operation) => `/${operation.address}`
const answered = new Map<string, Operation>()
export const operations = () => [...answered.values()]

function route<O extends Operation>(operation: O, handler: Handler<O, Caller>, needsSession: boolean) {
  if (answered.has(operation.address)) throw new Error(`Answered twice: ${operation.address}`)
  answered.set(operation.address, operation)
  const fields = operation.outputs.fields
  const flag = successOf(Object.keys(fields))
  const reason = reasonOf(Object.keys(fields))

  app.post(address(operation), async context => {
    const fail = (status: 400 | 401 | 409 | 500, name: string, message: string) =>
      context.json({ name, message }, status)
    // The app goes by this server's clock.
    context.header('date', now().toUTCString())
    if (isMissing(operation)) return fail(500, 'OperationNotFound', 'Ocorreu um erro inesperado.')
    // By this the app knows that the server has what its contract marks as `added`.
    context.header('x-operation', operation.name)
    const version = context.req.header('x-version')
    if (version && version !== operation.version)
      return fail(409, 'IncompatibleProducer', 'Incompatibilidade entre módulos.')

    const session = sessionOf(context.req.header('authorization')?.replace('Bearer ', '') ?? '')
    const person = session && personOf(session)
    if (needsSession && !person) return fail(401, 'NotRegistered', 'Sua sessão terminou. Entre novamente.')

    try {
      const body = (await context.req.json().catch(misread)) ?? misread()
      if (hasEndlessList(body)) throw new ServerFault('O que você enviou tem itens demais.', 'TooLarge')
      if (person) for (const run of due) run(person)
      const trouble: Trouble | undefined = await troubleFor(operation)
      if (trouble?.mode === 'fail') throw new ServerFault(trouble.text)
      const caller = {
        person,
        session,
        link: linkOf(person, linkNamed(operation, body)) ?? linkOf(person, session?.registration),
        installation: deviceName(context.req.header('x-installation') ?? ''),
        referrer: context.req.header('referer') ?? '',
        origin: new URL(context.req.url).origin,
        variables: body.variables ?? {},
      } as Caller
      let outputs: Partial<Outputs<O>> = {}
      let turnedAway = {}
      try {
        if (trouble?.mode === 'refuse') refuse(trouble.text)
        // A shared operation is called at the address of the screen that needs it.
        if (needsSession) admit(context.req.path.split('/').at(-2)!, caller)
        outputs = {
          ...(flag && { [flag]: true }),
          ...(await handler(inputsOf(operation, body.inputs), caller)),
        } as never
      } catch (thrown) {
        if (!(thrown instanceof Refusal) || !(flag || reason)) throw thrown
        outputs = { ...(flag && { [flag]: false }), ...(reason && { [reason]: thrown.message }) } as never
        const { name, message } = thrown
        if (name === NOT_PERMITTED) turnedAway = { name, message }
      }
      const told = operation.outputs.write(operation.outputs(outputs)) as Record<string, unknown>
      return context.json({ outputs: leaveOut(operation, told), ...turnedAway })
    } catch (thrown) {
      const fault = thrown as Error
      const known = fault instanceof ServerFault || fault instanceof Refusal
      if (!known) console.error(operation.address, fault)
      return fail(
        fault instanceof ServerFault ? fault.status : 500,
        known ? fault.name : 'ServerFault',
        known ? fault.message : 'O serviço não conseguiu atender agora.',
      )
    }
  })
}

/**
 * Answers one operation for whoever is signed in. Outputs that the handler leaves out travel at their defaults, and the
 * success flag is on unless it says otherwise or refuses.
 */
export const answer = <O extends Operation>(operation: O, handler: Handler<O, Caller>) =>
  route(operation, handler, true)

/** Answers an operation that needs no session; there may be one all the same. */
export const answerAnyone = <O extends Operation>(operation: O, handler: Handler<O, Partial<Caller>>) =>
  route(operation, handler as never, false)

/** The part of a query's rows that was asked for. */
export const page = <T>(rows: T[], { startIndex, maxRecords }: Inputs<Operation<typeof Page>>) => ({
  List: rows.slice(startIndex, startIndex + maxRecords),
})

/** A shared server action is called at any screen's address and at the app's own. */
const everywhere =
  (answerOne: typeof answer) =>
  <I extends Fields, O extends Fields>(action: Action<I, O>, handler: Handler<Operation<I, O>, Caller>) => {
    const operation = byApp(action)
    const anywhere = operation.address.replace('Action', ':flow/:unit/Action')
    answerOne(operation, handler)
    answerOne({ ...operation, version: operation.version, address: anywhere }, handler)
  }
export const answerAction = everywhere(answer)
export const answerActionForAnyone = everywhere(answerAnyone as typeof answer)
