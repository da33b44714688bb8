import { BiometriaDispositivoRec } from '../../records/people/biometrics.ts'
import { added, moduleAction, reply } from '../../runtime/contract.ts'
import { Bool, Text } from '../../runtime/record.ts'
import { Login, LoginMirtalV2 } from './access.ts'

/** Tells the server what the person will recognise this session by. */
export const RegistrarSessao = added(
  moduleAction(
    'RegistrarSessao',
    {
      Modelo: Text,
      Browser: Text,
      BrowserVersao: Text,
      SistemaOperacional: Text,
      SistemaOperacionalVersao: Text,
      IsBriselDefined: Bool,
    },
    {},
  ),
)
export const RenovarToken = added(moduleAction('RenovarToken', {}, { TokenJWT: Text }))

/** Gives this phone a secret with which its owner can sign in later. */
export const HabilitarBiometria = moduleAction(
  'HabilitarBiometria',
  { BiometriaDispositivo: BiometriaDispositivoRec },
  { Token: Text, ...reply },
)
export const LoginBiometria = Login.serverAction(
  'LoginBiometria',
  { Token: Text },
  LoginMirtalV2.outputs.fields,
)
