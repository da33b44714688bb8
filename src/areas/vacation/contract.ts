import { GetFeriasRestResponseRec } from '../../records/people/vacation.ts'
import { hidden, reply, screen } from '../../runtime/contract.ts'
import { LongInteger, Text, Yes } from '../../runtime/record.ts'
import { FeriasProgramarRestRec, PutProgramarFeriasRestRequestRec } from './records.ts'

export const FeriasServidor = screen('Ferias.FeriasServidor', {
  MensagemDaProgramacao: hidden(Text),
  FeriasJson: hidden(Text),
})
export const CarregarFerias = FeriasServidor.dataAction('Carregar', {
  Response: GetFeriasRestResponseRec,
  ...reply,
})

export const ExtratoFerias = screen('Ferias.ExtratoFerias', { FeriasJson: hidden(Text) })

export const ProgramacaoFerias = screen('Ferias.ProgramacaoFerias', {
  Ano: LongInteger,
  FeriasJson: hidden(Text),
})
export const CarregarProgramacaoFerias = ProgramacaoFerias.dataAction('CarregarProgramacaoFerias', {
  Response: FeriasProgramarRestRec,
  Sucesso: Yes,
  MensagemErro: Text,
})
export const ProgramarFerias = ProgramacaoFerias.serverAction(
  'ProgramarFerias',
  { TokenJWT: Text, Request: PutProgramarFeriasRestRequestRec },
  { Mensagem: Text, ...reply },
)
