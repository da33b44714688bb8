import { computed } from 'vue'
import { guardarVariavel, lerVariavel } from '../../records/local/app.ts'
import type { Operation, Outputs } from '../../runtime/contract.ts'
import { fromJson, toJson } from '../../runtime/record.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { type Stored, useStored } from './stored.ts'

const read = async <O extends Operation>({ address, outputs }: O) => {
  const kept = await lerVariavel(address)
  return kept ? (fromJson(outputs, kept) as Outputs<O>) : undefined
}
const write = <O extends Operation>({ address, outputs }: O, reply: Outputs<O>) =>
  guardarVariavel(address, toJson(outputs, reply))

/**
 * What a form offers for choice or fills in, for people who also open it without a network: the device keeps the last
 * reply. It must be the same for all links of the person.
 */
export function useKept<O extends Operation>(
  operation: O,
  options: { first?: Outputs<O>; renew?: boolean; after?: (reply: Outputs<O>) => unknown } = {},
) {
  const kept = useStored(operation, {
    renew: true,
    ...options,
    value: outputs => outputs,
    read: () => read(operation),
    write: reply => write(operation, reply),
  })
  const outputs = computed(() => kept.value ?? (operation.outputs.empty() as Outputs<O>))
  return Object.assign(kept, { outputs }) as unknown as Stored<Outputs<O>> & { readonly outputs: Outputs<O> }
}

/** Reads in advance what a form will need where there is no network, unless the device has it already. */
export async function keepReady(...operations: Operation[]) {
  const { UserCPF } = client
  for (const operation of operations) {
    if (await read(operation)) continue
    const reply = await callServer(operation)
    if (client.UserCPF === UserCPF) await write(operation, reply)
  }
}
