import type { Need } from '../../kit/needs.ts'
import { told } from '../../kit/told.ts'

/** Places that still wait for their document tell it to the frame of their step. */
export const { useTold: useDocumentPlaces, useTelling: usePlace } = told<Need>()
