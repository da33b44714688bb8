import { atServer } from '../../runtime/address.ts'

/** One of the `settings`, which the sign-in shows before it needs any other. */
export const passwordRecovery = atServer(import.meta.env?.VITE_PASSWORD_RECOVERY || '/pravex/senha')
