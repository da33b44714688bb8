/** Text as people search it: without accents, case, hyphens and doubled spaces. */
export const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\p{M}-]/gu, '')
    .toLowerCase()
    .replace(/\s+/g, ' ')
    .trim()

/** What a longer word has in common in singular and plural: "solicitação" and "solicitações", "funcional" and "funcionais". */
const stem = (word: string) => word.slice(0, 5) + word.slice(5).replace(/([ao]es?|ao|is|ns|e?s|[lmo])$/, '')

/** Nobody looks for more. */
const LONGEST_QUERY = 200

const stemsOf = (query: string) => plain(query.slice(0, LONGEST_QUERY)).split(' ').map(stem)

/** Whether each word of the query occurs in the text, in any order. */
export const matches = (text: string, query: string) => {
  const searched = plain(text)
  return stemsOf(query).every(word => searched.includes(word))
}
/** Whether words of the text begin so: who looks for "RG" wants no "órgão". */
export const begins = (text: string, query: string) => {
  const searched = ` ${plain(text).replace(/[^\p{L}\p{N}]+/gu, ' ')}`
  return stemsOf(query).every(word => searched.includes(` ${word}`))
}
