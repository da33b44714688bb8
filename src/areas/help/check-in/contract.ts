import { GetFuncionalRestResponseRec } from '../../../records/people/functional.ts'
import { GetServidorRestResponseRec } from '../../../records/people/servant.ts'
import { hidden, screen } from '../../../runtime/contract.ts'
import { Text } from '../../../runtime/record.ts'
import { GetEventoResponseRec, PostParticipanteRequestRec } from './records.ts'

/** Opened by the address that the event shows. */
export const Checkin = screen('Checkin.Checkin', { codigo: Text })
export const GetEvento2 = Checkin.dataAction('GetEvento2', { EventoResponse: GetEventoResponseRec })
export const GetPessoaFetch = Checkin.dataAction('GetPessoaFetch', {
  DadosServidorFetch: GetServidorRestResponseRec,
})
export const GetDadosFuncionaisFetch = Checkin.dataAction('GetDadosFuncionaisFetch', {
  DadosFuncionaisFetch: GetFuncionalRestResponseRec,
})
export const PostParticipante = Checkin.serverAction(
  'PostParticipante',
  { Request: PostParticipanteRequestRec },
  { MsgErro: Text },
)

export const CheckinSucesso = screen('Checkin.CheckinSucesso', { Evento: hidden(Text) })
export const CheckinErro = screen('Checkin.CheckinErro', { Motivo: hidden(Text) })
