/** What a file is, by its first signs in Base64. */
export const isPdf = (base64: string) => base64.startsWith('JVBER')
export const extensaoDe = (base64: string) => (isPdf(base64) ? 'pdf' : 'jpg')
