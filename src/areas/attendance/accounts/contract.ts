import { DadosCabecalhoServidorRec } from '../../../app/team/records.ts'
import { FrequenciaContaDataRec } from '../../../records/people/attendance.ts'
import { hidden, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text, Yes } from '../../../runtime/record.ts'
import { FrequenciaListaContasServidorRec, GetFrequenciaContaResponseRec } from './records.ts'

/** `Servidor` is whom the account belongs to. */
export const ContaExtrato = screen('Frequencia.ContaExtrato', {
  isLider: Bool,
  Servidor: hidden(DadosCabecalhoServidorRec),
})
/** The screen names its account: what waits on the device may be another tab's by now. */
const values = { Conta: FrequenciaListaContasServidorRec }

export const agrupadores = ['Mês', 'Trimestre', 'Ano'] as const
export const CarregarContasPorPeriodo = ContaExtrato.dataAction(
  'CarregarContasPorPeriodo',
  { contaAgrupadaPeriodo: list(FrequenciaContaDataRec), isSucess: Bool, erroMessage: Text, AnoAtual: Text },
  { values: { ...values, Agrupador: Text } },
)
export const CarregarConta = ContaExtrato.dataAction(
  'CarregarConta',
  {
    Response: GetFrequenciaContaResponseRec,
    IsSucesso: Yes,
    MensagemErro: Text,
  },
  { values },
)
