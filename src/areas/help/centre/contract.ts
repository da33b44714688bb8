import { VioRec } from '../../../records/people/shell.ts'
import { GetUnidadeGestoraResponseRec } from '../../../records/people/units.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'

export const CentralAjuda = screen('CentralAjuda.CentralAjuda', {})

export const SobreOAplicativo = screen('CentralAjuda.SobreOAplicativo', {})
export const GetVersao = SobreOAplicativo.dataAction('GetVersao', {
  /** The newest version, and where each platform gets it. */
  Versao: Text,
  Vio: VioRec,
})

export const VinculosUnidadeGestoraConsulta = screen('CentralAjuda.VinculosUnidadeGestoraConsulta', {})
/** Without a CPF it brings the key with which the captcha is drawn; with one, the units, but no word on whose they are. */
export const GetData = VinculosUnidadeGestoraConsulta.dataAction(
  'GetData',
  { ...reply, SiteKey: Text, Unidades: list(GetUnidadeGestoraResponseRec) },
  { values: { CPF: Text, gCaptchaResponse: Text } },
)
