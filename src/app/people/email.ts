/** What is wrong with a typed address, or nothing. */
export const problemaDoEmail = (email: string) =>
  /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(email) ? '' : 'Informe o e-mail completo, como nome@exemplo.com.'
