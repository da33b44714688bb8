const MARKER = 'TRATARERROMIRTAL'
/** Reads an error text of six lines; any other text is its own message. */
export function TratarErroCustomizado(erroMessage: string) {
  if (!erroMessage.startsWith(MARKER)) return { message: erroMessage, redirect: false, ticket: '' }
  const [, title = '', ticket = '', detail = '', environment, flag] = erroMessage.split('\r\n')
  const redirect = flag === 'True'
  const whole = environment === 'producao' ? ticket : [title, ticket, detail].join('\n')
  return { message: redirect ? whole : detail, redirect, ticket }
}
