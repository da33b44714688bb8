import { DateTime, exact, Integer, LongInteger, record, Text, type Value } from '../../../runtime/record.ts'

/** An account at the platform; somebody may have several. */
export const UserRec = exact({
  Id: LongInteger,
  Name: Text,
  Username: Text,
  Creation: DateTime,
  LastLogin: DateTime,
})

/** How far somebody is in the validation of their registration. */
export const ControleValidacaoCadastralRec = record({
  Id: LongInteger,
  CPF: Text,
  GrMatricula: Text,
  PassoAtual: Integer,
  DataUltimoContinuarDepois: DateTime,
})
export type ControleValidacaoCadastralRec = Value<typeof ControleValidacaoCadastralRec>
export const ControleValidacaoCadastralRecord = exact({
  ControleValidacaoCadastral: ControleValidacaoCadastralRec,
})

/** Somebody who is signed in somewhere. */
export const AcessoRec = exact({
  Nome: Text,
  CPF: Text,
  GrMatricula: Text,
  Inicio: DateTime,
  Canal: Text,
  Dispositivo: Text,
  Sistema: Text,
})

/** How many have answered the terms of use in one way, by what they are. */
export const TotaisAceiteRecusaTermoRec = exact({ Acao: Text, Perfil: Text, Total: Integer })
