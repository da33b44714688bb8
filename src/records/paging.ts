import { Bool, LongInteger, record, Text } from '../runtime/record.ts'

// What a reply that comes page by page says besides its items.

/** By what the items are ordered. */
export const SortItemRec = record({
  Direction: Text,
  Property: Text,
  IgnoreCase: Bool,
  NullHandling: Text,
  Ascending: Bool,
  Descending: Bool,
})
/** What `SortItemRec` reads, under the performance evaluation's names. */
export const sortADRec = record({
  direction: Text,
  property: Text,
  ignoreCase: Bool,
  nullHandling: Text,
  ascending: Bool,
  descending: Bool,
})
export const SortRec = record({ Empty: Bool, Sorted: Bool, Unsorted: Bool })

/** How much was found in all. */
export const MetadataRec = record({ TotalElements: LongInteger, TotalPages: LongInteger })

/** An address; in a template there are places to fill in first. */
export const SelfRec = record({ Href: Text, Templated: Bool })
export const linkRec = record({ Self: SelfRec, Operadoras: SelfRec })
