import { Bool, record, Text, type Value } from '../../runtime/record.ts'

export const SortItemRec = record({
  Direction: Text,
  Property: Text,
  IgnoreCase: Bool,
  NullHandling: Text,
  Ascending: Bool,
  Descending: Bool,
})
export type SortItemRec = Value<typeof SortItemRec>

/** The same JSON as `SortItemRec`, in the performance evaluation's names. */
export const sortADRec = record({
  direction: Text,
  property: Text,
  ignoreCase: Bool,
  nullHandling: Text,
  ascending: Bool,
  descending: Bool,
})
export type sortADRec = Value<typeof sortADRec>

export const SortRec = record({ Empty: Bool, Sorted: Bool, Unsorted: Bool })
export type SortRec = Value<typeof SortRec>

export const SelfRec = record({ Href: Text, Templated: Bool })
export type SelfRec = Value<typeof SelfRec>

export const linkRec = record({ Self: SelfRec, Operadoras: SelfRec })
export type linkRec = Value<typeof linkRec>

// What the services behind the server say of a page and its items; the app only passes it on.
export {
  Passed as ContentItem2Rec,
  Passed as ContentItemRec,
  Passed as MetadataRec,
  Passed as Pageable2Rec,
  Passed as PageableRec,
  Passed as pageableADRec,
} from '../../runtime/record.ts'
