import { collector } from '../../kit/collector.ts'

/** A selector stands in the screen: its frame doesn't say the same once more. */
export const selector = collector()
