import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { Text, Time } from '../../../runtime/record.ts'
import { RegistroFrequenciaRec, RegistroPontoRec } from '../records.ts'

/** The clock is that of the link in use, which the sheet has named where one comes from there. */
export const RegistroPonto = screen('Frequencia.RegistroPonto', { MatriculaTemp: hidden(Text) })
export const Carregar = RegistroPonto.dataAction('Carregar', {
  ...reply,
  registroFrequenciaHoje: RegistroPontoRec,
  registroDia: RegistroFrequenciaRec,
})
export const CarregarHora = RegistroPonto.dataAction('CarregarHora', { ...reply, HoraAtual: Time })
export const CarregarHoraAtual = RegistroPonto.dataAction('CarregarHoraAtual', {
  MensagemErro: Text,
  /** The server's date and time ("2027-03-10T08:02:15"). */
  Timestamp: Text,
  HoraAtual: Time,
})
export const RegistrarEvento = RegistroPonto.serverAction(
  'RegistrarEvento',
  { TokenJWT: Text, Matricula: Text, TipoEvento: Text },
  { ...reply, Hora: Text },
)
