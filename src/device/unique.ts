/** A random text that nothing else will ever have. Only pages that came safely have the short way. */
export const uniqueText = () =>
  crypto.randomUUID?.() ??
  Array.from(crypto.getRandomValues(new Uint8Array(16)), b => b.toString(16).padStart(2, '0')).join('')
