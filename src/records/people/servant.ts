import { Bool, Decimal, LongInteger, record, Text, type Value } from '../../runtime/record.ts'
import { EnderecoRec } from '../requests/places.ts'
import { DadosBasicoServidorRec } from './basics.ts'
import { EmailRec, ServidorContatoRec } from './contact.ts'
import { DocumentacaoServidorRec } from './papers.ts'
import { ListaUorgItemRec } from './units.ts'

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

/** A servant in the list of a unit. */
export const ServidorRec = record({
  Cpf: Text,
  Matricula: LongInteger,
  Nome: Text,
  Orgao: Text,
  Uorg: ListaUorgItemRec,
})
/** What a servant would be paid. */
export const SimularPagamentoServidorRestRec = record({ Codigo: Text, Mensagem: Text, Valor: Decimal })
