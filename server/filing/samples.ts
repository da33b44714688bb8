import { setValorItem } from '../../src/records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../src/records/requests/request.ts'
import { byName, type Person } from '../people/people.ts'
import { inDays } from '../runtime/clock.ts'
import { atStart, once } from '../runtime/store.ts'
import { addDocument } from './documents.ts'
import { addRequest, dispatch, type State, type StoredRequest } from './store.ts'

export interface Sample extends Partial<StoredRequest> {
  kind: string
  state: State
  /** How many days ago it last moved. */
  ago: number
  /** What the administration wrote last. */
  text?: string
  /** The type and the name of an attached document. */
  document?: [type: string, name: string]
}

/** Metadata with one value each. */
export const filledIn = (values: Record<string, string>) =>
  Object.entries(values).reduce<ListaMetadadoRestDTOItemRec[]>(
    (all, [code, value]) => setValorItem(all, code, value),
    [],
  )

/** Requests that a sample person has made before the story begins. */
export const seedRequests = (name: string, samples: () => Sample[]) =>
  atStart(() => {
    for (const sample of samples())
      once(`${name} ${sample.kind} ${sample.state} ${sample.ago}`, () => plant(byName(name)!, sample))
  })

export function plant(person: Person, { ago, text, document, ...values }: Sample) {
  const created = inDays(-ago - 1)
  const modified = `${inDays(-ago)}T14:20:00`
  return addRequest(person, {
    ...values,
    created: `${created}T09:05:00`,
    modified,
    attachments: document
      ? [{ type: document[0], document: addDocument(person.cpf, ...document, created).id }]
      : (values.attachments ?? []),
    dispatches: text
      ? [dispatch(text, values.state === 'EM_ANALISE' ? 'Recebimento' : 'Análise', modified)]
      : [],
  })
}

// Kinds that were filed elsewhere.
seedRequests('Marina', () => [
  {
    kind: 'QXCOMMAT',
    state: 'DEFERIDO_PARCIALMENTE',
    ago: 210,
    text: '<p>A matrícula de Clara foi registrada; a declaração da escola de Davi está sem data.</p>',
  },
])
