import { BiometriaDispositivoRec } from '../../records/people/biometrics.ts'
import { TextTextTextTextTextTextTextTextTextTextVinculoItemListBooleanBooleanBooleanRecord as UserRec } from '../../records/people/links.ts'
import { added, moduleAction, reply } from '../../runtime/contract.ts'
import { Bool, Text } from '../../runtime/record.ts'
import { Login } from './access.ts'

/** Takes the code that the identity platform sends people back with. */
export const LoginMirtalV2 = Login.serverAction(
  'LoginMirtalV2',
  { IsBriselDefined: Bool, Code: Text },
  { Retorno: UserRec, UsuarioExterno: Bool, ExServidor: Bool },
  '+L8n0ni5kr7O9VyaiD9cdQ',
)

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
