/** Formats what has been typed so far. Given its own result, it returns the same. */
export type Mask = (text: string) => string

const isSign = (char: string) => /[\p{L}\p{N}]/u.test(char)
const signsOf = (text: string) => [...text].filter(isSign).join('')

/**
 * Formats typed text and tells where the caret belongs. Letters and digits stay in order while the separators between
 * them come and go, so the caret is kept by counting letters and digits.
 */
export function format(mask: Mask, typed: string, caret: number, inputType = 'insertText'): [string, number] {
  const text = typed && mask(typed)
  const deletes = inputType.startsWith('delete')
  if (caret === typed.length && !deletes) return [text, text.length]

  const before = signsOf(typed)
  const after = signsOf(text)
  const left = signsOf(typed.slice(0, caret)).length
  // A mask that only cuts the end leaves the left side as it was. One that fills up or strips zeros at the start
  // (money) leaves the right side.
  const count = before.startsWith(after) ? left : after.length - (before.length - left)

  let position = 0
  for (let seen = 0; seen < count && position < text.length; position++) if (isSign(text[position]!)) seen++
  // Deleting forwards has to get past a separator, which the mask puts back.
  if (inputType === 'deleteContentForward')
    while (position < text.length && !isSign(text[position]!)) position++
  return [text, position]
}
