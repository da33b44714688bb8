import {
  Bool,
  exact,
  type Fields,
  type FieldsValue,
  LongInteger,
  list,
  type RecordType,
  starting,
  Text,
  type Type,
} from './record.ts'
import { versionOf } from './version.ts'

/** The name of the fault with which the server turns away whomever a screen is not for. */
export const NOT_PERMITTED = 'NotPermitted'
/** The server said no, and why. */
export const REFUSED = 'Refused'

/** One operation of the server: where it is called, what goes in and what comes out. */
export interface Operation<In extends Fields = any, Out extends Fields = any> {
  /** The operation's own name, which is the same wherever it is called. */
  name: string
  address: string
  /** Tells the server which declaration the app was built with. */
  readonly version: string
  inputs: RecordType<In>
  outputs: RecordType<Out>
  /** The screen or block that loads by it: its inputs and the client variables go along. */
  loads?: { path: string; inputs: RecordType<any> }
  /** What takes the place of the reply where the server doesn't have the operation. */
  otherwise?(inputs: FieldsValue<In>): Partial<FieldsValue<Out>> | Promise<Partial<FieldsValue<Out>>>
  /** Finds what the reply has left out, and other operations tell. */
  complete?(
    outputs: FieldsValue<Out>,
    inputs: FieldsValue<In>,
  ): Partial<FieldsValue<Out>> | undefined | Promise<Partial<FieldsValue<Out>> | undefined>
}
/** What most replies begin with: whether the server did it, and otherwise why not. */
export const reply = { Sucesso: Bool, MensagemErro: Text }
/** Replies tell whether they refuse, and why, under many spellings: `IsSuceeso`, `isSucess`; `erroMessage`, `MsgErro`. */
export const successOf = (names: string[]) => names.find(name => /^(is)?suc+e+s+o?$/i.test(name))
export const reasonOf = (names: string[]) =>
  names.find(name => /err/i.test(name) && /mensag|messag|msg/i.test(name))
/** The session's token goes into an input of this name by itself. */
export const tokenOf = (names: string[]) => names.find(name => /^tokenjwt$/i.test(name))
/** The input or the part of an address that names the request in hand. */
export const subjectOf = (names: string[]) =>
  names.find(name => /^(codigo|numero)requerimento(input)?$/i.test(name))

export type Inputs<O> = O extends Operation<infer In, any> ? FieldsValue<In> : never
export type Outputs<O> = O extends Operation<any, infer Out> ? FieldsValue<Out> : never

/* @__NO_SIDE_EFFECTS__ */
function operation<In extends Fields, Out extends Fields>(
  address: string,
  name: string,
  inputs: In,
  outputs: Out,
  version = '',
  loads?: Operation['loads'],
): Operation<In, Out> {
  const [ins, outs] = [exact(inputs), exact(outputs)]
  return {
    name,
    address: `screenservices/mirtal/${address}`,
    // Found when first asked for: declarations may refer to each other.
    get version() {
      version ||= versionOf(`${loads ? address : name}(${ins.form()}):${outs.form()}`)
      return version
    },
    inputs: ins,
    outputs: outs,
    ...(loads && { loads }),
  }
}

/** A server action that screens call at their own addresses; it keeps one version everywhere. */
export interface Action<In extends Fields, Out extends Fields> {
  name: string
  inputs: In
  outputs: Out
  version?: string
}
/* @__NO_SIDE_EFFECTS__ */
export const action = <In extends Fields, Out extends Fields>(
  name: string,
  inputs: In,
  outputs: Out,
  version?: string,
): Action<In, Out> => ({ name, inputs, outputs, ...(version && { version }) })

/** A server action called by the app itself and not by a screen. */
/* @__NO_SIDE_EFFECTS__ */
export const moduleAction = <In extends Fields, Out extends Fields>(
  name: string,
  inputs: In,
  outputs: Out,
  version?: string,
) => operation(`Action${name}`, name, inputs, outputs, version)

/** A shared server action where the app itself calls it. */
/* @__NO_SIDE_EFFECTS__ */
export const byApp = <In extends Fields, Out extends Fields>(action: Action<In, Out>) =>
  moduleAction(action.name, action.inputs, action.outputs, action.version)

/**
 * Marks what the app's local server has beyond the real one, which lies elsewhere and doesn't answer it. There `otherwise`
 * finds the same in operations that it has; what only adds comfort has none, and is missing in silence.
 */
/* @__NO_SIDE_EFFECTS__ */
export const added = <O extends Operation>(
  operation: O,
  otherwise: (inputs: Inputs<O>) => Partial<Outputs<O>> | Promise<Partial<Outputs<O>>> = () => ({}) as never,
): O => Object.assign(operation, { otherwise })

/**
 * Marks an output that only this project's local server has. The app must be of use without it: the real server's reply says
 * nothing of it.
 */
/* @__NO_SIDE_EFFECTS__ */
export const own = <T>(type: Type<T>): Type<T> & { own?: true } => ({ ...type, own: true })

/** The first rows, unless a call asks for others. */
export const Page = { maxRecords: starting(LongInteger, 50), startIndex: LongInteger }

/**
 * A screen or block, named flow first: its address, its inputs, and the operations that it calls at its own address.
 * Wrap an input in `hidden(…)` when it is personal or large: it then stays out of the page's address.
 */
/* @__NO_SIDE_EFFECTS__ */
export function screen<In extends Fields>(name: string, inputs: In) {
  const [flow, unit] = name.split('.')
  const at = (call: string) => `${flow}/${unit}/${call}`
  const itself = { path: `/mirtal/${unit}`, inputs: exact(inputs) }
  return {
    name,
    ...itself,

    /** A read whose reply fills a record of the screen. It gets the screen's inputs and the `values` that it works on. */
    dataAction: <Out extends Fields, Values extends Fields = {}>(
      name: string,
      outputs: Out,
      { version = '', values = {} as Values } = {},
    ): Operation<In & Values, Out> =>
      operation(
        at(`DataAction${name}`),
        `DataAction${name}`,
        { ...inputs, ...values },
        outputs,
        version,
        itself,
      ),

    /** One page of a query on the server. */
    dataSet: <Row, Values extends Fields = {}>(
      name: string,
      row: Type<Row>,
      { version = '', values = {} as Values } = {},
    ): Operation<In & Values & typeof Page, { List: Type<Row[]> }> =>
      operation(
        at(`ScreenDataSet${name}`),
        `ScreenDataSet${name}`,
        { ...inputs, ...values, ...Page },
        { List: list(row) },
        version,
        itself,
      ),

    /** An operation with named inputs and outputs. */
    serverAction: <I extends Fields, O extends Fields>(
      name: string,
      inputs: I,
      outputs: O,
      version?: string,
    ) => operation(at(`Action${name}`), name, inputs, outputs, version),

    /** A server action that other screens call too. */
    uses: <I extends Fields, O extends Fields>(action: Action<I, O>) =>
      operation(at(`Action${action.name}`), action.name, action.inputs, action.outputs, action.version),
  }
}
export type Screen<In extends Fields = any> = ReturnType<typeof screen<In>>
export type ScreenInputs<S> = S extends { inputs: RecordType<infer In> } ? FieldsValue<In> : never

/** An input that waits in the tab's own storage instead of standing in the address. */
export const hidden = <T>(type: Type<T>): Type<T> & { hidden: true } => ({ ...type, hidden: true })
