/** Text as people search it: without accents, case and doubled spaces. */
export const plain = (text: string) =>
  text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().replace(/\s+/g, ' ').trim()

/** Whether each word of the query occurs in the text, in any order. */
export const matches = (text: string, query: string) => {
  const searched = plain(text)
  return plain(query)
    .split(' ')
    .every(word => searched.includes(word))
}
