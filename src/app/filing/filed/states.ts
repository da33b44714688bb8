import type { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'

type Standing = Pick<ListaRequerimentoRestDTOItemRec, 'Estado'>

export const isDraft = ({ Estado }: Standing) => Estado === 'RASCUNHO'
/** Whether the administration has prepared it for the person, or sent it back: it can't go on without them. */
export const isAskedFor = ({ Estado }: Standing) => ['EM_PREPARACAO', 'DEVOLVIDO'].includes(Estado)
/** Whether the administration has decided it. */
export const isDecided = ({ Estado }: Standing) => /^(IN)?DEFERIDO/.test(Estado)
/** Whether it has been sent, and nothing can be changed any more. */
export const isSent = ({ Estado }: Standing) => /^(EM_ANALISE|DEFERIDO|INDEFERIDO|CANCELADO)/.test(Estado)
