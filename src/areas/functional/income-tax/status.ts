/** What `StatusAutorizacaoIRPF` holds since the person signed in: nothing until the question has opened by itself. */
export const ASKED = '1'
export const DECIDE_LATER = '2'
