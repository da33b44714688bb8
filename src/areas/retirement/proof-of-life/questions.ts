import { atServer } from '../../../runtime/address.ts'

/** Where a deployment answers questions about the proof of life. The app needs it here alone, and never at its start. */
export const questions = atServer(import.meta.env.VITE_PROOF_OF_LIFE_QUESTIONS || '/local/prova-de-vida')
