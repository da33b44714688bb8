export const digitsOf = (text: string) => text.replace(/[^0-9]/g, '')
export const withoutPunctuation = (text: string) => text.replace(/[!-/:-@[-`{-~]/g, '')

const capitalized = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase()
const eachWord = (text: string, change: (word: string) => string) => text.split(' ').map(change).join(' ')

/** Words of one letter stay as they are. */
export const CapitalizeString = (text: string) =>
  eachWord(text, word => (word.length > 1 ? capitalized(word) : word))
export const FormataPrimeiraLetraMaiuscula = (Texto: string) => eachWord(Texto, capitalized)

const SMALL = /^(a|à|aos?|d[aeo]s?|e|em|n[ao]s?|para|por)$/i
const ROMAN = /^[ivx]+$/i
/** A position or function as people write it, also where the server sends it all in capitals. */
export const asTitle = (text: string) =>
  (text === text.toUpperCase() ? text.toLowerCase() : text).replace(/\p{L}+/gu, (word, at) => {
    if (at && SMALL.test(word)) return word.toLowerCase()
    return ROMAN.test(word) ? word.toUpperCase() : word.charAt(0).toUpperCase() + word.slice(1)
  })

export const ConvertTextoComAcentuacao = (palavraComAcentuacao: string) =>
  palavraComAcentuacao.normalize('NFD').replace(/[\u0300-\u036f]/g, '')
/** Leaves the plain letters, digits and blanks that older systems accept. */
export const ConvertTextoComEspeciais = (Input: string) =>
  ConvertTextoComAcentuacao(Input).replace(/[^A-Za-z0-9 ]/g, '')

/** First and last name. */
export function NomeCurriculo(nome: string) {
  const words = nome.trim().split(/ +/)
  return words.length > 1 ? `${words[0]} ${words.at(-1)}` : words[0]!
}

export function JoinText(textListJson: string, delimiter: string) {
  const list: unknown = JSON.parse(textListJson) || []
  if (!Array.isArray(list)) throw new TypeError('Not a list of texts')
  return list.join(delimiter)
}
export const SplitText = (textInput: string, delimiter: string) =>
  JSON.stringify(delimiter ? textInput.split(delimiter) : textInput ? [...textInput] : [''])

/** The whole first match, or nothing. */
export const RegExp_PatternResult = (Text: string, Regex: string) => new RegExp(Regex).exec(Text)?.[0] ?? ''
export const RegExp_Search = (text: string, pattern: string) => new RegExp(pattern).test(text)

/** What a person proposed, where they did; else what holds now. */
export const GetDefaultTextValue = (proposto: string, atual: string, usarProposto = true) =>
  usarProposto && proposto ? proposto : atual

export const GetExtensaoArquivo = (nome: string) => /\.([^./\\]+)$/.exec(nome)?.[1] ?? ''

export const ContarCaracteresRestantes = (texto: string, maximo: number) => Math.max(0, maximo - texto.length)

/** A name under which any device can keep a file, whatever its sender called it. */
export const safeFileName = (name: string) =>
  ConvertTextoComAcentuacao(name)
    .replace(/[ /\\\p{Cc}]/gu, '')
    .replace(/^\.+/, '') || 'arquivo'
