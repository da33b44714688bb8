import { reply, screen } from '../../../../runtime/contract.ts'
import { LongInteger, list, record, Text, type Value } from '../../../../runtime/record.ts'
import { doServidor } from './contract.ts'

/** `Ip` holds all addresses of an authorisation, with commas between them; days are ISO text. */
const fields = { Ip: Text, DataInicioVigencia: Text, DataFimVigencia: Text }
export const FrequenciaAutorizacoesIpInserirRec = record(fields)
export const FrequenciaAutorizacoesIpAlterarRec = record({ Id: LongInteger, ...fields })
export const FrequenciaAutorizacoesIpRec = FrequenciaAutorizacoesIpAlterarRec
export type FrequenciaAutorizacoesIpRec = Value<typeof FrequenciaAutorizacoesIpRec>
export const enderecosDe = ({ Ip }: Pick<FrequenciaAutorizacoesIpRec, 'Ip'>) => (Ip ? Ip.split(',') : [])

export const AutorizacaoIp = screen('FrequenciaLider.AutorizacaoIp', {})
export const CarregarAutorizacoesIp = AutorizacaoIp.dataAction(
  'Carregar',
  { ...reply, Response: list(FrequenciaAutorizacoesIpRec) },
  { values: doServidor },
)

/** Without an `Identificador` the authorisation is new. */
export const EditarAutorizacaoIp = screen('FrequenciaLider.EditarAutorizacaoIp', {
  Identificador: LongInteger,
})
export const CarregarAutorizacaoIp = EditarAutorizacaoIp.dataAction(
  'Carregar',
  { ...reply, Response: FrequenciaAutorizacoesIpRec },
  { values: doServidor },
)
export const PutFrequenciaAutorizacoesAlterarIp = EditarAutorizacaoIp.serverAction(
  'PutFrequenciaAutorizacoesAlterarIp',
  { TokenJWT: Text, Request: FrequenciaAutorizacoesIpAlterarRec },
  reply,
)
export const PostFrequenciaAutorizacoesInserirIp = EditarAutorizacaoIp.serverAction(
  'PostFrequenciaAutorizacoesInserirIp',
  { TokenJWT: Text, ...doServidor, Request: FrequenciaAutorizacoesIpInserirRec },
  reply,
)
