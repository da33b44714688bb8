import { ContaBancariaRec } from '../../../records/people/bank.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { BeneficioINSSRec, BeneficioRec, strBeneficiarioPARec, UnidadePagadoraRec } from './records.ts'

export const DadosBeneficiario = screen('DadosBeneficiario.DadosBeneficiario', {})
/** Each part is a section of the screen; those that somebody lacks are empty. */
export const GetDados = DadosBeneficiario.dataAction('GetDados', {
  ...reply,
  strBeneficiarioPA: strBeneficiarioPARec,
  ContaPagamentoBeneficiario: ContaBancariaRec,
  DadosBeneficio: BeneficioRec,
  DadosPensao: BeneficioRec,
  DadosBeneficioINSS: BeneficioINSSRec,
  DadosUnidadePagadora: UnidadePagadoraRec,
})
