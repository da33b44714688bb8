import type { VinculoRec } from './links.ts'

/**
 * The key of an employment link, by which rows and calls belong to it: agency code (5 digits) and registration
 * (7 digits), since two agencies may give the same registration. No link has the empty key.
 */
export const toGrMatricula = ({ Orgao, Matricula }: VinculoRec) =>
  Matricula ? String(Orgao).padStart(5, '0') + String(Matricula).padStart(7, '0') : ''
