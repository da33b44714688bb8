import { exact, Passed, type RecordType, type Type } from '../../runtime/record.ts'

/**
 * Two modules may use one name for two things. The app then knows one of them with a "2" behind its name, which
 * shows only in the JSON.
 */
const second = <N extends string>(name: N) =>
  exact({ [name]: Passed }, { [name]: `${name}2` }) as RecordType<Record<N, Type<unknown>>>

export const AndroidOptions2Record = second('AndroidOptions')
export const Claim2Record = second('Claim')
export const Color2Record = second('Color')
export const IconSize2Record = second('IconSize')
export const IOSOptions2Record = second('IOSOptions')
export const Options2Record = second('Options')
export const strRespostToken2Record = second('strRespostToken')
export const Target2Record = second('Target')
