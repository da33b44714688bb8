import { plain } from '../kit/search.ts'
import { Text, type Type } from '../runtime/record.ts'

// What the app decides by a word that people read. Servers write it in their own way: "REGULAR", "Concluida".

/** A text that reads as one of these words, whatever case and accents it comes in. Any other stays as it comes. */
/* @__NO_SIDE_EFFECTS__ */
export const oneOf = (...words: string[]): Type<string> => ({
  ...Text,
  form: () => words.join('|'),
  read(json) {
    const text = Text.read(json)
    return words.find(word => plain(word) === plain(text)) ?? text
  },
})

/** How the validation of somebody's data stands, or that of a team. */
export const SituacaoValidacao = /* @__PURE__ */ oneOf('Regular', 'Pendente', 'Em atraso')

const sexes = /* @__PURE__ */ oneOf('Feminino', 'Masculino')
/** Some registers have its first letter alone. */
export const Sexo: Type<string> = {
  ...sexes,
  read: json => sexes.read({ F: 'Feminino', M: 'Masculino' }[String(json).toUpperCase()] ?? json),
}
