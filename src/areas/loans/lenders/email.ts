/** The first two characters, signs, and what follows a sign: enough for its owner to know an address. */
export const emailMask = (email: string) =>
  email.replace(/./g, (sign, at: number) =>
    at < 2 || /[@.]/.test(sign) || /[@.]/.test(email[at - 1]!) ? sign : '*',
  )
