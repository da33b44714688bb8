import { reply, screen } from '../../../runtime/contract.ts'
import { DateOnly, Integer, LongInteger, Text } from '../../../runtime/record.ts'
import { GetFrequenciaFichaRec } from '../records.ts'

/** A sheet is asked for by registration and month ("2027-03"); without them, that of the link in use and of this month. */
export const fichaPedida = { Matricula: Text, Competencia: Text }
export const ficha = { ...reply, Response: GetFrequenciaFichaRec }

export const FichaFrequencia = screen('Frequencia.FichaFrequencia', { IndexTab: Integer, Competencia: Text })
export const GetDados = FichaFrequencia.dataAction('GetDados', ficha, { values: fichaPedida })

/** The block that a servant's and a leader's screens place: with `modoUso` "CHEFIA" the leader uses it. */
const MensagemFrequencia = screen('Frequencia.MensagemFrequencia', {})
export const SalvarFrequenciaMensagem = MensagemFrequencia.serverAction(
  'SalvarFrequenciaMensagem',
  { TokenJWT: Text, Matricula: Text, Data: DateOnly, Mensagem: Text },
  reply,
)
export const DeleteFrequenciaMensagem = MensagemFrequencia.serverAction(
  'DeleteFrequenciaMensagem',
  { idDia: LongInteger, TokenJWT: Text, modoUso: Text },
  reply,
)
