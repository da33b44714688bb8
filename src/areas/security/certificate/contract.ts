import type { FaceFlow } from '../../../app/face/contract.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, exact, Text, Unsaid } from '../../../runtime/record.ts'

export const CertificadoDigital = screen('CertificadoDigital.CertificadoDigital', {})
export const GetDados = CertificadoDigital.dataAction(
  'GetDados',
  {
    ...reply,
    IsBiometriaBloqueada: Bool,
    /** Whether a recognised face waits to be used for a request. */
    IsBiometriaAprovada: own(Unsaid),
  },
  { version: '9z5dSOZ1zJQDxJw8z+uprg' },
)

export const CertificadoDigitalPasso1 = screen('CertificadoDigital.CertificadoDigitalPasso1', {
  CodigoRequerimentoInput: Text,
})
/** Whoever heads the person's unit; nobody where the person heads it. */
export const GetDadosChefia = CertificadoDigitalPasso1.dataAction(
  'GetDados',
  { ...reply, Chefia: exact({ Nome: Text, Email: Text, Unidade: Text }) },
  { version: 'UJLx1wULJL1auDJQ4rVhxg' },
)
export const CertificadoDigitalPasso2 = screen('CertificadoDigital.CertificadoDigitalPasso2', {})
export const CertificadoDigitalPasso3 = screen('CertificadoDigital.CertificadoDigitalPasso3', {})
export const LogWithToken = CertificadoDigitalPasso3.serverAction(
  'LogWithToken',
  { Message: Text, ModuleName: Text, Token: Text, GrMatricula: Text, ActionName: Text },
  {},
  'SAXNFA6Rq1u9td62px5OYA',
)

export const tiposDeCertificado = ['KELVARID', 'A3_TOKEN', 'A3']

/** Who asks for a certificate proves with their face that it is them. */
export const face: FaceFlow = {
  purpose: 'CERTIFICADO_DIGITAL',
  title: 'Certificado digital',
  tips: screen('CertificadoDigital.CertificadoBiometriaDicas', {}),
  preview: screen('CertificadoDigital.CertificadoBiometria', {}),
  capture: screen('CertificadoDigital.CertificadoBiometriaV2', {}),
  check: screen('CertificadoDigital.CertificadoBiometriaValidar', {}),
  start: CertificadoDigital,
}
