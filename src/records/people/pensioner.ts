import { Bool, record, Text, type Value } from '../../runtime/record.ts'
import { EnderecoRec } from '../requests/places.ts'
import { DadosBasicoPensionistaRec } from './basics.ts'
import { EmailRec, ServidorContatoRec } from './contact.ts'
import { DocumentacaoPensionistaRec } from './papers.ts'

// A pensioner's registration, section by section, as `servant.ts` has a servant's.

/** Whether the e-mail may change, and what to say of it. */
export const DadosControlePensionistaRec = record({
  AlteracaoEmailBloqueada: Bool,
  MsgAlteracaoEmail: Text,
  MsgBloqueioAlteracao: Text,
  MsgSemEmail: Text,
})
export type DadosControlePensionistaRec = Value<typeof DadosControlePensionistaRec>

export const GetPensionistaRestResponseRec = record({
  DadosBasicos: DadosBasicoPensionistaRec,
  Documentacao: DocumentacaoPensionistaRec,
  Endereco: EnderecoRec,
  Email: EmailRec,
  DadosContato: ServidorContatoRec,
  DadosControle: DadosControlePensionistaRec,
})
export type GetPensionistaRestResponseRec = Value<typeof GetPensionistaRestResponseRec>
