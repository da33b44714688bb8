import type { Inputs, Operation, Outputs } from '../../runtime/contract.ts'
import { unkept } from '../../runtime/database.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'

interface Copy<O extends Operation, T> {
  inputs?: () => Partial<Inputs<O>>
  value: (outputs: Outputs<O>) => T
  /** The copy for a registration, or nothing. */
  read: (GrMatricula: string) => Promise<T | undefined>
  write: (value: T, GrMatricula: string) => Promise<unknown>
}

/** Reads anew what the device has a copy of; where there is none yet, the screen itself will ask. */
export const renewCopy =
  <O extends Operation, T>(operation: O, { inputs, value, read, write }: Copy<O, T>) =>
  async () => {
    const { UserCPF, UserGrMatricula: GrMatricula } = client
    const isThere = async () => (await read(GrMatricula).catch(unkept)) !== undefined
    if (!(await isThere())) return
    // By now another link may be in use, and after the call the person may have left.
    if (client.UserGrMatricula !== GrMatricula) return
    const outputs = await callServer(operation, inputs?.())
    // Whatever was changed meanwhile has deleted the copy, and this reply may be older.
    if (client.UserCPF === UserCPF && (await isThere()))
      await write(value(outputs), GrMatricula).catch(unkept)
  }
