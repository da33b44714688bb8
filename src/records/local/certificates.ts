import { table } from '../../runtime/database.ts'
import { withMemoryFallback } from '../../runtime/memory-fallback.ts'
import {
  Binary,
  Bool,
  DateTime,
  type Fields,
  Integer,
  LongInteger,
  Reference,
  Text,
  type Value,
} from '../../runtime/record.ts'

/** Whoever is ill can send their certificate from a full phone, too. */
const keptOrHeld = <F extends Fields & { Id: typeof LongInteger }>(name: string, columns: F) => {
  const kept = table(name, columns)
  return { ...kept, ...withMemoryFallback(kept) }
}

// The medical certificate being filed. `AtestadoId` is the server's. A new one has 0, is its link's alone, and has a text in
// `Rascunho` by which it is told from others that were begun.

export const LocalAtestado = keptOrHeld('LocalAtestado', {
  Id: LongInteger,
  AtestadoId: LongInteger,
  Cid: Text,
  Conselho: Text,
  Profissional: Text,
  RegistroConselho: Text,
  SiglaUFConselho: Text,
  TipoLogradouro: Text,
  TipoLogradouroDescricao: Text,
  CodigoCidadeBELMAR: Text,
  DescricaoCidade: Text,
  IncapacidadeLocomocao: Bool,
  IncapacidLocomocaoNomeArq: Text,
  GrMatricula: Text,
  Rascunho: Text,
  /** Somebody has written into it since it was begun. */
  Alterado: Bool,
  /** What went on its way and got no answer, as a JSON list, and the newest certificate that the server had by then. */
  Enviados: Text,
  EnviadoDepoisDe: LongInteger,
  /** Which of the server's copies is being changed. */
  DataModificacao: Text,
  Especie: LongInteger,
  DataAtestado: Text,
  DiasAfastamento: LongInteger,
  DescricaoCid: Text,
  CamposHospitalares: Bool,
  NomeHospital: Text,
  NumeroQuarto: Text,
  CEP: Text,
  Logradouro: Text,
  Numero: Text,
  Complemento: Text,
  Bairro: Text,
  SiglaUF: Text,
  /** Its digits. */
  Telefone: Text,
  /** 1 is yes, 2 is no. */
  AceitaPericiaPorTelesaude: Integer,
})
export type LocalAtestadoRec = Value<typeof LocalAtestado.Rec>

/** Its picture or file, and what was read from it. */
export const LocalAtestadoOCR = keptOrHeld('LocalAtestadoOCR', {
  Id: LongInteger,
  Cid: Text,
  DataAtestado: Text,
  DiasAfastamento: LongInteger,
  Especie: LongInteger,
  TextoOCR: Text,
  Conselho: Text,
  Profissional: Text,
  RegistroConselho: Text,
  SiglaUFConselho: Text,
  URLArquivo: Text,
  BucketArquivo: Text,
  AtestadoId: LongInteger,
  Arquivo: Binary,
  ArquivoBase64: Text,
  GrMatricula: Text,
  Rascunho: Text,
  NomeArquivo: Text,
})
export type LocalAtestadoOCRRec = Value<typeof LocalAtestadoOCR.Rec>

export const LocalAtestadoDeclaracaoMedica = keptOrHeld('LocalAtestadoDeclaracaoMedica', {
  Id: LongInteger,
  LocalAtestadoId: Reference,
  IncapacidLocomocaoArquivo: Binary,
})
export type LocalAtestadoDeclaracaoMedicaRec = Value<typeof LocalAtestadoDeclaracaoMedica.Rec>

/** What a person had begun when their session ended by itself. It waits for them, and for nobody else. */
export const LocalAtestadoInterrompido = table(
  'LocalAtestadoInterrompido',
  { Cpf: Text, Linhas: Text, Desde: DateTime },
  { key: 'given', keep: true },
)

/** Holds the enciphered id of the certificate that the wizard works on. */
export const LocalAtestadoKeyValue = table(
  'LocalAtestadoKeyValue',
  { Key: Text, Value: Text },
  { key: 'given' },
)
