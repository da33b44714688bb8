import { Bool, record, type Value } from '../../runtime/record.ts'
import { EnderecoRec } from '../requests/places.ts'
import { DadosBasicoServidorRec } from './basics.ts'
import { EmailRec, ServidorContatoRec } from './contact.ts'
import { DocumentacaoServidorRec } from './papers.ts'

// A servant's registration; each section has a file of its own.

/** Whether the payroll system keeps the registration: the identity document then has other fields. */
export const DadosControleRec = record({ vinculadoBelmarcad: Bool })
export type DadosControleRec = Value<typeof DadosControleRec>

export const GetServidorRestResponseRec = record({
  DadosBasicos: DadosBasicoServidorRec,
  Documentacao: DocumentacaoServidorRec,
  Endereco: EnderecoRec,
  Email: EmailRec,
  DadosContato: ServidorContatoRec,
  DadosControle: DadosControleRec,
})
export type GetServidorRestResponseRec = Value<typeof GetServidorRestResponseRec>
