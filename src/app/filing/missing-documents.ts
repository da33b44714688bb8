import { collector } from '../../kit/collector.ts'
import type { Need } from '../../kit/missing-fields.ts'

/** Places that still wait for their document tell it to the frame of their step. */
export const { useCollected: useDocumentPlaces, useContribution: usePlace } = collector<Need>()
