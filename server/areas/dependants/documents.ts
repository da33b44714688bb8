import type { Request } from '../../filing/store.ts'

/** Whether a request has this document attached, by its type and code. */
export const holds = ({ attachments }: Request, type: string, code: string) =>
  attachments.some(attachment => attachment.type === type && String(attachment.document) === code)
