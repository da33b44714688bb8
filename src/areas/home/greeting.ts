import { shallowRef } from 'vue'

/** What the home says in place of the time of day, on a special one. */
export const salute = shallowRef('')
export const greeting = (hour = new Date().getHours()) =>
  hour >= 5 && hour < 12 ? 'Bom dia' : hour >= 12 && hour < 18 ? 'Boa tarde' : 'Boa noite'

/** The first name and the next, with what belongs to it: "Maria da Silva Souza" is "Maria da Silva". */
export const shortName = (name: string) => /^\S+(?: d[aeo]s?| e)* \S+/i.exec(name)?.[0] ?? name
