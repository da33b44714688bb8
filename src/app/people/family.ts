/** What requests tell of somebody in the family. */
export interface Parente {
  Nome: string
  Parentesco: string
  DataNascimento: string
}
